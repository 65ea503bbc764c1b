import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { type DayRange, downlineRanges } from '@/core/dates.ts'
import { useTranslate } from '@/services/language.ts'
import { usePlayer } from '@/services/profile.ts'
import { queryClient } from '@/services/queryClient.ts'
import { Button } from '@/ui/Button.tsx'
import { DateRange } from '@/ui/DateRange.tsx'
import { DateTime, useDateTimeText } from '@/ui/DateTime.tsx'
import { HistoryRow } from '@/ui/HistoryRow.tsx'
import { List } from '@/ui/List.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { type DownlineMember, downline, downlineRange } from './api.ts'
import { ReferralLink } from './ReferralLink.tsx'

export default function DownlinePage() {
  const t = useTranslate()
  const player = usePlayer()
  const formatTime = useDateTimeText()
  const [days, setDays] = useState<DayRange>()
  // The range of the last search. New dates alone do not send a request.
  const [searchedRange, setSearchedRange] = useState<string>()
  const query = useQuery(downline(searchedRange))
  const find = () => {
    const range = downlineRange(days)
    // Reset, not invalidated: as long as old rows are shown, an error does not show.
    if (range === searchedRange) void queryClient.resetQueries(downline(range))
    else setSearchedRange(range)
  }
  return (
    <Page title={t('Referral Downline')} colours="referral">
      {player && <ReferralLink />}
      <DateRange label={t('DateRange')} value={days} onChange={setDays} ranges={downlineRanges} />
      <Button busy={query.isFetching} onClick={find}>
        {t('Find')}
      </Button>
      <QueryContent query={query}>
        {(members) => (
          <List
            items={members}
            getKey={({ number }) => number}
            pageSize={10}
            searchIn={({ number, name, joined, lastLogin, firstDeposit, lastDeposit }) => [
              `${number}.`,
              name,
              ...[joined, lastLogin, firstDeposit, lastDeposit].flatMap((time) => [time, formatTime(time)])
            ]}
          >
            {(member) => <Member {...member} />}
          </List>
        )}
      </QueryContent>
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
          {t('JoinDate')}: <DateTime value={joined || '-'} />
        </>
      }
      details={[
        { label: t('LastLogin'), value: <DateTime value={lastLogin || '-'} /> },
        { label: t('FirstDeposit'), value: <DateTime value={firstDeposit || '-'} /> },
        { label: t('LastDeposit'), value: <DateTime value={lastDeposit || '-'} /> }
      ]}
    />
  )
}
