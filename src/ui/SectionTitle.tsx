import type { ReactNode } from 'react'
import { type More, MoreButton } from './MoreButton.tsx'
import styles from './SectionTitle.module.css'

interface Props {
  children: ReactNode
  action?: More
}

export function SectionTitle({ children, action }: Props) {
  return (
    <div className={styles.row}>
      <h2 className={styles.title}>{children}</h2>
      {action && <MoreButton {...action} />}
    </div>
  )
}
