import { expect, test } from 'vitest'
import { playBaccarat } from './baccarat.ts'
import { playReels } from './reels.ts'
import type { Rules } from './round.ts'

const rounds = 10_000
const roots = [2, 3, 5, 7, 11, 13, 17, 19, 23, 29, 31, 37, 41, 43, 47].map(Math.sqrt)

/** Evenly distributed numbers instead of random ones, so that 10,000 rounds are enough for a stable average. */
function evenly(round: number) {
  let draw = 0
  return () => (round * (roots[draw++] ?? 0)) % 1
}

const games: [name: string, rules: Rules, choices: string[]][] = [
  ['reels', playReels, ['']],
  ['baccarat', playBaccarat, ['player', 'banker']]
]

test.each(games)('%s pays back between 90% and 100% of the bets', (_name, rules, choices) => {
  for (const choice of choices) {
    let paid = 0
    for (let round = 1; round <= rounds; round++) paid += rules(choice, evenly(round))?.pays ?? 0
    expect(paid / rounds).toBeGreaterThan(0.9)
    expect(paid / rounds).toBeLessThan(1)
  }
})
