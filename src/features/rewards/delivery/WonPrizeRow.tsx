import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Icon } from '@/ui/Icon.tsx'
import type { WonPrize } from '../api.ts'
import { PrizePicture } from '../PrizePicture.tsx'
import type { Programme } from '../programmes.ts'
import styles from './WonPrizeRow.module.css'

export function WonPrizeRow({ programme, prize }: { programme: Programme; prize: WonPrize }) {
  const t = useTranslate()
  const { id, name, picture, order, time, quantity, confirm, status } = prize
  return (
    <li>
      <button type="button" className={styles.row} onClick={() => openPage('deliverPrize', { programme, prize: id })}>
        <PrizePicture src={picture} className={styles.picture} />
        <span className={styles.text}>
          <strong>{quantity > 1 ? `${name} x${quantity}` : name}</strong>
          <small>{programme === 'lucky-draw' ? `${t('rewards_ticket_number')} ${order}` : time}</small>
          {confirm ? <b className={styles.claim}>{t('rewards_claim')}</b> : <b className={styles.status}>{status}</b>}
        </span>
        <Icon name="right" size={18} />
      </button>
    </li>
  )
}
