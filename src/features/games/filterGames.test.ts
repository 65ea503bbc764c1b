import { expect, test } from 'vitest'
import { readGame } from '@/core/game.ts'
import { filterGames } from './filterGames.ts'

const games = [
  { Name: 'Gold Rush', FilterTypes: ['new'] },
  { Name: 'Old\u00a0Gold', FilterTypes: ['Top '] },
  { Name: 'Silver', FilterTypes: ['hot', 'top', 7] },
  { FilterTypes: 'damaged' }
].map(readGame)

test.each([
  ['new', '', [0]],
  ['Top', '', [1, 2]],
  ['popular', '', [1, 2]],
  ['ALL', '', [0, 1, 2, 3]],
  ['', ' GOLD ', [0, 1]],
  ['top', 'gold', [1]],
  ['', 'old gold', [1]],
  ['jackpot', '', []]
])('type "%s" and search "%s" return the games %j', (type, search, expected) => {
  expect(filterGames(games, type, search)).toEqual(expected.map((index) => games[index]))
})

test('the game that was tapped on the home page comes first', () => {
  expect(filterGames(games, 'all', '', 'Silver').map(({ name }) => name)).toEqual([
    'Silver',
    'Gold Rush',
    'Old\u00a0Gold',
    ''
  ])
})
