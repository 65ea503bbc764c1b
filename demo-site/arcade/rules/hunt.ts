import type { Rules } from './round.ts'

/** What swims by, and how many times the shot each is worth. The rarer the catch, the more it pays. */
export const catches = [2, 3, 5, 8, 15, 40, 100]

const share = 0.96

/** One shot that has hit the fish of this worth. */
export const playHunt: Rules<{ caught: boolean }> = (choice, chance) => {
  const worth = Number(choice)
  if (!catches.includes(worth)) return undefined
  const caught = chance() < share / worth
  return { pays: caught ? worth : 0, shows: { caught } }
}
