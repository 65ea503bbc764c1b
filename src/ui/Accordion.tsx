import { Collapsible } from '@base-ui/react/collapsible'
import type { ReactNode } from 'react'
import styles from './Accordion.module.css'
import { Icon } from './Icon.tsx'

interface Props {
  title: ReactNode
  children: ReactNode
  /** Open from the start. */
  defaultOpen?: boolean
  /** Given by whoever keeps that, for example because only one of several may be open. */
  open?: boolean
  onToggle?: (open: boolean) => void
}

/** A title that opens what lies under it. That is drawn only while it is open. */
export const Accordion = ({ title, children, defaultOpen, open, onToggle }: Props) => (
  <Collapsible.Root
    className={`card ${styles.fold}`}
    defaultOpen={defaultOpen}
    open={open}
    onOpenChange={(now) => onToggle?.(now)}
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
