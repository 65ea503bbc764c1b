import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { BetsArgs } from '@/core/pages.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queryClient } from '@/services/queryClient.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { List } from '@/ui/List.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Totals } from '@/ui/Totals.tsx'
import { useAction } from '@/ui/useAction.ts'
import { BetFilter } from './BetFilter.tsx'
import { BetRow } from './BetRow.tsx'
import { allBets, type BetReport, type BetSearch, betReport } from './bets.ts'
import { Days } from './Days.tsx'

export default function BetReportPage({ args }: { args: Partial<BetsArgs> }) {
  const t = useTranslate()
  if (args.category) return <Bets args={args as BetsArgs} />
  return (
    <MessagePage
      icon="statement"
      title={t('Player report')}
      actions={<Button onClick={() => openPage('history')}>{t('Statement')}</Button>}
    >
      {t('Choose a game in your statement to see its bets.')}
    </MessagePage>
  )
}

function Bets({ args }: { args: BetsArgs }) {
  const t = useTranslate()
  const [search, setSearch] = useState(allBets)
  const all = useQuery(betReport(args, allBets))
  // The last result stays on the screen until the next one has loaded.
  const { run, busy } = useAction(async (next: BetSearch) => {
    await queryClient.fetchQuery({ ...betReport(args, next), staleTime: 0 })
    setSearch(next)
  })
  return (
    <Page colours="history" title={args.name ? t({ literal: args.name }) : t('Player report')}>
      <p>
        <Days from={args.firstDay} to={args.lastDay} />
      </p>
      <QueryContent query={useQuery(betReport(args, search))}>
        {(report) => (
          <>
            <BetFilter
              providers={[...new Set(all.data?.bets.map(({ provider }) => provider).filter(Boolean))]}
              updatedAt={report.bets[0]?.updatedAt}
              busy={busy}
              onSearch={(next) => void run(next)}
            />
            <Sums report={report} />
            <List items={report.bets} getKey={({ key }) => key} empty={t('No reports found')}>
              {(bet) => <BetRow bet={bet} />}
            </List>
          </>
        )}
      </QueryContent>
    </Page>
  )
}

function Sums({ report }: { report: BetReport }) {
  const t = useTranslate()
  const sum = (value: number, negative = value < 0) => <Amount value={value} cents negative={negative} />
  return (
    <Totals
      items={[
        { label: t('Provider'), value: report.provider || t('All Games') },
        { label: t('Total wager'), value: report.wagers },
        // Always in red, since it counts towards promotions.
        { label: t('TotalTurnover'), value: sum(report.turnover, true) },
        { label: t('Total Stake'), value: sum(report.stake) },
        { label: t('Total Win'), value: sum(report.win) },
        { label: t('Total Jackpot'), value: sum(report.jackpot) },
        { label: t('Total JP Win'), value: sum(report.jackpotWin) },
        { label: t('Winlose'), value: sum(report.winLoss) },
        { label: t('Total commission'), value: sum(report.commission) },
        { label: t('Total Winlose'), value: sum(report.total) }
      ]}
    />
  )
}
