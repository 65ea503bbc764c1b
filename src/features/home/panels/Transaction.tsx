import { formatThousandsAsK } from '../../../core/money.ts'
import { fileUrl, useSite } from '../../../services/configuration.ts'
import { Icon } from '../../../ui/Icon.tsx'
import { Picture } from '../../../ui/Picture.tsx'
import type { LastTransaction } from '../api.ts'
import styles from './Transaction.module.css'

const moment = new Intl.DateTimeFormat('sv', { dateStyle: 'short', timeStyle: 'short' })

interface Props {
  entry: LastTransaction
  as: 'row' | 'card'
}

/** Who moved how much, and when. The site masks the names. */
export function Transaction({ entry, as }: Props) {
  const { settings, baseFileUrl } = useSite()
  return (
    <div className={styles[as]}>
      <Picture
        className={styles.player}
        src={fileUrl('/AvatarImages/ux_avathar_circle.png', baseFileUrl)}
        alt=""
        fallback={
          <span className={styles.player}>
            <Icon name="player" />
          </span>
        }
      />
      <span className={styles.name}>{entry.accountName}</span>
      {entry.createdAt && <time className={styles.time}>{moment.format(entry.createdAt)}</time>}
      {entry.amount !== 0 && (
        <strong className={styles.amount}>
          {settings?.currencyCode} {formatThousandsAsK(entry.amount)}
        </strong>
      )}
    </div>
  )
}
