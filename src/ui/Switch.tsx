import type { ReactNode } from 'react'
import { Spinner } from './Spinner.tsx'
import styles from './Switch.module.css'

interface Props {
  label: ReactNode
  checked: boolean
  onChange: (checked: boolean) => void
  busy?: boolean
  disabled?: boolean
}

export function Switch({ label, checked, onChange, busy = false, disabled = false }: Props) {
  return (
    <label className={styles.row} aria-busy={busy}>
      <span className={styles.label}>{label}</span>
      {busy && <Spinner size={18} />}
      <input
        type="checkbox"
        role="switch"
        aria-checked={checked}
        className={styles.track}
        checked={checked}
        disabled={disabled || busy}
        onChange={(event) => onChange(event.target.checked)}
      />
    </label>
  )
}

/** In place of a switch while it loads whether it is on. */
export const LoadingSwitch = ({ label }: Pick<Props, 'label'>) => (
  <p className={styles.row} aria-busy>
    <span className={styles.label}>{label}</span>
    <Spinner size={18} />
  </p>
)
