import { useQuery } from '@tanstack/react-query'
import { subDays } from 'date-fns'
import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { DateRange } from '@/ui/DateRange.tsx'
import { DateTime } from '@/ui/DateTime.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import { HistoryRow } from '@/ui/HistoryRow.tsx'
import { List } from '@/ui/List.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Status } from '@/ui/Status.tsx'
import { claimLogs } from './api.ts'

export const ClaimLogs = ({ open, onClose }: { open: boolean; onClose: () => void }) => {
  const t = useTranslate()
  return (
    <Dialog open={open} onClose={onClose} title={t('commission_claim_logs')}>
      {open && <Logs />}
    </Dialog>
  )
}

function Logs() {
  const t = useTranslate()
  const [days, setDays] = useState(() => ({ from: subDays(new Date(), 29), to: new Date() }))
  return (
    <>
      <DateRange label={t('date_range')} value={days} onChange={setDays} allChoices />
      <QueryContent query={useQuery(claimLogs(days))}>
        {(claims) => (
          <List items={claims} getKey={({ id }) => id} empty={t('no_commission_claim_logs_found')}>
            {(claim) => (
              <HistoryRow
                title={claim.game || '-'}
                time={<DateTime value={claim.confirmed || '-'} />}
                value={<Amount value={claim.amount} cents currency />}
                status={claim.status && <Status tone="info">{t({ literal: claim.status })}</Status>}
                details={[
                  { label: t('transaction_id'), value: claim.id },
                  { label: t('rebate_option'), value: claim.option && t({ literal: claim.option }) },
                  { label: t('frequency'), value: claim.frequency && t({ literal: claim.frequency }) },
                  { label: t('date_range'), value: claim.dates }
                ]}
              />
            )}
          </List>
        )}
      </QueryContent>
    </>
  )
}
