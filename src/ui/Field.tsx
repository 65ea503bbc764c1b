import { type FocusEvent, type InputHTMLAttributes, type ReactNode, useId, useState } from 'react'
import { latinDigits } from '@/core/latinDigits.ts'
import { useTranslate } from '@/services/language.ts'
import styles from './Field.module.css'
import { Icon, type IconName } from './Icon.tsx'
import { type Correction, useTyping } from './useTyping.ts'

interface Props extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange'>, Partial<Correction> {
  label: string
  value: string
  onChange: (value: string) => void
  error?: string
  hint?: ReactNode
  icon?: IconName
  /** Shows a green tick, unless the value is shorter than `minLength`. */
  valid?: boolean
  multiline?: boolean
  /** Names the value that is left if a part of what the player has typed cannot be used. */
  cutHint?: (value: string) => string
  /** Content at the start and the end of the box, such as a unit or a button. */
  start?: ReactNode
  end?: ReactNode
}

export function Field({
  label,
  value,
  onChange,
  clean = (text) => text,
  maxLength,
  edit,
  error,
  hint,
  cutHint,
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
  // Passwords and long texts stay as they are typed.
  const keepsDigits = multiline || isPassword
  const typing = useTyping(value, onChange, {
    clean: (text) => clean(keepsDigits ? text : latinDigits(text)),
    maxLength,
    edit
  })
  // No words of a language, which the keyboard could correct or learn.
  const isCode = isPassword || rest.autoCapitalize === 'none' || rest.autoCapitalize === 'characters'
  const control = {
    ...(isCode && { autoCapitalize: 'none', autoCorrect: 'off', spellCheck: false }),
    ...rest,
    ...typing.props,
    onBlur: (event: FocusEvent<HTMLInputElement>) => {
      typing.endTyping()
      rest.onBlur?.(event)
    },
    id,
    className: styles.input,
    'aria-invalid': Boolean(error),
    'aria-describedby': error || hint ? `${id}-note` : undefined
  }
  const cutNote = typing.isCut && cutHint && (
    <strong key="cut" role="status">
      {cutHint(value)}
    </strong>
  )
  return (
    <div className={styles.field}>
      <label className={styles.label} htmlFor={id} data-required={rest.required}>
        {label}
      </label>
      <div className={styles.box} data-error={error ? '' : undefined} data-disabled={rest.disabled || undefined}>
        {icon && <Icon name={icon} size={18} className={styles.icon} />}
        {start}
        {multiline || rest.readOnly ? (
          // A long name that cannot be changed has several lines, because it cannot be scrolled to its end.
          <textarea rows={multiline ? 4 : 1} {...(control as object)} />
        ) : (
          <input {...control} type={isPassword && revealed ? 'text' : type} />
        )}
        {valid && !error && value.length >= (rest.minLength ?? 0) && (
          <Icon name="success" size={18} className={styles.valid} />
        )}
        {isPassword && (
          <button
            type="button"
            className={styles.eye}
            aria-pressed={revealed}
            // The input keeps the focus, and so the keyboard stays open.
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => setRevealed(!revealed)}
          >
            <Icon name={revealed ? 'hide' : 'show'} size={18} />
            <span className="visually-hidden">{t('Show password')}</span>
          </button>
        )}
        {end}
      </div>
      <FieldNote id={`${id}-note`} error={error} hint={cutNote ? [cutNote, ' ', hint] : hint} />
    </div>
  )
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
