import type { InputHTMLAttributes, ReactNode } from 'react'
import styles from './Checkbox.module.css'

interface Props extends Omit<InputHTMLAttributes<HTMLInputElement>, 'onChange'> {
  label: ReactNode
  checked: boolean
  onChange: (checked: boolean) => void
}

export function Checkbox({ label, onChange, ...rest }: Props) {
  return (
    <label className={styles.row}>
      <input type="checkbox" {...rest} className={styles.box} onChange={(event) => onChange(event.target.checked)} />
      <span>{label}</span>
    </label>
  )
}
