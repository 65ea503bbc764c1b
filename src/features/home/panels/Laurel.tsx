import type { ReactNode } from 'react'
import styles from './Laurel.module.css'

/** From the foot up to the top, in degrees. */
const leaves = [165, 140, 115, 90, 65, 40]

/** A wreath around a sign. */
export const Laurel = ({ children }: { children: ReactNode }) => (
  <span className={styles.laurel}>
    <svg viewBox="-50 -50 100 100" aria-hidden="true">
      {leaves.map((turn) => (
        <g key={turn}>
          <path d="M0-36Q-3-48-18-48-14-37 0-36z" transform={`rotate(${turn})`} />
          <path d="M0-36Q3-48 18-48 14-37 0-36z" transform={`rotate(${-turn})`} />
        </g>
      ))}
    </svg>
    <span className={styles.disc}>{children}</span>
  </span>
)
