import { useQuery } from '@tanstack/react-query'
import type { StatementArgs } from '@/core/pages.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Amount, useAmountText } from '@/ui/Amount.tsx'
import { useDateTimeText } from '@/ui/DateTime.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { HistoryRow } from '@/ui/HistoryRow.tsx'
import { List } from '@/ui/List.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Totals } from '@/ui/Totals.tsx'
import { gameStatement, transactionStatement } from './api.ts'
import { Days } from './Days.tsx'
import type { GamePeriod } from './gameStatement.ts'
import { TransactionList } from './TransactionList.tsx'

interface Props {
  search: StatementArgs
}

export function TransactionStatement({ search }: Props) {
  const t = useTranslate()
  return (
    <QueryContent query={useQuery(transactionStatement(search))}>
      {(list) =>
        list.rows.length > 0 ? <TransactionList list={list} cents /> : <EmptyState>{t('statementError')}</EmptyState>
      }
    </QueryContent>
  )
}

/** The bets of the player, summed up by category and period. A row opens its bets. */
export function GameStatement({ search }: Props) {
  const t = useTranslate()
  const formatTime = useDateTimeText()
  const formatAmount = useAmountText()
  return (
    <QueryContent query={useQuery(gameStatement(search))}>
      {({ rows, turnover = 0, winLoss = 0, outstanding = 0 }) =>
        rows.length === 0 ? (
          <EmptyState>{t('statementError')}</EmptyState>
        ) : (
          <>
            <Totals
              items={[
                { label: t('TotalTurnover'), value: <Amount value={turnover} cents currency /> },
                { label: t('TotalWinLose'), value: <Amount value={winLoss} cents currency negative={winLoss < 0} /> },
                { label: t('TotalOutstanding'), value: <Amount value={outstanding} cents currency /> }
              ]}
            />
            <List
              items={rows}
              getKey={({ key }) => key}
              searchIn={({ searchTexts, game, from, to, turnover, outstanding, winLoss }) => [
                ...searchTexts,
                game && t({ literal: game }),
                formatTime(from, { dayOnly: true }),
                formatTime(to, { dayOnly: true }),
                ...[turnover, outstanding, winLoss].map((value) => formatAmount(value, { cents: true, currency: true }))
              ]}
            >
              {(row) => <Period row={row} />}
            </List>
          </>
        )
      }
    </QueryContent>
  )
}

function Period({ row }: { row: GamePeriod }) {
  const t = useTranslate()
  const { game, from, to, turnover, outstanding, winLoss, isLoss, bets } = row
  return (
    <HistoryRow
      title={game ? t({ literal: game }) : '-'}
      time={<Days from={from} to={to} />}
      value={<Amount value={winLoss} cents currency negative={isLoss} />}
      details={[
        { label: t('TurnOver'), value: <Amount value={turnover} cents currency /> },
        { label: t('Outstanding'), value: outstanding !== 0 && <Amount value={outstanding} cents currency /> }
      ]}
      onOpen={() =>
        openPage('playerReport', {
          ...bets,
          name: game,
          firstDay: from?.toISOString() ?? '',
          lastDay: to?.toISOString() ?? ''
        })
      }
    />
  )
}
