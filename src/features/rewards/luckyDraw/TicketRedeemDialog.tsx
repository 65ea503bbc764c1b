import { useQuery } from '@tanstack/react-query'
import { formatDateTime } from '@/core/dateTime.ts'
import { formatAmount } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Button } from '@/ui/Button.tsx'
import { ErrorState } from '@/ui/ErrorState.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Spinner } from '@/ui/Spinner.tsx'
import { balances, redeemTickets, ticketOffer, usualTicketPrice } from '../api.ts'
import silverCoin from '../art/silver-coin.svg'
import ticketPicture from '../art/ticket.svg'
import { openCheckIn } from '../checkIn/CheckInDialog.tsx'
import { CountUp } from '../checkIn/CountUp.tsx'
import { NoticeDialog } from '../NoticeDialog.tsx'
import { openDialog, RewardsDialog } from '../RewardsDialog.tsx'
import { useRewardAction } from '../rewardAction.tsx'
import { shared } from '../shared.ts'
import styles from './TicketRedeemDialog.module.css'

export const openTicketRedeem = (): void => openDialog(TicketRedeemDialog, {})

/** Exchanges the player's silver coins for as many tickets as they pay for. */
function TicketRedeemDialog({ onClose }: { onClose: () => void }) {
  const t = useTranslate()
  const offer = useQuery(ticketOffer)
  const lastBalances = useQuery(balances).data
  const { run, busy } = useRewardAction(
    async (tickets: number) => {
      await redeemTickets(tickets)
      onClose()
      openDialog(NoticeDialog, {
        title: 'rewards_redeem_ticket_success',
        text: 'rewards_redeem_ticket_success_message',
        picture: ticketPicture
      })
    },
    {
      name: 'redeem tickets',
      programme: 'lucky-draw',
      onError: onClose,
      showOutcome: () => openPage('luckyDraw', { tab: 'ticket' })
    }
  )
  // If the offer cannot be loaded, use the usual price and the last known balance.
  const { silver = lastBalances?.silver, price = usualTicketPrice } = offer.data ?? {}
  const tickets = Math.floor((silver ?? 0) / price)
  return (
    <RewardsDialog plain title={t('rewards_redeem_lucky_draw_ticket')} onClose={onClose}>
      <div className={shared.trade} aria-hidden>
        <img src={silverCoin} alt="" width={64} height={64} />
        <Icon name="forward" size={26} />
        <img src={ticketPicture} alt="" width={72} height={72} />
      </div>
      {offer.isPending ? (
        <Spinner />
      ) : silver === undefined ? (
        <ErrorState onRetry={() => void offer.refetch()} />
      ) : (
        <>
          <p className={styles.balance}>
            <CountUp value={silver} /> {t('rewards_silver_coins')}
          </p>
          <p>
            {tickets > 0
              ? t('rewards_use_coins_to_redeem_tickets', { coins: formatAmount(price), tickets: 1 })
              : t('rewards_collect_more_coins_notice', { coins: formatAmount(price - silver) })}
          </p>
          <div className={styles.actions}>
            <Button variant="secondary" onClick={onClose}>
              {t('rewards_cancel')}
            </Button>
            {tickets > 0 && (
              <Button busy={busy} onClick={() => void run(tickets)}>
                {t(tickets === 1 ? 'Get {count} ticket' : 'Get {count} tickets', { count: tickets })}
              </Button>
            )}
          </div>
        </>
      )}
      <footer className={styles.foot}>
        <strong>{t('rewards_coins_expiry_notice', { date: useEndOfMonth() })}</strong>
        <p className={shared.note}>{t('rewards_extend_validity_notice')}</p>
        <button
          type="button"
          className={shared.link}
          onClick={() => {
            onClose()
            openCheckIn('lucky-draw')
          }}
        >
          {t('rewards_streak_and_earn')}
        </button>
      </footer>
    </RewardsDialog>
  )
}

/** Silver coins expire at the end of the month. */
function useEndOfMonth(now = new Date()): string {
  const t = useTranslate()
  const end = new Date(now.getFullYear(), now.getMonth() + 1, 0)
  return formatDateTime(end, t, { dayOnly: true, long: true })
}
