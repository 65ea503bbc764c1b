import { useIsFetching } from '@tanstack/react-query'
import { useState } from 'react'
import type { DayRange } from '@/core/dates.ts'
import type { StatementArgs } from '@/core/pages.ts'
import { date } from '@/core/read.ts'
import { useFamily } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { useRenderedRoute } from '@/services/route.ts'
import { onNextPlayer } from '@/services/session.ts'
import { Button } from '@/ui/Button.tsx'
import { DateRange } from '@/ui/DateRange.tsx'
import { Page } from '@/ui/Page.tsx'
import { RadioCards } from '@/ui/RadioCards.tsx'
import { GameStatement, TransactionStatement } from './Statement.tsx'

type Kind = NonNullable<StatementArgs['kind']>

/** Remembered until the app closes. */
let lastKind: Kind | undefined
onNextPlayer(() => {
  lastKind = undefined
})

/** Before noon, the game statement starts with yesterday: players look for the games of last night. */
function daysFor(kind: Kind | undefined): DayRange {
  const now = new Date()
  const day = kind === 'games' && now.getHours() < 12 ? new Date(now.getTime() - 86_400_000) : now
  return { from: day, to: day }
}

export default function StatementPage() {
  const t = useTranslate()
  const { hidesGameStatement } = useFamily()
  const search = useRenderedRoute(({ args }) => args as StatementArgs)
  const busy = useIsFetching({ queryKey: ['getStatement'] }) > 0
  const [kind, setKind] = useState(search.kind ?? lastKind ?? (hidesGameStatement && 'transactions'))
  const [days, setDays] = useState((): DayRange => {
    const [from, to] = [date(search.from), date(search.to)]
    return from && to ? { from, to } : daysFor(kind)
  })
  const [missing, setMissing] = useState(false)

  const choose = (next: Kind) => {
    lastKind = next
    setKind(next)
    setDays(daysFor(next))
    // The result on the screen is of the other kind.
    if (search.kind) openPage('history')
  }
  const find = () => {
    setMissing(!kind)
    if (kind) {
      const [from, to] = [days.from.toISOString(), days.to.toISOString()]
      openPage('history', { kind, from, to, requestedAt: Date.now() })
    }
  }
  return (
    <Page colours="history">
      <RadioCards
        label={t('TransactionType')}
        value={kind ?? ''}
        onChange={(next) => choose(next as Kind)}
        error={missing && !kind ? t('ValidTransactionTypeError') : undefined}
        options={[
          ...(hidesGameStatement ? [] : [{ value: 'games', label: t('GameStatement') }]),
          { value: 'transactions', label: t('Transactions') }
        ]}
      />
      <DateRange label={t('DateRange')} value={days} onChange={setDays} />
      <Button busy={busy} onClick={find}>
        {t('Find')}
      </Button>
      {search.kind === 'games' && <GameStatement search={search} />}
      {search.kind === 'transactions' && <TransactionStatement search={search} />}
    </Page>
  )
}
