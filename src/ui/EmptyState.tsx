import type { ReactNode } from 'react'
import styles from './EmptyState.module.css'

export const EmptyState = ({ children }: { children: ReactNode }) => (
  <p className={`card ${styles.empty}`}>{children}</p>
)
