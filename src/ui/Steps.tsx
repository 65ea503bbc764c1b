import type { ReactNode } from 'react'
import styles from './Steps.module.css'

/** What to do one after the other. Each list item gets its number. */
export const Steps = ({ children }: { children: ReactNode }) => <ol className={styles.steps}>{children}</ol>
