import { expect, test } from 'vitest'
import { readSiteRecord } from '@/core/siteRecord.ts'
import { readHomeData } from './api.ts'

const koi = { game_name: 'Koi', game_code: 'koi', category_slug: 'rng' }
const siteRecord = readSiteRecord({ games_data: { rng: { koi } } })

test('lists can be arrays or objects, and new games have one of two names', () => {
  const data = readHomeData({ data: { hotGames: { x: koi, y: 7 }, newGames: [koi], new_games: null } }, siteRecord)
  expect([data.hotGames.length, data.newGames.length, data.recommendedGames.length]).toEqual([1, 1, 0])
})

test.each([
  ['1500.75', 1500],
  ['2.500.000', 2500000],
  [99.9, 99],
  ['much', 0],
  [undefined, 0]
])('an amount of %s is %s', (amount, whole) => {
  expect(readHomeData({ data: { last_deposits: [{ amount }] } }, siteRecord).lastDeposits[0]?.amount).toBe(whole)
})

test('a response without data is an empty home page, not an error', () => {
  expect(readHomeData([], siteRecord)).toMatchObject({ hotGames: [], lastDeposits: [], showLotteryResults: false })
})
