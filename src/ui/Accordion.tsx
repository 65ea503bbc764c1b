import { Collapsible } from '@base-ui/react/collapsible'
import type { ReactNode } from 'react'
import styles from './Accordion.module.css'
import { Icon } from './Icon.tsx'

interface Props {
  title: ReactNode
  children: ReactNode
  defaultOpen?: boolean
  /** For a parent that controls the state, for example because only one accordion may be open. */
  open?: boolean
  onToggle?: (open: boolean) => void
}

/** The content is rendered only while the accordion is open. */
export const Accordion = ({ title, children, defaultOpen, open, onToggle }: Props) => (
  <Collapsible.Root
    className={`card ${styles.accordion}`}
    defaultOpen={defaultOpen}
    open={open}
    onOpenChange={(isOpen) => onToggle?.(isOpen)}
  >
    <Collapsible.Trigger className={styles.title}>
      <span>{title}</span>
      <Icon name="down" size={18} className={styles.arrow} />
    </Collapsible.Trigger>
    <Collapsible.Panel className={styles.panel}>
      <div className={styles.content}>{children}</div>
    </Collapsible.Panel>
  </Collapsible.Root>
)
