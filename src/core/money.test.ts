import { expect, test } from 'vitest'
import { formatThousandsAsK } from './money.ts'

test.each([
  [999, '999'],
  [1000, '1K'],
  [1499, '1K'],
  [2500, '3K'],
  [-2500, '-3K'],
  [12_345_000, '12345K']
])('where room is short %i reads %s', (amount, text) => {
  expect(formatThousandsAsK(amount)).toBe(text)
})
