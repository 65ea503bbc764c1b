import { siteAddress } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openExternalOrWarn } from '@/services/phone/openExternal.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { DateTime } from '@/ui/DateTime.tsx'
import { HistoryRow } from '@/ui/HistoryRow.tsx'
import { Status } from '@/ui/Status.tsx'
import type { Bet } from './bets.ts'

export function BetRow({ bet }: { bet: Bet }) {
  const t = useTranslate()
  const money = (value: number | undefined) => <Amount value={value} cents negative={(value ?? 0) < 0} />
  return (
    <HistoryRow
      title={bet.game || '-'}
      time={[bet.category && t({ literal: bet.category }), bet.provider].filter(Boolean).join(' - ')}
      value={money(bet.total)}
      status={<Status tone={bet.outcome === 'WON' ? 'success' : 'error'}>{t(bet.outcome)}</Status>}
      details={[
        { label: t('Ticket id'), value: bet.ticket },
        { label: t('Placed'), value: <DateTime value={bet.requestedAt} seconds /> },
        ...(bet.createdAt === bet.requestedAt
          ? []
          : [{ label: t('Booked'), value: <DateTime value={bet.createdAt} seconds /> }]),
        { label: t('Stake'), value: money(bet.stake) },
        { label: t('TurnOver'), value: money(bet.turnover) },
        {
          label: t('Member Win/Comm'),
          value: (
            <>
              {money(bet.winLoss)} / {money(bet.commission)}
            </>
          )
        }
      ]}
    >
      {bet.id && (
        // Opens in the browser, without the session of the app.
        <Button
          variant="secondary"
          onClick={() => void openExternalOrWarn(siteAddress(`bet_details/${encodeURIComponent(bet.id)}`))}
        >
          {t('Bet Details')}
        </Button>
      )}
    </HistoryRow>
  )
}
