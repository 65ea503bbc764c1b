import type { ReactNode } from 'react'
import styles from './Laurel.module.css'

/** In degrees, from the bottom to the top. */
const leafAngles = [165, 140, 115, 90, 65, 40]

/** A laurel wreath around an icon. */
export const Laurel = ({ children }: { children: ReactNode }) => (
  <span className={styles.laurel}>
    <svg viewBox="-50 -50 100 100" aria-hidden="true">
      {leafAngles.map((angle) => (
        <g key={angle}>
          <path d="M0-36Q-3-48-18-48-14-37 0-36z" transform={`rotate(${angle})`} />
          <path d="M0-36Q3-48 18-48 14-37 0-36z" transform={`rotate(${-angle})`} />
        </g>
      ))}
    </svg>
    <span className={styles.circle}>{children}</span>
  </span>
)
