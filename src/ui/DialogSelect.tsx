import { useTranslate } from '@/services/language.ts'
import { DialogField } from './DialogField.tsx'
import { RadioCards } from './RadioCards.tsx'
import type { SelectProps } from './Select.tsx'

/** Like `Select`, but with a dialog: for a few options that the player should read carefully. */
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
