import { expect, test } from 'vitest'
import { playBaccarat } from './baccarat.ts'
import { catches, playHunt } from './hunt.ts'
import { playLottery } from './lottery.ts'
import { playPenalty } from './penalty.ts'
import { playReels } from './reels.ts'
import { burstHeight } from './rocket.ts'
import { fields, playRoulette } from './roulette.ts'
import type { Rules } from './round.ts'

const rounds = 10_000
const roots = [2, 3, 5, 7, 11, 13, 17, 19, 23, 29, 31, 37, 41, 43, 47].map(Math.sqrt)

/** Chance that is spread evenly over all that can happen: few rounds then tell what very many would. */
function evenly(round: number) {
  let draw = 0
  return () => (round * (roots[draw++] ?? 0)) % 1
}

const games: [name: string, rules: Rules, choices: string[]][] = [
  ['reels', playReels, ['']],
  ['roulette', playRoulette, Object.keys(fields)],
  ['baccarat', playBaccarat, ['player', 'banker']],
  ['lottery', playLottery, ['1,2,3,4,5']],
  ['penalty', playPenalty, ['left low', 'right high']],
  ['hunt', playHunt, catches.map(String)]
]

test.each(games)('%s gives back a little less than is bet', (_name, rules, choices) => {
  for (const choice of choices) {
    let paid = 0
    for (let round = 1; round <= rounds; round++) paid += rules(choice, evenly(round))?.pays ?? 0
    expect(paid / rounds).toBeGreaterThan(0.9)
    expect(paid / rounds).toBeLessThan(1)
  }
})

test('leaving the rocket at any height is fair', () => {
  const heights = Array.from({ length: rounds }, (_, round) => burstHeight(evenly(round)))
  for (const leave of [1.2, 2, 5]) {
    const returned = (heights.filter((height) => height > leave).length * leave) / rounds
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
