import { betsOf } from './bets.ts'
import { day } from './clock.ts'
import { addChoice } from './controls.ts'
import { movementsOf } from './ledger.ts'
import type { Player } from './players.ts'
import type { World } from './world.ts'

// Each member level requires a certain sum of deposits and a certain turnover.

export interface Level {
  id: number
  name: string
  deposits: number
  turnover: number
  /** The player keeps the level for so many months. The first level has no end. */
  months?: number
}

const regular: Level = { id: 1, name: 'Regular', deposits: 0, turnover: 0 }

export const levels: Level[] = [
  regular,
  { id: 2, name: 'Silver', deposits: 2_500_000, turnover: 1_000_000, months: 6 },
  { id: 3, name: 'Gold', deposits: 10_000_000, turnover: 5_000_000, months: 6 },
  { id: 4, name: 'Platinum', deposits: 50_000_000, turnover: 25_000_000, months: 12 }
]

const granted = addChoice('memberLevel', 'Member level of every player', {
  earned: 'By deposits and play',
  ...Object.fromEntries(levels.map(({ name }) => [name, name]))
})

type Entry = [time: number, amount: number]

const sum = (entries: Entry[]) => entries.reduce((total, [, amount]) => total + amount, 0)

/** The time at which the sum of the entries reached an amount. The entries start with the latest. */
function reachedAt(entries: Entry[], amount: number): number {
  if (amount === 0) return 0
  let total = 0
  for (const [time, more] of entries.toReversed()) {
    total += more
    if (total >= amount) return time
  }
  return 0
}

export interface MemberLevel {
  level: Level
  next?: Level
  deposits: number
  turnover: number
  since: number
  until?: number
}

export function memberLevelOf(world: World, player: Player): MemberLevel {
  const paid = movementsOf(world, player)
    .filter(({ kind, status }) => kind === 'deposit' && status === 'confirmed')
    .map(({ time, amount }): Entry => [time, amount])
  const played = betsOf(world, player).map(({ time, stake }): Entry => [time, stake])
  const [deposits, turnover] = [sum(paid), sum(played)]
  const given = levels.find(({ name }) => name === granted(world))
  const level = given ?? levels.findLast((one) => deposits >= one.deposits && turnover >= one.turnover) ?? regular
  const since = given
    ? Date.now()
    : Math.max(player.joinedAt, reachedAt(paid, level.deposits), reachedAt(played, level.turnover))
  return {
    level,
    next: levels.find(({ id }) => id === level.id + 1),
    deposits,
    turnover,
    since,
    until: level.months && since + level.months * 30 * day
  }
}
