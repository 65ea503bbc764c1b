import { useTranslate } from '@/services/language.ts'
import { DateTime } from '@/ui/DateTime.tsx'
import { Icon } from '@/ui/Icon.tsx'
import type { InboxItem } from './api.ts'
import styles from './InboxItemHead.module.css'

interface Props {
  item: InboxItem
  /** The sender or the topic. */
  from: string
}

export function InboxItemHead({ item: { subject, recipients, attachment, time, status }, from }: Props) {
  const t = useTranslate()
  return (
    <span className={styles.head} data-status={status}>
      <span className={styles.line}>
        {status === 'unread' && (
          <span className={styles.new}>
            <span className="visually-hidden">{t('New')}</span>
          </span>
        )}
        <span className={styles.from}>{from}</span>
        {attachment && <Icon name="attachment" size={14} />}
        <DateTime value={time} />
      </span>
      <span className={styles.subject}>
        {subject}&ensp;{recipients && <span className={styles.tag}>{recipients}</span>}
      </span>
    </span>
  )
}
