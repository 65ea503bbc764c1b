import { draw, type Rules } from './round.ts'

export const highest = 30
export const picked = 5
export const drawn = 10

/** By how many of the player's numbers are drawn. */
export const prices = [0, 0, 1, 2, 6, 50]

export const playLottery: Rules<{ balls: number[]; hits: number }> = (choice, chance) => {
  const numbers = new Set(choice.split(',').map(Number))
  const known = [...numbers].every((number) => Number.isInteger(number) && number >= 1 && number <= highest)
  if (numbers.size !== picked || !known) return undefined
  const all = Array.from({ length: highest }, (_, place) => place + 1)
  const balls = draw(all, drawn, chance)
  const hits = balls.filter((ball) => numbers.has(ball)).length
  return { pays: prices[hits] ?? 0, shows: { balls, hits } }
}
