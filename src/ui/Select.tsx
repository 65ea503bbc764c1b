import { Combobox } from '@base-ui/react/combobox'
import { type ReactNode, useId } from 'react'
import { useTranslate } from '@/services/language.ts'
import { systemBarHeights } from '@/services/phone/device.ts'
import field from './Field.module.css'
import { FieldNote } from './Field.tsx'
import { Icon } from './Icon.tsx'
import { Picture } from './Picture.tsx'
import styles from './Select.module.css'

export interface Option {
  value: string
  label: string
  picture?: string
  /** Small text below the label. */
  note?: string
  disabled?: boolean
}

export interface SelectProps {
  label: string
  value: string
  onChange: (value: string) => void
  options: Option[]
  error?: string
  hint?: string
  placeholder?: string
  /** Shown in the list if there are no options. */
  empty?: string
  required?: boolean
  disabled?: boolean
}

/** With at least this many options, the list has a search field. */
const searchFrom = 9

export function Select({
  label,
  value,
  onChange,
  options,
  error,
  hint,
  placeholder,
  empty,
  required,
  disabled
}: SelectProps) {
  const t = useTranslate()
  const id = useId()
  const chosen = options.find((option) => option.value === value) ?? null
  const searchable = options.length >= searchFrom
  return (
    <div className={field.field}>
      <Combobox.Root
        modal
        items={options}
        autoHighlight
        value={chosen}
        onValueChange={(option: Option | null) => option && onChange(option.value)}
        isItemEqualToValue={(one: Option, other: Option) => one.value === other.value}
        disabled={disabled}
      >
        <span id={id} className={field.label} data-required={required}>
          {label}
        </span>
        <Combobox.Trigger
          className={`${field.box} ${styles.trigger}`}
          aria-labelledby={`${id} ${id}-value`}
          aria-describedby={error || hint ? `${id}-note` : undefined}
          data-error={error ? '' : undefined}
        >
          {chosen?.picture && <Picture src={chosen.picture} alt="" className={styles.picture} />}
          <span id={`${id}-value`} className={styles.value} data-empty={chosen ? undefined : ''}>
            {chosen?.label ?? placeholder ?? t('Please choose')}
          </span>
          <Icon name="down" size={18} className={styles.arrow} />
        </Combobox.Trigger>
        <Combobox.Portal className={styles.portal}>
          <Positioner>
            <Combobox.Popup className={`popup ${styles.popup}`} aria-label={label}>
              {searchable && <Icon name="search" size={18} className={styles.magnifier} />}
              <Combobox.Input
                className={searchable ? styles.search : 'visually-hidden'}
                placeholder={t('Search')}
                aria-label={t('Search')}
                readOnly={!searchable}
                inputMode={searchable ? 'search' : 'none'}
              />
              <Combobox.Empty className={styles.empty}>{empty ?? t('noDataMsg')}</Combobox.Empty>
              <Combobox.List className={styles.list}>
                {(option: Option) => (
                  <Combobox.Item key={option.value} value={option} disabled={option.disabled} className={styles.option}>
                    {option.picture && <Picture src={option.picture} alt="" className={styles.picture} />}
                    <span className={styles.value}>
                      {option.label}
                      {option.note && <small className={styles.note}>{option.note}</small>}
                    </span>
                    <Combobox.ItemIndicator>
                      <Icon name="check" size={18} />
                    </Combobox.ItemIndicator>
                  </Combobox.Item>
                )}
              </Combobox.List>
            </Combobox.Popup>
          </Positioner>
        </Combobox.Portal>
      </Combobox.Root>
      <FieldNote id={`${id}-note`} error={error} hint={hint} />
    </div>
  )
}

/** Keeps the list clear of the phone's system bars, below which nothing can be tapped. */
function Positioner({ children }: { children: ReactNode }) {
  const { top, bottom } = systemBarHeights()
  return (
    <Combobox.Positioner
      className={styles.positioner}
      sideOffset={4}
      collisionPadding={{ top: top + 5, right: 5, bottom: bottom + 5, left: 5 }}
    >
      {children}
    </Combobox.Positioner>
  )
}
