import type { ReactNode } from 'react'
import type { IconName } from './Icon.tsx'
import { IconCircle } from './IconCircle.tsx'
import styles from './MessagePage.module.css'

interface Props {
  icon?: IconName
  /** Shown instead of an icon. */
  picture?: ReactNode
  title: string
  children?: ReactNode
  actions?: ReactNode
}

/** A message in the middle of the screen, or of the space that a page has for it. */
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
