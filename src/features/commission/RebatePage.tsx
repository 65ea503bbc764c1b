import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Select } from '@/ui/Select.tsx'
import { Totals } from '@/ui/Totals.tsx'
import { rebateDates, rebateSummary } from './api.ts'
import { ClaimLogs } from './ClaimLogs.tsx'
import { Rows } from './Rows.tsx'

export default function RebatePage() {
  const t = useTranslate()
  const [logs, setLogs] = useState(false)
  const summary = useQuery(rebateSummary)
  return (
    <Page colours="rebate">
      <QueryContent query={summary}>
        {({ hasRecords, available, games, dates }) => (
          <>
            {available >= 0.005 && (
              <Totals
                items={[{ label: t('total_available_amount'), value: <Amount value={available} cents currency /> }]}
              />
            )}
            {hasRecords ? (
              <FilteredRows games={games} firstDates={dates} />
            ) : (
              <EmptyState>{t('no_records_available')}</EmptyState>
            )}
          </>
        )}
      </QueryContent>
      {/* Before the content has loaded, the button would move down while the player taps it. */}
      {!summary.isPending && (
        <Button variant="secondary" onClick={() => setLogs(true)}>
          {t('show_commission_claim_logs')}
        </Button>
      )}
      <ClaimLogs open={logs} onClose={() => setLogs(false)} />
    </Page>
  )
}

interface FilteredRowsProps {
  games: { key: string; name: string }[]
  /** The dates for the first game. The dates for the others are fetched. */
  firstDates: { label: string; value: string }[]
}

function FilteredRows({ games, firstDates }: FilteredRowsProps) {
  const t = useTranslate()
  const first = games[0]?.key ?? ''
  const [chosenGame, setChosenGame] = useState(first)
  // After a claim, the site may no longer offer the game.
  const game = games.some(({ key }) => key === chosenGame) ? chosenGame : first
  const [chosenDays, setChosenDays] = useState<string>()
  const others = useQuery({ ...rebateDates(game), enabled: game !== first })
  const dates = game === first ? firstDates : (others.data ?? [])
  const days = dates.some(({ value }) => value === chosenDays) ? chosenDays : dates[0]?.value
  return (
    <>
      {games.length > 0 && (
        <Select
          label={t('filter_type')}
          value={game}
          onChange={(game) => {
            setChosenGame(game)
            setChosenDays(undefined)
          }}
          options={games.map(({ key, name }) => ({ value: key, label: name }))}
        />
      )}
      {dates.length > 0 && (
        <Select label={t('date_range')} value={days ?? ''} onChange={setChosenDays} options={dates} />
      )}
      {game !== first && !others.data ? (
        <QueryContent query={others}>{() => null}</QueryContent>
      ) : game !== first && days === undefined ? (
        <EmptyState>{t('no_records_available')}</EmptyState>
      ) : (
        <Rows game={game} dates={days ?? ''} />
      )}
    </>
  )
}
