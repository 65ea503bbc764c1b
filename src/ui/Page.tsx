import type { ReactNode } from 'react'
import styles from './Page.module.css'

interface Props {
  /** Absent where the content brings its own. */
  title?: string
  className?: string
  children: ReactNode
}

/** Gives the content of a page its margins, under the page's name. */
export const Page = ({ title, className = '', children }: Props) => (
  <div className={`${styles.page} ${className}`}>
    {title && <h1>{title}</h1>}
    {children}
  </div>
)
