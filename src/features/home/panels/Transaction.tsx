import { formatThousandsAsK } from '@/core/money.ts'
import { date } from '@/core/read.ts'
import type { LastTransaction } from '@/features/home/api.ts'
import { useLocale, useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './Transaction.module.css'

const moment = { day: 'numeric', month: 'short', hour: '2-digit', minute: '2-digit', hourCycle: 'h23' } as const

interface Props {
  entry: LastTransaction
  kind: 'deposit' | 'withdraw'
  as: 'row' | 'card'
}

/** Who moved how much, and when. The site masks the names. */
export function Transaction({ entry, kind, as }: Props) {
  const t = useTranslate()
  const { settings } = useSite()
  const locale = useLocale()
  return (
    <div className={styles[as]}>
      <Picture
        className={styles.player}
        src="/AvatarImages/ux_avathar_circle.png"
        alt=""
        fallback={
          <span className={styles.player}>
            <Icon name="player" />
          </span>
        }
      />
      <span className={styles.name}>{entry.accountName}</span>
      <span className={styles.time}>
        {as === 'card' && (
          <>
            <Icon name={kind} size={15} />
            <span className="visually-hidden">{t(kind === 'deposit' ? 'Deposit' : 'WithDrawal')}</span>
          </>
        )}
        {date(entry.createdAt)?.toLocaleString(locale, moment) ?? entry.createdAt}
      </span>
      {entry.amount !== 0 && (
        <strong className={styles.amount}>
          {settings?.currencyCode} {formatThousandsAsK(entry.amount)}
        </strong>
      )}
    </div>
  )
}
