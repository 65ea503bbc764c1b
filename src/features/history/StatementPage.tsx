import { useIsFetching } from '@tanstack/react-query'
import { useState } from 'react'
import type { DayRange } from '@/core/dates.ts'
import type { StatementArgs } from '@/core/pages.ts'
import { date } from '@/core/read.ts'
import { useFamily } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { useRenderedRoute } from '@/services/route.ts'
import { Button } from '@/ui/Button.tsx'
import { DateRange } from '@/ui/DateRange.tsx'
import { Page } from '@/ui/Page.tsx'
import { RadioCards } from '@/ui/RadioCards.tsx'
import { GameStatement, TransactionStatement } from './Statement.tsx'

type Kind = NonNullable<StatementArgs['kind']>

/** Stays chosen until the app ends. */
let lastKind: Kind | undefined

/** In the morning it is last night's games that players look for. */
function daysFor(kind: Kind | undefined): DayRange {
  const now = new Date()
  const day = kind === 'games' && now.getHours() < 12 ? new Date(now.getTime() - 86_400_000) : now
  return { from: day, to: day }
}

/** What the player has bet, or paid in and taken out, over some days. */
export default function StatementPage() {
  const t = useTranslate()
  const { hidesGameStatement } = useFamily()
  const found = useRenderedRoute(({ args }) => args as StatementArgs)
  const busy = useIsFetching({ queryKey: ['getStatement'] }) > 0
  const [kind, setKind] = useState(found.kind ?? lastKind ?? (hidesGameStatement && 'transactions'))
  const [days, setDays] = useState((): DayRange => {
    const [from, to] = [date(found.from), date(found.to)]
    return from && to ? { from, to } : daysFor(kind)
  })
  const [missing, setMissing] = useState(false)

  const choose = (wanted: Kind) => {
    lastKind = wanted
    setKind(wanted)
    setDays(daysFor(wanted))
    // What was found belongs to the other kind.
    if (found.kind) openPage('history')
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
        onChange={(wanted) => choose(wanted as Kind)}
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
      {found.kind === 'games' && <GameStatement wanted={found} />}
      {found.kind === 'transactions' && <TransactionStatement wanted={found} />}
    </Page>
  )
}
