import { pickByWeight, type Rules } from './round.ts'

/** From the rarest to the most common symbol. `pays` is the payout for three, four and five in a row. */
const symbols: { weight: number; pays: [three: number, four: number, five: number] }[] = [
  { weight: 5, pays: [2, 10, 50] },
  { weight: 7, pays: [1.5, 5, 25] },
  { weight: 9, pays: [1, 3, 10] },
  { weight: 11, pays: [0.5, 1.5, 6] },
  { weight: 14, pays: [0.4, 0.8, 3] },
  { weight: 16, pays: [0.2, 0.5, 1.8] },
  { weight: 18, pays: [0.2, 0.4, 1] },
  { weight: 20, pays: [0.2, 0.3, 0.7] }
]

/** The wild symbol replaces any other one. It never appears on the first reel. */
const wild = symbols.length
const rows = 3

export interface ReelsShow {
  /** Five reels with three symbols each. */
  reels: number[][]
  /** The positions of the winning symbols. */
  wins: [reel: number, row: number][]
}

/**
 * A symbol wins if it appears on at least three neighbouring reels from the left, in any row. Each combination of rows
 * counts.
 */
export const playReels: Rules<ReelsShow> = (_choice, chance) => {
  const weights = symbols.map(({ weight }) => weight)
  const reels = [0, 1, 2, 3, 4].map((reel) =>
    Array.from({ length: rows }, () => pickByWeight(reel === 0 ? weights : [...weights, 4], chance))
  )
  let pays = 0
  const wins: ReelsShow['wins'] = []
  for (const symbol of new Set(reels[0])) {
    const found = reels.map((reel) => reel.flatMap((shown, row) => (shown === symbol || shown === wild ? [row] : [])))
    const end = found.findIndex((rows) => rows.length === 0)
    const matching = end === -1 ? found : found.slice(0, end)
    const price = symbols[symbol]?.pays[matching.length - 3]
    if (!price) continue
    pays += price * matching.reduce((ways, rows) => ways * rows.length, 1)
    wins.push(...matching.flatMap((rows, reel) => rows.map((row): [number, number] => [reel, row])))
  }
  return { pays: Math.round(pays * 10) / 10, shows: { reels, wins } }
}
