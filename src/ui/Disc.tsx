import type { ReactNode } from 'react'
import styles from './Disc.module.css'
import { Icon, type IconName } from './Icon.tsx'

interface Props {
  icon?: IconName
  /** Stands there in place of an icon. */
  children?: ReactNode
  size?: number
  className?: string
}

/** A round sign. */
export const Disc = ({ icon, children, size = 50, className = '' }: Props) => (
  <span className={`${styles.disc} ${className}`} style={{ width: size, height: size }}>
    {icon ? <Icon name={icon} size={size / 2} /> : children}
  </span>
)
