import type { ReactNode } from 'react'
import { CopyButton } from './CopyButton.tsx'
import styles from './DetailList.module.css'

export const DetailList = ({ children, className }: { children: ReactNode; className?: string }) => (
  <dl className={className}>{children}</dl>
)

interface Props {
  label: string
  /** Shown below the label. */
  note?: string | false
  /** If there is no value, a dash shows. */
  children?: ReactNode
  /** The text for a copy button after the value. */
  copy?: string
}

export const Detail = ({ label, note, children, copy }: Props) => (
  <div className={styles.row}>
    <dt className={styles.label}>
      {label}
      {note && <small className={styles.note}>{note}</small>}
    </dt>
    <dd className={styles.value}>
      <span data-word={typeof children === 'string' && !children.includes(' ')}>
        {children === 0 ? 0 : children || '-'}
      </span>
      {copy && <CopyButton text={copy} label={label} />}
    </dd>
  </div>
)
