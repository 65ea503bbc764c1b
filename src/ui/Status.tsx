import type { ReactNode } from 'react'
import type { Tone } from '@/services/popups.ts'
import styles from './Status.module.css'

/** One or two words on a coloured background, such as "Confirmed". */
export const Status = ({ tone, children }: { tone: Tone; children: ReactNode }) => (
  <span className={styles.status} data-tone={tone}>
    {children}
  </span>
)
