import type { ReactNode } from 'react'
import { Icon } from '@/ui/Icon.tsx'
import styles from './Title.module.css'

interface Props {
  children: ReactNode
  /** Some sites say it twice: in their own words, and in the player's. */
  subtitle?: string
  /** The way to more of the same. */
  action?: { label: string; onClick: () => void }
}

/** Stands above a panel, in the way of the site's family. */
export const Title = ({ children, subtitle, action }: Props) => (
  <div className={styles.title}>
    <h2>
      {children}
      {subtitle && <small>{subtitle}</small>}
    </h2>
    {action && (
      <button type="button" onClick={action.onClick}>
        {action.label}
        <Icon name="right" size={16} />
      </button>
    )}
  </div>
)
