import type { ReactNode } from 'react'
import { CopyButton } from './CopyButton.tsx'
import styles from './DetailList.module.css'

/** What there is to know about one thing, a row each. */
export const DetailList = ({ children, className = '' }: { children: ReactNode; className?: string }) => (
  <dl className={`${styles.facts} ${className}`}>{children}</dl>
)

interface Props {
  label: string
  /** A dash stands for what is not known. */
  children?: ReactNode
  /** What a button behind the value copies. */
  copy?: string
}

export const Detail = ({ label, children, copy }: Props) => (
  <div className={styles.fact}>
    <dt className={styles.label}>{label}</dt>
    <dd className={styles.value}>
      <span>{children === 0 ? 0 : children || '-'}</span>
      {copy && <CopyButton text={copy} label={label} />}
    </dd>
  </div>
)
