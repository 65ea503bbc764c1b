import { optionalAmount } from '@/core/money.ts'
import { date, type JsonRecord, list, text } from '@/core/read.ts'

/** The bets of the player in one category and period, summed up. */
export interface GamePeriod {
  key: string
  game: string
  from?: Date
  to?: Date
  turnover?: number
  outstanding?: number
  winLoss?: number
  isLoss: boolean
  /** The values with which the site finds the single bets. */
  bets: { from: string; until: string; category: string }
  searchTexts: string[]
}

export const readGameStatement = (json: JsonRecord) => ({
  turnover: optionalAmount(json.total_turnover),
  winLoss: optionalAmount(json.total_win_lose),
  outstanding: optionalAmount(json.total_outstanding),
  rows: list(
    json.transactions,
    (row, key): GamePeriod => ({
      key,
      game: text(row.game_type),
      from: date(row.date),
      to: date(row.date_end),
      turnover: optionalAmount(row.turnover),
      outstanding: optionalAmount(row.outstanding),
      winLoss: optionalAmount(row.winlose),
      isLoss: text(row.acc_winlose).includes('-'),
      bets: {
        from: text(row.strtime_date),
        until: text(row.strtime_date_end),
        category: text(row.category_id)
      },
      searchTexts: [
        row.game_type,
        row.turnover,
        row.date,
        row.date_end,
        row.winlose,
        row.acc_total_turnover,
        row.acc_winlose
      ].map((value) => text(value))
    })
  )
})
