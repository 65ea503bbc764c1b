import type { Odd } from './api.ts'

/** The columns of the odds: home win, draw, away win. */
export const columns = { home: '1', tie: 'X', away: '2' }

const isColumn = (outcome: string) => Object.hasOwn(columns, outcome.toLowerCase())

/** The odds in the order of the columns, with a gap for a missing one. Markets with other outcomes keep their order. */
export function inColumns(odds: Odd[]): (Odd | undefined)[] {
  if (!odds.some(({ outcome }) => isColumn(outcome))) return odds.slice(0, 3)
  return Object.keys(columns).map((column) => odds.find(({ outcome }) => outcome.toLowerCase() === column))
}
