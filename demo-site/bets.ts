import { randomUUID } from 'node:crypto'
import { demoGames } from './catalogue.ts'
import { day } from './clock.ts'
import type { Player } from './players.ts'
import { seededRandom } from './seededRandom.ts'
import { perWorld, type World } from './world.ts'

// Bets for real money. Statements, commissions, turnover and the coins for playing are computed from them.

export interface Bet {
  id: string
  time: number
  game: string
  stake: number
  won: number
  /** "open" until the match or the draw is over. A cancelled bet has been paid back. Most bets have neither state. */
  state?: 'open' | 'cancelled'
}

const books = perWorld(() => new Map<Player, Bet[]>())

/** The player's earlier bets. Those of a player who spends more have higher stakes. */
const ownPastOf = (player: Player): Bet[] =>
  pastOf(player)
    .filter(({ time }) => time >= player.joinedAt)
    .map((bet) => ({ ...bet, stake: bet.stake * player.stakeFactor, won: bet.won * player.stakeFactor }))

/** Starts with the latest bet. */
export function betsOf(world: World, player: Player): Bet[] {
  const book = books(world)
  const bets = book.get(player) ?? ownPastOf(player)
  book.set(player, bets)
  return bets
}

export const findBet = (world: World, id: string): Bet | undefined =>
  [...books(world).values()].flat().find((bet) => bet.id === id)

export function recordBet(world: World, player: Player, bet: Pick<Bet, 'game' | 'stake' | 'won'>): void {
  betsOf(world, player).unshift({ id: randomUUID(), time: Date.now(), ...bet })
}

/** Four months of bets. */
function pastOf({ userName, hasPast }: Player): Bet[] {
  if (!hasPast) return []
  const now = Date.now()
  const today = now - (now % day)
  const open = (hours: number, game: string, stake: number): Bet => ({
    id: randomUUID(),
    time: now - hours * 3_600_000,
    game,
    stake,
    won: 0,
    state: 'open'
  })
  const past = Array.from({ length: 120 * 6 }, (_, index) => index).flatMap((index): Bet[] => {
    const ago = Math.floor(index / 6) + 1
    const salt = `${userName} bet ${index}`
    if (seededRandom(salt, 'plays') > 0.5) return []
    const stake = 1000 * Math.ceil(seededRandom(salt, 'stake') ** 2 * 50)
    const luck = seededRandom(salt, 'luck')
    const isCancelled = luck > 0.985
    return [
      {
        id: randomUUID(),
        time:
          today - ago * day + (6 - (index % 6)) * 3_600_000 * 3 + Math.floor(seededRandom(salt, 'minute') * 3_600_000),
        game: demoGames[Math.floor(seededRandom(salt, 'game') * demoGames.length)]?.id ?? '',
        stake,
        won: isCancelled ? stake : luck < 0.55 ? 0 : Math.round((stake * (luck - 0.5) * 4) / 100) * 100,
        ...(isCancelled && { state: 'cancelled' })
      }
    ]
  })
  return [open(1, 'goalmouth', 50_000), open(2, 'karsa-4d', 20_000), ...past]
}
