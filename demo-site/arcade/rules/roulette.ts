import type { Rules } from './round.ts'

/** The pockets in the order in which they lie on the wheel. */
export const pockets = [
  0, 32, 15, 19, 4, 21, 2, 25, 17, 34, 6, 27, 13, 36, 11, 30, 8, 23, 10, 5, 24, 16, 33, 1, 20, 14, 31, 9, 22, 18, 29, 7,
  28, 12, 35, 3, 26
]

export const isRed = (pocket: number): boolean => pocket > 0 && pockets.indexOf(pocket) % 2 === 1

/** What can be bet on: what it takes to win, and what is paid. */
export const fields: Record<string, { pays: number; holds: (pocket: number) => boolean }> = {
  red: { pays: 2, holds: isRed },
  black: { pays: 2, holds: (pocket) => pocket > 0 && !isRed(pocket) },
  odd: { pays: 2, holds: (pocket) => pocket % 2 === 1 },
  even: { pays: 2, holds: (pocket) => pocket > 0 && pocket % 2 === 0 },
  '1-12': { pays: 3, holds: (pocket) => pocket >= 1 && pocket <= 12 },
  '13-24': { pays: 3, holds: (pocket) => pocket >= 13 && pocket <= 24 },
  '25-36': { pays: 3, holds: (pocket) => pocket >= 25 },
  zero: { pays: 36, holds: (pocket) => pocket === 0 }
}

export const playRoulette: Rules<{ pocket: number }> = (choice, chance) => {
  const field = fields[choice]
  if (!field) return undefined
  const pocket = Math.floor(chance() * pockets.length)
  return { pays: field.holds(pocket) ? field.pays : 0, shows: { pocket } }
}
