import type { CSSProperties } from 'react'
import styles from './Progress.module.css'

interface Props {
  /** For screen readers. */
  label: string
  /** Can be below 0 or above 100. The number shows that, the bar does not. */
  percent: number
  /** Shows a ring around the number instead of a bar. */
  ring?: boolean
  /** Shows one decimal. */
  exact?: boolean
}

export function Progress({ label, percent, ring = false, exact = false }: Props) {
  const filled = Math.min(100, Math.max(0, percent))
  const [factor, highest] = exact ? [10, 99.9] : [1, 99]
  const rounded = Math.round(percent * factor) / factor
  // "100%" would mean that nothing is missing.
  const text = `${percent < 100 ? Math.min(rounded, highest) : rounded}%`
  return (
    <div
      className={ring ? styles.ring : styles.bar}
      style={{ '--done': filled / 100 } as CSSProperties}
      role="progressbar"
      aria-label={label}
      aria-valuenow={filled}
      aria-valuetext={text}
    >
      {ring ? (
        <svg viewBox="0 0 100 100" aria-hidden>
          <circle cx="50" cy="50" r="44" />
          {filled > 0 && <circle cx="50" cy="50" r="44" pathLength="1" className={styles.arc} />}
        </svg>
      ) : (
        <span className={styles.track}>
          <span className={styles.fill} />
        </span>
      )}
      <strong className={styles.text}>{text}</strong>
    </div>
  )
}
