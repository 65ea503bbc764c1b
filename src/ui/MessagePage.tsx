import type { ReactNode } from 'react'
import type { IconName } from './Icon.tsx'
import { IconCircle } from './IconCircle.tsx'
import styles from './MessagePage.module.css'

interface Props {
  icon?: IconName
  /** A drawing that takes the icon's place. */
  picture?: ReactNode
  title: string
  /** What happened, in a sentence or two. */
  children?: ReactNode
  /** The way on. */
  actions?: ReactNode
}

/** Says one thing in the middle of a screen, or of the room that a page leaves. */
export function MessagePage({ icon, picture, title, children, actions }: Props) {
  return (
    <section className={styles.page}>
      {picture}
      {icon && <IconCircle icon={icon} size={84} />}
      <h1 className={styles.title}>{title}</h1>
      <div className={styles.text}>{children}</div>
      {actions && <div className={styles.actions}>{actions}</div>}
    </section>
  )
}
