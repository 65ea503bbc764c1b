import type { ReactNode } from 'react'
import { Icon } from './Icon.tsx'
import styles from './SectionTitle.module.css'

interface Props {
  children: ReactNode
  /** The way to more of the same. */
  action?: { label: string; onClick: () => void }
}

export function SectionTitle({ children, action }: Props) {
  return (
    <div className={styles.row}>
      <h2 className={styles.title}>{children}</h2>
      {action && (
        <button type="button" className={styles.action} onClick={action.onClick}>
          {action.label}
          <Icon name="right" size={16} />
        </button>
      )}
    </div>
  )
}
