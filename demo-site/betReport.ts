import { type Bet, betsOf } from './bets.ts'
import { demoGame, studioName } from './catalogue.ts'
import { day, dayText, startOfDay, timeText } from './clock.ts'
import { bilingual } from './indonesian.ts'
import type { Player } from './players.ts'
import type { World } from './world.ts'

/** The categories of the catalogue with the names that the site shows. The position is the id of the category. */
const categories = [
  ['sports', 'Sports'],
  ['casino', 'Live Casino'],
  ['slots', 'Slots'],
  ['lottery', bilingual('Lottery', 'Togel')],
  ['poker', 'Poker'],
  ['fish-hunter', bilingual('Fish Hunter', 'Tembak Ikan')],
  ['cockfight', 'Cockfight'],
  ['live', bilingual('Game Shows', 'Game Live')],
  ['e-games', 'E-Games'],
  ['3d-games', bilingual('3D Games', 'Game 3D')],
  ['rng', 'RNG'],
  ['bingo', 'Bingo'],
  ['keno', 'Keno'],
  ['others', 'Others']
] as const

const gameNames = Object.fromEntries(categories.map(([, name], index) => [index + 1, name]))

const categoryOf = (bet: Bet): number => {
  const category = demoGame(bet.game)?.category
  return categories.findIndex(([slug]) => slug === category) + 1 || categories.length
}

/** An open bet counts as lost. */
const winLoss = ({ won, stake }: Bet) => won - stake
const turnover = ({ stake, state }: Bet) => (state === 'cancelled' ? 0 : stake)
const outstanding = ({ stake, state }: Bet) => (state === 'open' ? stake : 0)
const total = (bets: Bet[], count: (bet: Bet) => number) => bets.reduce((sum, bet) => sum + count(bet), 0)

/** One row for each day and category, starting with the latest day. */
export function gameStatement(world: World, player: Player, from: number, until: number) {
  const bets = betsOf(world, player).filter(({ time }) => time >= from && time < until)
  const groups = Object.groupBy(bets, (bet) => `${dayText(bet.time)} ${categoryOf(bet)}`)
  const transactions = Object.entries(groups).map(([key, group = []]) => {
    const [date = '', category = ''] = key.split(' ')
    const [winlose, open, played] = [winLoss, outstanding, turnover].map((count) => String(total(group, count)))
    return {
      date,
      date_end: date,
      game_type: gameNames[category],
      outstanding: open,
      winlose,
      turnover: played,
      category_id: Number(category),
      agentId: player.agentId,
      currency: 'IDR',
      date_range: `${date} - ${date}`,
      strtime_date: startOfDay(date) / 1000,
      strtime_date_end: (startOfDay(date) + day) / 1000 - 1,
      acc_winlose: winlose,
      acc_outstanding: open,
      acc_total_turnover: played
    }
  })
  return {
    total_turnover: total(bets, turnover),
    total_win_lose: total(bets, winLoss),
    total_outstanding: total(bets, outstanding),
    total_win_lose_with_out_outstanding: total(bets, winLoss) + total(bets, outstanding),
    transactions
  }
}

interface ReportFilter {
  from: number
  until: number
  category: number
  ticket: string
  provider: string
  /** 0: all, 1: won, 2: lost, 3: draw. */
  result: number
  rows: number
}

export const ticketOf = ({ id, game }: Bet): string =>
  `${game.slice(0, 2).toUpperCase()}-${Number.parseInt(id.slice(0, 8), 16) % 100_000_000}`

/** The player's own commission, in percent of the turnover. */
const commission = 0.5
const commissionOf = (bet: Bet) => (bet.state ? 0 : (bet.stake * commission) / 100)

export function betReport(world: World, player: Player, filter: ReportFilter) {
  const results = [1, 2, 3].map((result) => (bet: Bet) => Math.sign(winLoss(bet)) === [0, 1, -1, 0][result])
  const bets = betsOf(world, player)
    .filter(({ time }) => time >= filter.from && time <= filter.until)
    .filter((bet) => categoryOf(bet) === filter.category)
    .filter((bet) => ticketOf(bet).includes(filter.ticket.trim().toUpperCase()))
    .filter((bet) => !filter.provider || providerOf(bet) === filter.provider)
    .filter((bet) => results[filter.result - 1]?.(bet) ?? true)
    .slice(0, filter.rows || undefined)
  const sums = {
    total_wager: bets.length,
    total_to: total(bets, turnover),
    total_stake: -total(bets, ({ stake }) => stake),
    total_win: total(bets, ({ won }) => won),
    total_jp: 0,
    total_jp_win: 0,
    total_comm_m: total(bets, commissionOf),
    decimal: 2,
    total_bonus: 0,
    total_bonus_win: 0
  }
  return {
    provider: filter.provider,
    ...texts(sums),
    games: gameNames,
    player_report_data: bets.map((bet) => recordOf(player, bet))
  }
}

const texts = (numbers: Record<string, number>) =>
  Object.fromEntries(Object.entries(numbers).map(([name, value]) => [name, String(value)]))

const providerOf = ({ game }: Bet) => studioName(demoGame(game)?.studio ?? '')

/** The fields for the shares of agents. The demo site has no agents, so all are 0. */
const shares = `gross_commission gross_comm_sm gross_comm_ma gross_comm_a comm_c comm_sm comm_ma comm_a pt_comm_c
  pt_comm_sm pt_comm_ma pt_comm_a perc_comm_sm perc_comm_ma perc_comm_a pt_c pt_sm pt_ma pt_a perc_pt_cm perc_pt_sm
  perc_pt_ma perc_pt_a`.split(/\s+/)

function recordOf(player: Player, bet: Bet) {
  const game = demoGame(bet.game)
  const time = timeText(bet.time)
  return {
    id: bet.id,
    player_id: player.id,
    agent_id: player.agentId,
    ip_address: '203.0.113.7',
    game_id: ticketOf(bet),
    status: bet.state === 'cancelled' ? '6' : '1',
    game_name: game?.name ?? '',
    type: game?.category ?? '',
    category_id: String(categoryOf(bet)),
    game: providerOf(bet),
    g_id: bet.game,
    currency: 'IDR',
    is_promo: '0',
    ...Object.fromEntries(shares.map((name) => [name, '0'])),
    ...texts({
      stake: bet.stake,
      win_lose: winLoss(bet),
      turnover: turnover(bet),
      gross_comm_player: commissionOf(bet),
      comm_m: commissionOf(bet),
      perc_comm_m: commission,
      company_total: -winLoss(bet) - commissionOf(bet)
    }),
    requested_at: time,
    created_at: time,
    updated_at: time
  }
}
