import type { ReactNode } from 'react'
import { Icon, type IconName } from './Icon.tsx'
import styles from './IconCircle.module.css'

interface Props {
  icon?: IconName
  /** Shown if there is no icon. */
  children?: ReactNode
  size?: number
  className?: string
}

export const IconCircle = ({ icon, children, size = 50, className = '' }: Props) => (
  <span className={`${styles.circle} ${className}`} style={{ width: size, height: size }}>
    {icon ? <Icon name={icon} size={size / 2} /> : children}
  </span>
)
