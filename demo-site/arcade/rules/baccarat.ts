import type { Rules } from './round.ts'

export interface Card {
  /** 1 is the ace, 11 to 13 are jack, queen and king. */
  rank: number
  suit: number
}

export interface BaccaratShow {
  player: Card[]
  banker: Card[]
  winner: 'player' | 'banker' | 'tie'
}

/** Tens and face cards count 0, and only the last digit of the sum counts. */
export const points = (hand: Card[]): number => hand.reduce((sum, { rank }) => sum + (rank > 9 ? 0 : rank), 0) % 10

const prices = { player: 2, banker: 1.95, tie: 9 }

function bankerDraws(banker: number, third: Card | undefined): boolean {
  if (!third) return banker < 6
  const value = third.rank > 9 ? 0 : third.rank
  if (banker === 3) return value !== 8
  if (banker < 3) return true
  return banker < 7 && value >= (banker - 3) * 2 && value <= 7
}

export const playBaccarat: Rules<BaccaratShow> = (choice, chance) => {
  const price = prices[choice as keyof typeof prices]
  if (!price) return undefined
  const next = (): Card => ({ rank: 1 + Math.floor(chance() * 13), suit: Math.floor(chance() * 4) })
  const player = [next(), next()]
  const banker = [next(), next()]
  if (points(player) < 8 && points(banker) < 8) {
    const third = points(player) < 6 ? next() : undefined
    if (third) player.push(third)
    if (bankerDraws(points(banker), third)) banker.push(next())
  }
  const lead = points(player) - points(banker)
  const winner = lead > 0 ? 'player' : lead < 0 ? 'banker' : 'tie'
  // On a tie, bets on the player and the banker are paid back.
  const pays = choice === winner ? price : winner === 'tie' ? 1 : 0
  return { pays, shows: { player, banker, winner } }
}
