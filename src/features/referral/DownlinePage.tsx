import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { type DayRange, downlineRanges } from '@/core/dates.ts'
import { useTranslate } from '@/services/language.ts'
import { usePlayer } from '@/services/session.ts'
import { Button } from '@/ui/Button.tsx'
import { DateRange } from '@/ui/DateRange.tsx'
import { HistoryRow } from '@/ui/HistoryRow.tsx'
import { List } from '@/ui/List.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { Moment } from '@/ui/Moment.tsx'
import { Page } from '@/ui/Page.tsx'
import { tellFailure } from '@/ui/useAction.ts'
import { type DownlineMember, downline, downlineRange } from './api.ts'
import { ReferralLink } from './ReferralLink.tsx'

/** Whom the player has invited. */
export default function DownlinePage() {
  const t = useTranslate()
  const player = usePlayer()
  const [days, setDays] = useState<DayRange>()
  // Only "Find" asks the site anew.
  const [wanted, setWanted] = useState<string>()
  const query = useQuery(downline(wanted))
  const find = async () => {
    const range = downlineRange(days)
    if (range !== wanted) return setWanted(range)
    // Beside rows that stay nothing else would tell of a failure.
    const { data, error } = await query.refetch()
    if (data && error) await tellFailure(error)
  }
  return (
    <Page title={t('Referral Downline')} colours="referral">
      {player && <ReferralLink />}
      <DateRange label={t('DateRange')} value={days} onChange={setDays} ranges={downlineRanges} />
      <Button busy={query.isFetching} onClick={() => void find()}>
        {t('Find')}
      </Button>
      <Loadable query={query}>
        {(members) => (
          <List
            items={members}
            keyOf={({ number }) => number}
            pageSize={10}
            searchIn={({ number, name, joined, lastLogin, lastDeposit }) => [
              String(number),
              name,
              joined,
              lastLogin,
              lastDeposit
            ]}
          >
            {(member) => <Member {...member} />}
          </List>
        )}
      </Loadable>
    </Page>
  )
}

function Member({ number, name, joined, lastLogin, firstDeposit, lastDeposit }: DownlineMember & { number: number }) {
  const t = useTranslate()
  return (
    <HistoryRow
      title={`${number}. ${name || '-'}`}
      time={
        <>
          {t('JoinDate')}: <Moment value={joined || '-'} />
        </>
      }
      facts={[
        { label: t('LastLogin'), value: <Moment value={lastLogin || '-'} /> },
        { label: t('FirstDeposit'), value: <Moment value={firstDeposit || '-'} /> },
        { label: t('LastDeposit'), value: <Moment value={lastDeposit || '-'} /> }
      ]}
    />
  )
}
