import { expect, test } from 'vitest'
import { readHomeData } from './api.ts'

test('a picture is a picture, whatever the list calls it', () => {
  const game = { game_name: 'Koi', provider_code: 'koi', img_src: 'a', game_icon: 'b', provider_logo_img_src: 'c' }
  const data = readHomeData({ data: { hotGames: { x: game, y: 7 }, recommended_games: [game], newGames: [game] } })
  expect(data.hotGames).toMatchObject([{ code: 'koi', picture: 'a', logo: 'c' }])
  expect(data.recommendedGames).toMatchObject([{ picture: 'b', logo: 'a' }])
  expect(data.newGames).toHaveLength(1)
})

test.each([
  ['1500.75', 1500],
  [99.9, 99],
  ['much', 0],
  [undefined, 0]
])('an amount of %s is %s', (amount, whole) => {
  expect(readHomeData({ data: { last_deposits: [{ amount }] } }).lastDeposits[0]?.amount).toBe(whole)
})

test('an answer without data is an empty home, not a failure', () => {
  expect(readHomeData([])).toMatchObject({ hotGames: [], lastDeposits: [], showLotteryResults: false })
})
