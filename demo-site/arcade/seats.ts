import { randomUUID } from 'node:crypto'
import { recordBet } from '../bets.ts'
import { type Player, payWin, placeBet } from '../players.ts'
import { findSession, type World } from '../world.ts'
import type { Round, Rules } from './rules/round.ts'

// Arcade games have no cookies of the site. Each open game has a seat, which knows the player and the balance.

export interface Seat {
  world: World
  /** The balance for the bets. Undefined after the player has signed out. */
  purse: () => { balance: number } | undefined
  /** Undefined in a free trial. */
  player?: Player
  game: string
}

const seats = new Map<string, Seat>()

export const seatNamed = (id: string): Seat | undefined => seats.get(id)

/** The ticket "demo" starts a free trial with play money. */
export function takeSeat(world: World, ticket: string, game = ''): { id: string; seat: Seat } {
  const id = randomUUID()
  const found = findSession(ticket)
  const player = found?.session.player
  const playMoney = { balance: 1_000_000 }
  const purse = ticket === 'demo' ? () => playMoney : () => (found?.session.player === player ? player : undefined)
  const seat: Seat = { world: found?.world ?? world, purse, player: ticket === 'demo' ? undefined : player, game }
  seats.set(id, seat)
  return { id, seat }
}

export type RoundResponse =
  | { problem: 'ended' | 'refused' }
  | { problem: 'balance'; balance: number }
  | { balance: number; won: number; shows: unknown }

export function playRound(seat: Seat, rules: Rules, bet: number, choice: string): RoundResponse {
  const purse = seat.purse()
  if (!purse) return { problem: 'ended' }
  const round = withLuck(seat.world, () => rules(choice, Math.random))
  if (!round || !Number.isInteger(bet)) return { problem: 'refused' }
  if (!placeBet(purse, bet)) return { problem: 'balance', balance: purse.balance }
  const won = Math.round(bet * round.pays)
  payWin(purse, won)
  recordRealBet(seat, bet, won)
  return { balance: purse.balance, won, shows: round.shows }
}

/** Bets with play money are not recorded. */
function recordRealBet({ world, player, game }: Seat, stake: number, won: number): void {
  if (player) recordBet(world, player, { game, stake, won })
}

/** If the control "luck" is set, repeats the round until the result fits. */
function withLuck({ luck }: World, play: () => Round | undefined): Round | undefined {
  for (let tries = 0; tries < 5000; tries++) {
    const round = play()
    if (!round || luck === 'chance' || (luck === 'win' ? round.pays > 1 : round.pays < 1)) return round
  }
  return play()
}
