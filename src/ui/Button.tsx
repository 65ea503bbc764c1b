import type { ButtonHTMLAttributes } from 'react'
import styles from './Button.module.css'
import { Spinner } from './Spinner.tsx'

interface Props extends ButtonHTMLAttributes<HTMLButtonElement> {
  /** A screen has at most one primary button. A theme can give tertiary buttons a colour of their own. */
  variant?: 'primary' | 'secondary' | 'tertiary'
  busy?: boolean
}

/** While busy, the button keeps its size and ignores taps. */
export function Button({ variant = 'primary', busy = false, className = '', disabled, children, ...rest }: Props) {
  return (
    <button
      type="button"
      {...rest}
      className={`${styles.button} ${styles[variant]} ${className}`}
      disabled={disabled || busy}
      aria-busy={busy}
    >
      <span className={styles.label}>{children}</span>
      {busy && (
        <span className={styles.busy}>
          <Spinner size={20} />
        </span>
      )}
    </button>
  )
}
