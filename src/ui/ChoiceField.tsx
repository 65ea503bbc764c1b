import { useId, useState } from 'react'
import { useTranslate } from '../services/language.ts'
import { Dialog } from './Dialog.tsx'
import field from './Field.module.css'
import { FieldNote } from './Field.tsx'
import { Icon } from './Icon.tsx'
import { RadioCards } from './RadioCards.tsx'
import select from './Select.module.css'
import type { SelectProps } from './Select.tsx'

/** Takes what `Select` takes, and asks in a window of its own: for few choices that want to be read with care. */
export function ChoiceField({ label, value, onChange, options, error, hint, placeholder, disabled }: SelectProps) {
  const t = useTranslate()
  const id = useId()
  const [open, setOpen] = useState(false)
  const chosen = options.find((option) => option.value === value)
  return (
    <div className={field.field}>
      <span id={id} className={field.label}>
        {label}
      </span>
      <button
        type="button"
        className={`${field.box} ${select.trigger}`}
        disabled={disabled || options.length === 0}
        aria-haspopup="dialog"
        aria-labelledby={`${id} ${id}-value`}
        data-error={error ? '' : undefined}
        onClick={() => setOpen(true)}
      >
        <span id={`${id}-value`} className={select.value} data-empty={chosen ? undefined : ''}>
          {chosen?.label ?? placeholder ?? t('Please choose')}
        </span>
        <Icon name="down" size={18} />
      </button>
      <FieldNote id={`${id}-note`} error={error} hint={hint} />
      <Dialog open={open} onClose={() => setOpen(false)} title={label}>
        <RadioCards
          bare
          columns={1}
          label={label}
          value={value}
          options={options}
          onChange={onChange}
          onPick={() => setOpen(false)}
        />
      </Dialog>
    </div>
  )
}
