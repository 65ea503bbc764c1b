import type { ReactNode } from 'react'
import styles from './EmptyState.module.css'

/** Stands where a list would, when it has nothing to show. */
export const EmptyState = ({ children }: { children: ReactNode }) => (
  <p className={`card ${styles.empty}`}>{children}</p>
)
