import type { ReactNode } from 'react'
import type { Tone } from '@/services/popups.ts'
import styles from './Status.module.css'

/** How far a thing has come, in a word or two: done, refused, under way. */
export const Status = ({ tone, children }: { tone: Tone; children: ReactNode }) => (
  <span className={styles.status} data-tone={tone}>
    {children}
  </span>
)
