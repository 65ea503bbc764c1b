import { betsOf } from './bets.ts'
import { demoGame } from './catalogue.ts'
import { day, dayLabel, dayText, startOfDay } from './clock.ts'
import { movementsOf } from './ledger.ts'
import { allPlayers, type Player } from './players.ts'
import { seededRandom } from './seededRandom.ts'
import type { World } from './world.ts'

// The referral commission: a share of the bets of invited players, and smaller shares of the bets of those whom they
// have invited in turn.

export interface Commission {
  id: number
  name: string
  categories: string[]
  frequency: 'Daily' | 'Weekly'
  /** In percent, for each level of invited players. */
  rates: number[]
}

export const commissions: Commission[] = [
  { id: 5, name: 'Slots', categories: ['slots'], frequency: 'Daily', rates: [0.5, 0.2, 0.1] },
  { id: 9, name: 'Live Casino', categories: ['casino', 'live'], frequency: 'Weekly', rates: [0.3, 0.15, 0.05] },
  { id: 12, name: 'Fish Hunter', categories: ['fish-hunter'], frequency: 'Daily', rates: [0.4, 0.2, 0.1] },
  { id: 14, name: 'Sports', categories: ['sports'], frequency: 'Weekly', rates: [0.25, 0.1, 0.05] }
]

export const minRebate = 1000
export const maxRebate = 5_000_000

/** A past day or week. */
export interface Period {
  value: string
  label: string
  start: number
  end: number
}

const period = (start: number, days: number): Period => {
  const last = dayLabel(start + (days - 1) * day)
  const label = days === 1 ? last : `${dayLabel(start).replace(/ \d+$/, '')} - ${last}`
  return { value: dayText(start), label, start, end: start + days * day }
}

/** The periods that can still be claimed, starting with the latest. */
export function periodsOf(frequency: Commission['frequency']): Period[] {
  const today = startOfDay(dayText(Date.now()))
  if (frequency === 'Daily') return [1, 2, 3, 4, 5, 6, 7].map((ago) => period(today - ago * day, 1))
  const sinceMonday = (new Date(dayText(today)).getUTCDay() + 6) % 7
  return [1, 2, 3, 4].map((ago) => period(today - (sinceMonday + ago * 7) * day, 7))
}

/** Three levels: the players who joined with the player's code, those who joined with their codes, and so on. */
export function invitedBy(world: World, player: Player): Player[][] {
  const withCodeOf = (inviters: Player[]) =>
    allPlayers(world).filter(({ invitedWith }) => inviters.some(({ agentId }) => agentId === invitedWith))
  const first = withCodeOf([player])
  const second = withCodeOf(first)
  return [first, second, withCodeOf(second)]
}

export interface Earning {
  commission: Commission
  period: Period
  rate: number
  turnover: number
  /** The part of the turnover that was played for promotions. It earns no commission. */
  promoted: number
  earned: number
  /** The payout after the minimum and the maximum. */
  amount: number
  claimed: boolean
}

/** One row for each level of invited players that has placed bets. */
export function earningsOf(world: World, player: Player, commission: Commission, period: Period): Earning[] {
  const claimed = movementsOf(world, player).some(
    (movement) => movement.kind === 'rebate' && movement.by === commission.name && movement.period === period.label
  )
  return invitedBy(world, player).flatMap((players, level) => {
    const turnover = players
      .flatMap((one) => betsOf(world, one))
      .filter(({ time }) => time >= period.start && time < period.end)
      .filter(({ game }) => commission.categories.includes(demoGame(game)?.category ?? ''))
      .reduce((total, { stake }) => total + stake, 0)
    if (turnover === 0) return []
    const rate = commission.rates[level] ?? 0
    const hasPromotion = seededRandom(`${player.userName} ${commission.name} ${period.value} ${level}`) < 0.25
    const promoted = hasPromotion ? Math.floor(turnover / 4000) * 1000 : 0
    // Round to halves, which floating-point sums add up exactly.
    const earned = Math.round(((turnover - promoted) * rate) / 50) / 2
    const amount = earned < minRebate ? 0 : Math.min(earned, maxRebate)
    return [{ commission, period, rate, turnover, promoted, earned, amount, claimed }]
  })
}

export const claimable = (earnings: Earning[]): number =>
  earnings.reduce((total, { amount, claimed }) => total + (claimed ? 0 : amount), 0)
