import type { CSSProperties } from 'react'
import styles from './Progress.module.css'

interface Props {
  /** What moves on, for those who do not see it. */
  label: string
  /** May lie beyond both ends; what is drawn does not. */
  percent: number
  /** A ring around the number, where there is room for it. */
  ring?: boolean
  /** Tells the number with a decimal. */
  exact?: boolean
}

/** How far something has come. */
export function Progress({ label, percent, ring = false, exact = false }: Props) {
  const drawn = Math.min(100, Math.max(0, percent))
  const told = `${exact ? Math.round(percent * 10) / 10 : Math.round(percent)}%`
  return (
    <div
      className={ring ? styles.ring : styles.bar}
      style={{ '--done': drawn / 100 } as CSSProperties}
      role="progressbar"
      aria-label={label}
      aria-valuenow={drawn}
      aria-valuetext={told}
    >
      {ring ? (
        <svg viewBox="0 0 100 100" aria-hidden>
          <circle cx="50" cy="50" r="44" />
          {drawn > 0 && <circle cx="50" cy="50" r="44" pathLength="1" className={styles.arc} />}
        </svg>
      ) : (
        <span className={styles.track}>
          <span className={styles.fill} />
        </span>
      )}
      <strong className={styles.told}>{told}</strong>
    </div>
  )
}
