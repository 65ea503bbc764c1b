import type { ReactNode } from 'react'
import { Icon, type IconName } from './Icon.tsx'
import styles from './IconCircle.module.css'

interface Props {
  icon?: IconName
  /** Stands there in place of an icon. */
  children?: ReactNode
  size?: number
  className?: string
}

/** A round sign. */
export const IconCircle = ({ icon, children, size = 50, className = '' }: Props) => (
  <span className={`${styles.disc} ${className}`} style={{ width: size, height: size }}>
    {icon ? <Icon name={icon} size={size / 2} /> : children}
  </span>
)
