import { type ReactNode, useId, useRef } from 'react'
import field from './Field.module.css'
import { FieldNote } from './Field.tsx'
import { Picture } from './Picture.tsx'
import styles from './RadioCards.module.css'

interface Props {
  label: string
  value: string
  onChange: (value: string) => void
  options: { value: string; label: ReactNode; picture?: string; note?: ReactNode; disabled?: boolean }[]
  error?: string
  columns?: number
  /** For a parent that already shows the label. */
  hideLabel?: boolean
  /** Called after a tap or Enter, even if the option was chosen before. Not called for the arrow keys. */
  onPick?: () => void
}

export function RadioCards({ label, value, onChange, options, error, columns = 2, hideLabel = false, onPick }: Props) {
  const id = useId()
  const byArrowKey = useRef(false)
  return (
    <fieldset className={styles.group} aria-describedby={error ? `${id}-note` : undefined}>
      <legend className={hideLabel ? 'visually-hidden' : field.label}>{label}</legend>
      <div
        className={styles.cards}
        style={{ gridTemplateColumns: `repeat(auto-fill, minmax(max(${90 / columns}%, 13ch), 1fr))` }}
      >
        {options.map((option) => (
          <label key={option.value} className={styles.card}>
            <input
              type="radio"
              name={id}
              className={styles.dot}
              checked={option.value === value}
              disabled={option.disabled}
              onChange={() => onChange(option.value)}
              // The arrow keys also fire a click event. Its `detail` is 0, but in web views before version 148, and with a
              // screen reader, that of a tap is 0 too.
              onClick={() => byArrowKey.current || onPick?.()}
              onKeyUp={() => {
                byArrowKey.current = false
              }}
              onKeyDown={(event) => {
                byArrowKey.current = event.key.startsWith('Arrow')
                if (event.key !== 'Enter' || !onPick) return
                event.preventDefault()
                onPick()
              }}
            />
            {option.picture && <Picture src={option.picture} alt="" className={styles.picture} />}
            <span className={styles.text}>
              {option.label}
              {option.note && <small className={styles.note}>{option.note}</small>}
            </span>
          </label>
        ))}
      </div>
      <FieldNote id={`${id}-note`} error={error} />
    </fieldset>
  )
}
