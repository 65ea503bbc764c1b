import { record } from '../../src/core/read.ts'
import { betsOf } from '../bets.ts'
import { addControl } from '../controls.ts'
import { perPlayer } from '../perPlayer.ts'
import { allPlayers, type Player } from '../players.ts'
import type { World } from '../world.ts'

// The player's coins and tickets. A stake of 1,000 rupiah earns one gold coin.

/** The app recognises items by these ids, since their names depend on the language. */
export const itemIds = { 'Silver Coin': '11', 'Gold Coin': '12', 'Spin Wheel': '13', 'Lucky Draw Ticket': '14' }

export type Item = keyof typeof itemIds

interface Purse {
  silver: number
  gold: number
  tickets: number
  /** The number of gold coins earned by stakes so far. */
  played: number
}

const purses = perPlayer(
  ({ hasPast }): Purse => ({ silver: hasPast ? 250 : 0, gold: 0, tickets: hasPast ? 3 : 0, played: 0 })
)

export function purseOf(world: World, player: Player): Purse {
  const purse = purses(player)
  const played = Math.floor(betsOf(world, player).reduce((sum, { stake }) => sum + stake, 0) / 1000)
  purse.gold += played - purse.played
  purse.played = played
  return purse
}

export function give(world: World, player: Player, item: Item, amount: number): void {
  const purse = purseOf(world, player)
  if (item === 'Silver Coin') purse.silver += amount
  if (item === 'Gold Coin') purse.gold += amount
  if (item === 'Lucky Draw Ticket') purse.tickets += amount
}

addControl({
  name: 'coins',
  title: 'Give every player plenty of coins',
  change: (world, amounts) => {
    for (const player of allPlayers(world))
      Object.assign(purseOf(world, player), { silver: 5000, gold: 100_000, ...record(amounts) })
  }
})
