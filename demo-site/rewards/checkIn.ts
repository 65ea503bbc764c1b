import { perPlayer } from '../perPlayer.ts'
import type { Player } from '../players.ts'
import type { World } from '../world.ts'
import { today } from './calendar.ts'
import type { Item } from './purse.ts'

// A daily reward, in rounds of seven days. The lucky draw and the mega prizes each have their own.

export const programmes = ['lucky-draw', 'mega-prize'] as const

export type Programme = (typeof programmes)[number]

export const dailyRewards: Record<Programme, [item: Item, amount: number][]> = {
  'lucky-draw': [
    ['Silver Coin', 10],
    ['Silver Coin', 20],
    ['Silver Coin', 30],
    ['Spin Wheel', 1],
    ['Lucky Draw Ticket', 1],
    ['Gold Coin', 5],
    ['Spin Wheel', 1]
  ],
  'mega-prize': [
    ['Gold Coin', 10],
    ['Gold Coin', 20],
    ['Gold Coin', 30],
    ['Spin Wheel', 1],
    ['Silver Coin', 50],
    ['Gold Coin', 100],
    ['Spin Wheel', 1]
  ]
}

interface Round {
  firstDay: number
  /** The days on which the player has claimed the reward, from 1 to 7. */
  claimed: Set<number>
}

const rounds = perPlayer(() => new Map<Programme, Round>())

/** The current round, and the number of today in it. */
export function roundOf(world: World, player: Player, programme: Programme): Round & { dayOfRound: number } {
  const all = rounds(player)
  // The built-in players have claimed the first day and missed the second.
  const begun = player.hasPast ? { firstDay: today(world) - 2, claimed: new Set([1]) } : undefined
  const last = all.get(programme) ?? begun ?? { firstDay: today(world), claimed: new Set<number>() }
  const since = today(world) - last.firstDay
  const round = since < 7 ? last : { firstDay: today(world) - (since % 7), claimed: new Set<number>() }
  all.set(programme, round)
  return { ...round, dayOfRound: today(world) - round.firstDay + 1 }
}
