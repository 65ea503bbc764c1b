import { type ChangeEvent, type InputHTMLAttributes, type ReactNode, useId, useState } from 'react'
import { latinDigits } from '@/core/latinDigits.ts'
import { useTranslate } from '@/services/language.ts'
import styles from './Field.module.css'
import { Icon, type IconName } from './Icon.tsx'

interface Props extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange'> {
  label: string
  value: string
  onChange: (value: string) => void
  error?: string
  hint?: ReactNode
  icon?: IconName
  /** Shows a green tick, unless the value is shorter than `minLength`. */
  valid?: boolean
  multiline?: boolean
  /** Content at the start and the end of the box, such as a unit or a button. */
  start?: ReactNode
  end?: ReactNode
}

export function Field({
  label,
  value,
  onChange,
  error,
  hint,
  icon,
  valid,
  multiline,
  start,
  end,
  type,
  ...rest
}: Props) {
  const t = useTranslate()
  const id = useId()
  const [revealed, setRevealed] = useState(false)
  const isPassword = type === 'password'
  const control = {
    ...rest,
    id,
    value,
    className: styles.input,
    'aria-invalid': Boolean(error),
    'aria-describedby': error || hint ? `${id}-note` : undefined,
    onChange: ({ target }: ChangeEvent<HTMLInputElement>) => {
      // Passwords and long texts stay as they are typed.
      if (!multiline && !isPassword) replaceDigits(target)
      onChange(target.value)
    }
  }
  return (
    <div className={styles.field}>
      <label className={styles.label} htmlFor={id} data-required={rest.required}>
        {label}
      </label>
      <div className={styles.box} data-error={error ? '' : undefined} data-disabled={rest.disabled || undefined}>
        {icon && <Icon name={icon} size={18} className={styles.icon} />}
        {start}
        {multiline ? (
          <textarea rows={4} {...(control as object)} />
        ) : (
          <input {...control} type={isPassword && revealed ? 'text' : type} />
        )}
        {valid && !error && value.length >= (rest.minLength ?? 0) && (
          <Icon name="success" size={18} className={styles.valid} />
        )}
        {isPassword && (
          <button type="button" className={styles.eye} aria-pressed={revealed} onClick={() => setRevealed(!revealed)}>
            <Icon name={revealed ? 'hide' : 'show'} size={18} />
            <span className="visually-hidden">{t('Show password')}</span>
          </button>
        )}
        {end}
      </div>
      <FieldNote id={`${id}-note`} error={error} hint={hint} />
    </div>
  )
}

function replaceDigits(input: HTMLInputElement): void {
  const { value, selectionStart } = input
  const latin = latinDigits(value)
  if (latin === value) return
  input.value = latin
  if (selectionStart === null) return
  // A new value moves the cursor to the end.
  const cursor = latinDigits(value.slice(0, selectionStart)).length
  input.setSelectionRange(cursor, cursor)
}

export function FieldNote({ id, error, hint }: { id: string; error?: string; hint?: ReactNode }) {
  if (!error && !hint) return null
  // If the error only repeats a part of the hint, show the hint as the error.
  const isRepeated = error && typeof hint === 'string' && hint.includes(error)
  return (
    <div id={id} className={styles.note}>
      {error && (
        <p className={styles.error} role="alert">
          <Icon name="notice" size={14} />
          {isRepeated ? hint : error}
        </p>
      )}
      {hint && !isRepeated && <p className={styles.hint}>{hint}</p>}
    </div>
  )
}
