import type { ReactNode } from 'react'
import styles from './Empty.module.css'

/** Stands where a list would, when it has nothing to show. */
export const Empty = ({ children }: { children: ReactNode }) => <p className={`plate ${styles.empty}`}>{children}</p>
