import type { CSSProperties, ReactNode } from 'react'
import styles from './Marquee.module.css'

interface Props {
  /** How long one round takes. */
  seconds: number
  children: ReactNode
}

/** Runs sideways without an end, and waits while a finger lies on it. Its twin closes the gap behind it. */
export const Marquee = ({ seconds, children }: Props) => (
  <div className={styles.marquee} style={{ '--round': `${seconds}s` } as CSSProperties}>
    <div className={styles.run}>{children}</div>
    <div className={styles.run} aria-hidden>
      {children}
    </div>
  </div>
)
