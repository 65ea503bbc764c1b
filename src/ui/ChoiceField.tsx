import { useTranslate } from '@/services/language.ts'
import { RadioCards } from './RadioCards.tsx'
import type { SelectProps } from './Select.tsx'
import { WindowField } from './WindowField.tsx'

/** Takes what `Select` takes, and asks in a window of its own: for few choices that want to be read with care. */
export function ChoiceField({
  label,
  value,
  onChange,
  options,
  error,
  hint,
  placeholder,
  required,
  disabled
}: SelectProps) {
  const t = useTranslate()
  return (
    <WindowField
      label={label}
      value={options.find((option) => option.value === value)?.label}
      placeholder={placeholder ?? t('Please choose')}
      error={error}
      hint={hint}
      required={required}
      disabled={disabled || options.length === 0}
    >
      {(close) => (
        <RadioCards bare columns={1} label={label} value={value} options={options} onChange={onChange} onPick={close} />
      )}
    </WindowField>
  )
}
