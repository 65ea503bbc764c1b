import { expect, test } from 'vitest'
import { inColumns } from './outcomes.ts'

test.each([
  [
    ['away', 'home', 'tie', 'other'],
    ['home', 'tie', 'away']
  ],
  [
    ['Away', 'Home'],
    ['Home', undefined, 'Away']
  ],
  [
    ['over', 'under', 'even', 'odd'],
    ['over', 'under', 'even']
  ],
  [[], []]
])('the outcomes %j are shown as %j', (given, shown) => {
  const odds = given.map((outcome) => ({ outcome, price: '1.85', launchInfo: null }))
  expect(inColumns(odds).map((odd) => odd?.outcome)).toEqual(shown)
})
