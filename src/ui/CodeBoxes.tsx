import { OTPField } from '@base-ui/react/otp-field'
import { useEffect, useId, useState } from 'react'
import { onlyDigits } from '@/core/fieldRules.ts'
import { latinDigits } from '@/core/latinDigits.ts'
import { useTranslate } from '@/services/language.ts'
import styles from './CodeBoxes.module.css'
import field from './Field.module.css'

interface Props {
  label: string
  length: number
  value: string
  onChange: (value: string) => void
  /** The code is being sent. */
  disabled?: boolean
  /** Focuses the field at the start, and again after each time it was disabled. */
  autoFocus?: boolean
}

/**
 * One box for each digit. A code that is pasted, or filled in from a text message, fills all boxes. A code that was sent
 * stays readable and can be sent again, but the next digit begins a new one.
 */
export function CodeBoxes({ label, length, value, onChange, disabled, autoFocus }: Props) {
  const t = useTranslate()
  const id = useId()
  const [sentCode, setSentCode] = useState('')
  if (disabled && sentCode !== value) setSentCode(value)
  const wasSent = !disabled && value === sentCode
  useEffect(() => {
    if (autoFocus && !disabled) document.getElementById(id)?.focus()
  }, [autoFocus, disabled, id])
  return (
    <div className={field.field}>
      <label className={field.label} htmlFor={id}>
        {label}
      </label>
      <OTPField.Root
        id={id}
        length={length}
        inputMode="numeric"
        // The component's own rule for digits would drop those of other scripts.
        validationType="none"
        normalizeValue={(code) => onlyDigits(latinDigits(code))}
        value={wasSent ? '' : value}
        onValueChange={(code) => {
          setSentCode('')
          onChange(code)
        }}
        // Closes the keyboard, which may cover the button.
        onValueComplete={() => document.activeElement instanceof HTMLElement && document.activeElement.blur()}
        autoComplete="one-time-code"
        disabled={disabled}
        className={styles.boxes}
      >
        {Array.from({ length }, (_, index) => (
          <OTPField.Input
            // biome-ignore lint/suspicious/noArrayIndexKey: boxes have no other key
            key={index}
            className={styles.box}
            placeholder={wasSent ? value[index] : undefined}
            enterKeyHint="done"
            aria-label={index === 0 ? undefined : t('Digit {place} of {length}', { place: index + 1, length })}
          />
        ))}
      </OTPField.Root>
    </div>
  )
}
