import { useQuery } from '@tanstack/react-query'
import { formatAmount, amount as readAmount } from '@/core/money.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { HistoryRow } from '@/ui/HistoryRow.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Status } from '@/ui/Status.tsx'
import { useAction } from '@/ui/useAction.ts'
import { type Claim, claimRebate, rebateRows } from './api.ts'
import { showClaimed } from './ClaimedDialog.tsx'

interface Props {
  game: string
  dates: string
}

export function Rows({ game, dates }: Props) {
  const t = useTranslate()
  return (
    <QueryContent query={useQuery(rebateRows(game, dates))}>
      {({ rows, claim }) => (
        <>
          {rows.length === 0 && <EmptyState>{t('no_records_available')}</EmptyState>}
          {rows.map((row, index) => (
            <HistoryRow
              // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no ids
              key={index}
              title={row.game || '-'}
              value={<Amount value={row.rebate} cents currency />}
              status={row.status && <Status tone="info">{t({ literal: row.status })}</Status>}
              details={[
                { label: t('cash_rebate_option'), value: row.option && t({ literal: row.option }) },
                { label: t('total_turnover'), value: <Amount value={row.turnover} cents currency /> },
                { label: t('promo_turnover_deduct'), value: <Amount value={row.promotionTurnover} cents currency /> },
                {
                  label: t('calculation'),
                  value: `(${formatAmount(row.turnover, true)} - ${formatAmount(row.promotionTurnover, true)}) × ${row.percentage}%`
                }
              ]}
            />
          ))}
          <ClaimButton claim={claim} />
        </>
      )}
    </QueryContent>
  )
}

function ClaimButton({ claim }: { claim: Claim }) {
  const t = useTranslate()
  const { settings } = useSiteRecord()
  const { run, busy } = useAction(async () => showClaimed(await claimRebate(claim)))
  const total = readAmount(claim.total_claimable_amount)
  if (total < 0.005) return null
  return (
    <Button busy={busy} onClick={() => void run()}>
      {t('claim_total')} {settings?.currencyCode} {formatAmount(total, true)}
    </Button>
  )
}
