import type { Rules } from './round.ts'

export const columns = ['left', 'middle', 'right']

/** Under the bar the keeper is all that stands in the way; a high shot may also fly over it, and pays more. */
export const prices = { low: 1.44, high: 1.8 }

export interface PenaltyShow {
  /** The column that the keeper covers. */
  dive: number
  over: boolean
}

export const playPenalty: Rules<PenaltyShow> = (choice, chance) => {
  const [column = '', row = ''] = choice.split(' ')
  const price = prices[row as keyof typeof prices]
  if (!price || !columns.includes(column)) return undefined
  const dive = Math.floor(chance() * columns.length)
  const over = row === 'high' && chance() < 0.2
  const goal = !over && columns[dive] !== column
  return { pays: goal ? price : 0, shows: { dive, over } }
}
