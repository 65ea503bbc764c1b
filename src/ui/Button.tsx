import type { ButtonHTMLAttributes } from 'react'
import styles from './Button.module.css'
import { Spinner } from './Spinner.tsx'

interface Props extends ButtonHTMLAttributes<HTMLButtonElement> {
  /** `main` is the one thing to do on a screen, `quiet` everything beside it. `extra` is quiet without a colour of its own. */
  look?: 'main' | 'quiet' | 'extra'
  busy?: boolean
}

/** A button with a text. While busy it keeps its size and takes no second tap. */
export function Button({ look = 'main', busy = false, className = '', disabled, children, ...rest }: Props) {
  return (
    <button
      type="button"
      {...rest}
      className={`${styles.button} ${styles[look]} ${className}`}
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
