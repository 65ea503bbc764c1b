import type { ReactNode } from 'react'
import { type More, MoreButton } from '@/ui/MoreButton.tsx'
import styles from './Title.module.css'

interface Props {
  children: ReactNode
  subtitle?: string
  action?: More
  arrows?: ReactNode
}

/** The title of a panel. `data-titles` on the home page decides how it looks. */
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
