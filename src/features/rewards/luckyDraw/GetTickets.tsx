import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { openCheckIn } from '../checkIn/CheckInDialog.tsx'
import styles from './GetTickets.module.css'
import { openTicketRedeem } from './TicketRedeemDialog.tsx'

export function GetTickets() {
  const t = useTranslate()
  return (
    <div className={styles.options}>
      <Button variant="secondary" onClick={openTicketRedeem}>
        {t('rewards_redeem_with_coins')}
      </Button>
      <b>{t('rewards_or')}</b>
      <Button variant="secondary" onClick={() => openCheckIn('lucky-draw')}>
        {t('rewards_streak_and_earn')}
      </Button>
    </div>
  )
}
