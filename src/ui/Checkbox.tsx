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
    <div>
      <label className={styles.row} data-error={error ? '' : undefined}>
        <input
          type="checkbox"
          {...rest}
          className={styles.box}
          aria-invalid={Boolean(error)}
          aria-describedby={error ? `${id}-note` : undefined}
          onChange={(event) => onChange(event.target.checked)}
        />
        <span>{label}</span>
      </label>
      <FieldNote id={`${id}-note`} error={error} />
    </div>
  )
}
