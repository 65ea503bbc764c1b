import type { ReactNode } from 'react'
import { type More, MoreButton } from '@/ui/MoreButton.tsx'
import styles from './Title.module.css'

interface Props {
  children: ReactNode
  /** Some sites say it twice: in their own words, and in the player's. */
  subtitle?: string
  action?: More
  arrows?: ReactNode
}

/** Stands above a panel, in the way of the site's family. */
export const Title = ({ children, subtitle, action, arrows }: Props) => (
  <div className={styles.title}>
    <h2>
      {children}
      {subtitle && <small>{subtitle}</small>}
    </h2>
    {action && <MoreButton {...action} />}
    {arrows}
  </div>
)
