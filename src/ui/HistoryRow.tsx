import type { ReactNode } from 'react'
import styles from './HistoryRow.module.css'
import { Icon, type IconName } from './Icon.tsx'
import { IconCircle } from './IconCircle.tsx'

interface Props {
  icon?: IconName
  title: ReactNode
  /** When it happened. */
  time?: ReactNode
  /** What it was about in the end: an amount, mostly. */
  value?: ReactNode
  status?: ReactNode
  /** What there is to know besides, a line each. A dash stands for what is not known. */
  details?: { label: string; value: ReactNode }[]
  /** The whole row leads to more. */
  onOpen?: () => void
  /** Stands below everything, such as a button. */
  children?: ReactNode
}

/** One thing that happened, in a list of such things: a transfer, a bet, a bonus. */
export const HistoryRow = ({ icon, title, time, value, status, details = [], onOpen, children }: Props) => (
  <article className={`card ${styles.row}`} data-icon={icon && ''}>
    {icon && <IconCircle icon={icon} size={36} className={styles.icon} />}
    <div className={styles.head}>
      <h3 className={styles.title}>
        {onOpen ? (
          <button type="button" className={styles.open} onClick={onOpen}>
            {title}
            <Icon name="right" size={16} />
          </button>
        ) : (
          title
        )}
      </h3>
      {value && <strong className={styles.value}>{value}</strong>}
      {time && <span className={styles.time}>{time}</span>}
      {status && <span className={styles.status}>{status}</span>}
    </div>
    {details.length > 0 && (
      <dl className={styles.facts}>
        {details.map(({ label, value }) => (
          <div key={label} className={styles.fact}>
            <dt>{label}</dt>
            <dd>{value || '-'}</dd>
          </div>
        ))}
      </dl>
    )}
    {children && <div className={styles.more}>{children}</div>}
  </article>
)
