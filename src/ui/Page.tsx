import type { ReactNode } from 'react'
import { type ColouredScreen, coloursFor } from '@/theme/screenColours.ts'
import styles from './Page.module.css'

interface Props {
  /** Absent where the content brings its own. */
  title?: string
  /** Whose colours it wears; `theme/screens.ts` tells of them. */
  colours?: ColouredScreen
  className?: string
  children: ReactNode
}

/** Gives the content of a page its margins, under the page's name. */
export const Page = ({ title, colours, className = '', children }: Props) => (
  <div className={`${styles.page} ${className}`} {...coloursFor(colours)}>
    {title && <h1>{title}</h1>}
    {children}
  </div>
)
