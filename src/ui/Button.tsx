import type { ButtonHTMLAttributes } from 'react'
import styles from './Button.module.css'
import { Spinner } from './Spinner.tsx'

interface Props extends ButtonHTMLAttributes<HTMLButtonElement> {
  /** One primary button on a screen at most. A tertiary one can have a colour of its own in a theme. */
  variant?: 'primary' | 'secondary' | 'tertiary'
  busy?: boolean
}

/** A button with a text. While busy it keeps its size and takes no second tap. */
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
