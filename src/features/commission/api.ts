import { queryOptions } from '@tanstack/react-query'
import { format } from 'date-fns'
import type { DayRange } from '@/core/dates.ts'
import { errorIn } from '@/core/envelope.ts'
import { amount, optionalAmount, percentage } from '@/core/money.ts'
import { flag, type JsonRecord, list, options, record, text } from '@/core/read.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

// The commission that a player earns from the bets of invited players. The site calculates all amounts.

const key = 'commission'

const readDates = (value: unknown) => list(value, (option) => ({ label: text(option.data), value: text(option.value) }))

/** The amount that can be claimed, and the filters for its rows. */
export const rebateSummary = queryOptions({
  queryKey: [key, 'summary'],
  meta: { isProof: true },
  enabled: isSignedIn,
  queryFn: () =>
    site.get(
      'account/rebate-list',
      ({ data }) => {
        const summary = record(data)
        return {
          hasRecords: flag(summary.status),
          available: amount(summary.total_available_amount),
          games: options(summary.game_filter_options),
          dates: readDates(summary.date_option)
        }
      },
      undefined,
      { success: 'data' }
    )
})

/** The days or weeks for which a game has commissions. */
export const rebateDates = (game: string) =>
  queryOptions({
    queryKey: [key, 'dates', game],
    queryFn: () =>
      site.send('getDateRangeByGameId', { select_game_id: game }, ({ date_option }) => readDates(date_option), {
        isRepeatable: true,
        // The data are in "date_option" instead of "data".
        success: (body, status) => errorIn(body, status, record(body).date_option ? 'httpStatus' : undefined)
      })
  })

const readRow = (row: JsonRecord) => ({
  game: text(row.game),
  option: text(row.cash_rebate_option),
  status: text(row.status),
  turnover: amount(row.turnover),
  promotionTurnover: amount(row.this_promo_to),
  percentage: percentage(row.percentage),
  rebate: amount(row.rebate_amount)
})

const rowsKey = [key, 'rows']

/** The fields of the request that claims the rows. The last two go back to the site as it has sent them. */
export type Claim = {
  select_game_id: string
  select_date_range: string
  total_claimable_amount: unknown
  select_freq_type: unknown
}

export const rebateRows = (game: string, dates: string) =>
  queryOptions({
    queryKey: [...rowsKey, game, dates],
    queryFn: () =>
      site.send(
        'getRebateList',
        { game_type: game, select_date_range: dates },
        ({ data }) => {
          const { filtered_data, page_data } = record(data)
          const page = record(page_data)
          const claim: Claim = {
            select_game_id: game,
            select_date_range: dates,
            total_claimable_amount: page.total_claimable_amount ?? null,
            select_freq_type: page.select_freq_type ?? null
          }
          return { rows: list(filtered_data, readRow), claim }
        },
        { isRepeatable: true }
      )
  })

export type Claimed = Awaited<ReturnType<typeof claimRebate>>

export async function claimRebate(claim: Claim) {
  try {
    return await site.send(
      'claimCommissionRebate',
      claim,
      ({ message, dataset }) => {
        const paid = record(dataset)
        return {
          message: text(message),
          amount: optionalAmount(paid.amount),
          before: optionalAmount(paid.balance_before),
          after: optionalAmount(paid.balance_after),
          transaction: text(paid.transaction_id)
        }
      },
      { title: 'commission_rebate', success: 'stated', movesMoney: true }
    )
  } finally {
    // Remove the claimed rows at once: their button would claim them again.
    void queryClient.resetQueries({ queryKey: rowsKey })
  }
}

const monthFirst = (day: Date) => format(day, 'M/d/yyyy')

export const claimLogs = ({ from, to }: DayRange) => {
  const date_range = `${monthFirst(from)} - ${monthFirst(to)}`
  return queryOptions({
    queryKey: [key, 'claims', date_range],
    meta: { isProof: true },
    queryFn: () =>
      site.send(
        'getCommissionClaimLogs',
        { date_range },
        ({ data }) =>
          list(record(data).dataset, (claim) => ({
            id: text(claim.transaction_id),
            option: text(claim.rebate_option),
            amount: amount(claim.amount),
            game: text(claim.game),
            frequency: text(claim.freq),
            dates: text(claim.date_range),
            confirmed: text(claim.confirm_date),
            status: text(claim.status_code)
          })),
        { isRepeatable: true }
      )
  })
}
