import { type InputHTMLAttributes, type ReactNode, useId } from 'react'
import styles from './Checkbox.module.css'
import { FieldNote } from './Field.tsx'

interface Props extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange'> {
  label: ReactNode
  checked: boolean
  onChange: (checked: boolean) => void
  error?: string
}

export function Checkbox({ label, onChange, error, ...rest }: Props) {
  const id = useId()
  return (
    <div data-error={error ? '' : undefined}>
      <label className={styles.row}>
        <input
          type="checkbox"
          aria-describedby={error && id}
          {...rest}
          className={styles.box}
          onChange={(event) => onChange(event.target.checked)}
        />
        <span>{label}</span>
      </label>
      <FieldNote id={id} error={error} />
    </div>
  )
}
