import { useTranslate } from '@/services/language.ts'
import field from './Field.module.css'
import { Icon } from './Icon.tsx'
import { IconButton } from './IconButton.tsx'
import styles from './SearchField.module.css'

interface Props {
  value: string
  onChange: (text: string) => void
  /** The number of results, for screen readers. */
  found?: number
  autoFocus?: boolean
}

export function SearchField({ value, onChange, found, autoFocus }: Props) {
  const t = useTranslate()
  return (
    <search className={`${field.box} ${styles.search}`}>
      <Icon name="search" size={18} className={field.icon} />
      <input
        // biome-ignore lint/a11y/noAutofocus: the player has just opened the search
        autoFocus={autoFocus}
        type="search"
        className={field.input}
        enterKeyHint="search"
        aria-label={t('Search')}
        placeholder={t('Search')}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        // Close the keyboard, which covers the results.
        onKeyDown={({ key, currentTarget }) => key === 'Enter' && currentTarget.blur()}
      />
      <span className="visually-hidden" role="status">
        {value !== '' && found !== undefined && t('Found: {count}', { count: found })}
      </span>
      {value !== '' && <IconButton icon="close" label={t('Clear search')} onClick={() => onChange('')} />}
    </search>
  )
}
