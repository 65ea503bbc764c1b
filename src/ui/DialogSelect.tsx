import { useTranslate } from '@/services/language.ts'
import { DialogField } from './DialogField.tsx'
import { RadioCards } from './RadioCards.tsx'
import type { SelectProps } from './Select.tsx'

/** Takes what `Select` takes, and asks in a window of its own: for few choices that want to be read with care. */
export function DialogSelect({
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
    <DialogField
      label={label}
      value={options.find((option) => option.value === value)?.label}
      placeholder={placeholder ?? t('Please choose')}
      error={error}
      hint={hint}
      required={required}
      disabled={disabled || options.length === 0}
    >
      {(close) => (
        <RadioCards
          hideLabel
          columns={1}
          label={label}
          value={value}
          options={options}
          onChange={onChange}
          onPick={close}
        />
      )}
    </DialogField>
  )
}
