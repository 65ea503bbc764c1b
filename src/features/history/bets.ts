import { queryOptions } from '@tanstack/react-query'
import { amount, optionalAmount } from '@/core/money.ts'
import type { BetsArgs } from '@/core/pages.ts'
import { id, type JsonRecord, list, number, record, text } from '@/core/read.ts'
import type { TextKey } from '@/locales/keys.ts'
import { configuration } from '@/services/configuration.ts'
import { isSignedIn, useSession } from '@/services/session.ts'
import { site } from '@/services/site.ts'

export interface BetSearch {
  by: 'ticket_id' | 'win_lose_status'
  ticket: string
  /** 0 all, 1 won, 2 lost, 3 draw. */
  result: string
  provider: string
  /** The highest number of rows; empty for all. */
  rows: string
}

export const allBets: BetSearch = { by: 'ticket_id', ticket: '', result: '0', provider: '', rows: '' }

export type BetReport = ReturnType<typeof readReport>
export type Bet = BetReport['bets'][number]

export const betReport = ({ from, until, category }: BetsArgs, search: BetSearch) =>
  queryOptions({
    queryKey: ['player_report', from, until, category, search],
    enabled: isSignedIn,
    queryFn: () =>
      site.send(
        'player_report',
        {
          filter_date_start: from,
          filter_date_end: until,
          player_agent_id: useSession.getState().player?.agentId ?? '',
          category,
          ticket_value: search.ticket.trim(),
          currency: configuration().siteRecord.settings?.currencyCode ?? '',
          provider: search.provider,
          turnover: '',
          search_option: search.by,
          win_lose_status: search.result,
          rows: search.rows
        },
        ({ data }) => readReport(record(data)),
        { success: 'noMessage', isRepeatable: true }
      )
  })

function readReport(json: JsonRecord) {
  const games = record(json.games)
  const stake = amount(json.total_stake)
  const win = amount(json.total_win)
  const commission = amount(json.total_comm_m)
  return {
    provider: text(json.provider),
    wagers: text(json.total_wager) || '0',
    turnover: amount(json.total_to),
    stake,
    win,
    jackpot: amount(json.total_jp),
    jackpotWin: amount(json.total_jp_win),
    commission,
    winLoss: stake + win,
    total: stake + win + commission,
    bets: list(json.player_report_data, (bet, key) => {
      const winLoss = optionalAmount(bet.win_lose)
      const commission = optionalAmount(bet.comm_m)
      return {
        key,
        id: id(bet),
        ticket: text(bet.game_id),
        game: text(bet.game_name),
        provider: text(bet.game),
        category: text(games[text(bet.category_id)]),
        outcome: outcomeOf(number(bet.status), winLoss ?? 0),
        stake: optionalAmount(bet.stake),
        turnover: optionalAmount(bet.turnover),
        winLoss,
        commission,
        total: winLoss === undefined && commission === undefined ? undefined : (winLoss ?? 0) + (commission ?? 0),
        requestedAt: text(bet.requested_at),
        createdAt: text(bet.created_at),
        updatedAt: text(bet.updated_at)
      }
    })
  }
}

function outcomeOf(status: number, winLoss: number): TextKey {
  if ([6, 7].includes(status)) return 'CANCEL'
  if (![1, 2, 4, 5].includes(status)) return 'VOID'
  if (winLoss === 0) return 'DRAW'
  return winLoss > 0 ? 'WON' : 'LOSE'
}
