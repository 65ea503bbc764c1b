import type { ReactNode } from 'react'
import styles from './Steps.module.css'

/** Numbers the `<li>` elements in it. */
export const Steps = ({ children }: { children: ReactNode }) => <ol className={styles.steps}>{children}</ol>
