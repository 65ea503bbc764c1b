import { expect, test } from 'vitest'
import { playBaccarat } from './baccarat.ts'
import { catches, playHunt } from './hunt.ts'
import { playLottery } from './lottery.ts'
import { playPenalty } from './penalty.ts'
import { playReels } from './reels.ts'
import { burstHeight } from './rocket.ts'
import { fields, playRoulette } from './roulette.ts'
import type { Rules } from './round.ts'

/** Chance that is the same in each run. */
function seeded(seed: number) {
  let state = seed
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return ((state ^ (state >>> 15)) >>> 0) / 2 ** 32
  }
}

const games: [name: string, rules: Rules, choices: string[]][] = [
  ['reels', playReels, ['']],
  ['roulette', playRoulette, Object.keys(fields)],
  ['baccarat', playBaccarat, ['player', 'banker']],
  ['lottery', playLottery, ['1,2,3,4,5']],
  ['penalty', playPenalty, ['left low', 'right high']],
  ['hunt', playHunt, catches.filter((worth) => worth < 20).map(String)]
]

test.each(games)('%s gives back a little less than is bet', (_name, rules, choices) => {
  const chance = seeded(7)
  for (const choice of choices) {
    const rounds = 100_000
    let paid = 0
    for (let round = 0; round < rounds; round++) paid += rules(choice, chance)?.pays ?? 0
    expect(paid / rounds).toBeGreaterThan(0.9)
    expect(paid / rounds).toBeLessThan(1)
  }
})

test('leaving the rocket at any height is fair', () => {
  const chance = seeded(3)
  const heights = Array.from({ length: 100_000 }, () => burstHeight(chance))
  for (const leave of [1.2, 2, 5]) {
    const returned = (heights.filter((height) => height > leave).length * leave) / heights.length
    expect(returned).toBeGreaterThan(0.9)
    expect(returned).toBeLessThan(1)
  }
})

test('a choice that a game does not know is no bet', () => {
  const chance = () => 0.5
  expect(playRoulette('purple', chance)).toBeUndefined()
  expect(playLottery('1,1,2,3,4', chance)).toBeUndefined()
  expect(playLottery('1,2,3,4,31', chance)).toBeUndefined()
  expect(playHunt('4', chance)).toBeUndefined()
})
