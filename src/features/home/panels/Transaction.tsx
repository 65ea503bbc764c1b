import { formatThousandsAsK } from '@/core/money.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { DateTime } from '@/ui/DateTime.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { Picture } from '@/ui/Picture.tsx'
import type { LastTransaction } from '../api.ts'
import styles from './Transaction.module.css'

interface Props {
  entry: LastTransaction
  layout: 'row' | 'card'
  /** Shows on a card whether it is a deposit or a withdrawal. Otherwise, only screen readers say so. */
  showKind?: boolean
}

export function Transaction({ entry, layout, showKind = false }: Props) {
  const t = useTranslate()
  const { settings } = useSiteRecord()
  return (
    <div className={layout === 'card' ? `card ${styles.card}` : styles.row}>
      <IconCircle size={36} className={styles.player}>
        <Picture src="/AvatarImages/ux_avathar_circle.png" alt="" fallback={<Icon name="player" />} />
      </IconCircle>
      <span className={styles.name}>{entry.accountName}</span>
      <span className={styles.time}>
        {layout === 'card' && (
          <>
            <Icon name={entry.kind} size={15} />
            <span className={showKind ? styles.kind : 'visually-hidden'}>
              {t(entry.kind === 'deposit' ? 'Deposit' : 'WithDrawal')}
            </span>
          </>
        )}
        <DateTime value={entry.createdAt} />
      </span>
      {entry.amount !== 0 && (
        <strong className={styles.amount}>
          {settings?.currencyCode} {formatThousandsAsK(entry.amount)}
        </strong>
      )}
    </div>
  )
}
