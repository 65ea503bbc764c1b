import type { ReactNode } from 'react'
import styles from './HistoryRow.module.css'
import { Icon, type IconName } from './Icon.tsx'
import { IconCircle } from './IconCircle.tsx'

interface Props {
  icon?: IconName
  title: ReactNode
  time?: ReactNode
  /** Usually an amount. */
  value?: ReactNode
  status?: ReactNode
  /** One line each. If a value is missing, a dash shows. */
  details?: { label: string; value: ReactNode }[]
  /** Makes the whole row a button. */
  onOpen?: () => void
  /** Content below the details, such as a button. */
  children?: ReactNode
}

/** One entry in a list of transfers, bets or bonuses. */
export const HistoryRow = ({ icon, title, time, value, status, details = [], onOpen, children }: Props) => (
  <article className={`card ${styles.row}`} data-icon={icon && ''}>
    {icon && <IconCircle icon={icon} size={36} />}
    <div className={styles.head}>
      <div className={styles.line}>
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
        {value && <strong>{value}</strong>}
      </div>
      <div className={styles.line}>
        {time && <span className={styles.time}>{time}</span>}
        {status}
      </div>
    </div>
    {details.length > 0 && (
      <dl className={styles.details}>
        {details.map(({ label, value }) => (
          <div key={label} className={styles.detail}>
            <dt>{label}</dt>
            <dd>{value || '-'}</dd>
          </div>
        ))}
      </dl>
    )}
    {children && <div className={styles.more}>{children}</div>}
  </article>
)
