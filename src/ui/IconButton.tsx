import type { ButtonHTMLAttributes } from 'react'
import { CountBadge } from './CountBadge.tsx'
import { Icon, type IconName } from './Icon.tsx'
import styles from './IconButton.module.css'

interface Props extends ButtonHTMLAttributes<HTMLButtonElement> {
  icon: IconName
  /** For screen readers. */
  label: string
  size?: number
  /** The number of new items. */
  badge?: number
}

export function IconButton({ icon, label, size = 22, badge = 0, className = '', ...rest }: Props) {
  return (
    <button type="button" {...rest} className={`${styles.button} ${className}`}>
      <Icon name={icon} size={size} />
      <span className="visually-hidden">{label}</span>
      <CountBadge value={badge} className={styles.count} />
    </button>
  )
}
