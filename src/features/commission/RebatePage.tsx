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
import { type Claimed, rebateDates, rebateSummary } from './api.ts'
import { ClaimedDialog } from './ClaimedDialog.tsx'
import { ClaimLogs } from './ClaimLogs.tsx'
import { Rows } from './Rows.tsx'

/** What the player has earned by inviting others, game by game, and the way to claim it. */
export default function RebatePage() {
  const t = useTranslate()
  const [logs, setLogs] = useState(false)
  const [claimed, setClaimed] = useState<Claimed>()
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
              <Choice games={games} firstDates={dates} onClaimed={setClaimed} />
            ) : (
              <EmptyState>{t('no_records_available')}</EmptyState>
            )}
          </>
        )}
      </QueryContent>
      {/* It would jump away from under the thumb. */}
      {!summary.isPending && (
        <Button variant="secondary" onClick={() => setLogs(true)}>
          {t('show_commission_claim_logs')}
        </Button>
      )}
      <ClaimLogs open={logs} onClose={() => setLogs(false)} />
      {/* The last claim leaves nothing else on the page. */}
      <ClaimedDialog claimed={claimed} onClose={() => setClaimed(undefined)} />
    </Page>
  )
}

interface ChoiceProps {
  games: { key: string; name: string }[]
  /** Those of the first game. */
  firstDates: { label: string; value: string }[]
  onClaimed: (claimed: Claimed) => void
}

/** Which game and which days. A choice shows at once, and the claim is always that of the rows in sight. */
function Choice({ games, firstDates, onClaimed }: ChoiceProps) {
  const t = useTranslate()
  const first = games[0]?.key ?? ''
  const [wanted, setWanted] = useState(first)
  // After a claim, the site may no longer offer the game.
  const game = games.some(({ key }) => key === wanted) ? wanted : first
  const [chosen, setChosen] = useState<string>()
  const others = useQuery({ ...rebateDates(game), enabled: game !== first })
  const dates = game === first ? firstDates : (others.data ?? [])
  const days = dates.some(({ value }) => value === chosen) ? chosen : dates[0]?.value
  return (
    <>
      {games.length > 0 && (
        <Select
          label={t('filter_type')}
          value={game}
          onChange={(game) => {
            setWanted(game)
            setChosen(undefined)
          }}
          options={games.map(({ key, name }) => ({ value: key, label: name }))}
        />
      )}
      {dates.length > 0 && <Select label={t('date_range')} value={days ?? ''} onChange={setChosen} options={dates} />}
      {game === first || others.data ? (
        days !== undefined || game === first ? (
          <Rows game={game} dates={days ?? ''} onClaimed={onClaimed} />
        ) : (
          <EmptyState>{t('no_records_available')}</EmptyState>
        )
      ) : (
        <QueryContent query={others}>{() => null}</QueryContent>
      )}
    </>
  )
}
