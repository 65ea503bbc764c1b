import type { ReactNode } from 'react'
import { type ColouredScreen, coloursFor } from '@/theme/screenColours.ts'
import styles from './Page.module.css'

interface Props {
  /** Leave it out if the content has its own title. */
  title?: string
  /** The screen in the theme whose colours apply to the page: see `theme/screenColours.ts`. */
  colours?: ColouredScreen
  className?: string
  children: ReactNode
}

export const Page = ({ title, colours, className = '', children }: Props) => (
  <div className={`${styles.page} ${className}`} {...coloursFor(colours)}>
    {title && <h1>{title}</h1>}
    {children}
  </div>
)
