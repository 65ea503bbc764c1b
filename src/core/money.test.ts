import { expect, test } from 'vitest'
import { formatAmountPlain, formatThousandsAsK } from './money.ts'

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

test.each([
  [0, '0', '0.00'],
  [999.5, '1,000', '999.50'],
  [-1234567.891, '-1,234,568', '-1,234,567.89'],
  [1284593282, '1,284,593,282', '1,284,593,282.00']
])('%d in groups of three digits', (amount, whole, withCents) => {
  expect([formatAmountPlain(amount), formatAmountPlain(amount, true)]).toEqual([whole, withCents])
})
