import { expect, test } from 'vitest'
import { amount, formatAmount, formatThousandsAsK } from './money.ts'

test.each([
  ['1,250,000.50', 1250000.5],
  ['1.250.000,50', 1250000.5],
  ['1.000.000,00', 1000000],
  ['50000.00', 50000],
  ['2.500', 2500],
  ['Rp 1 250 000,50', 1250000.5],
  ['null', -1],
  ['Rp 2.500', 2500],
  ['Rp. 25.000,-', 25000],
  ['IDR 125,000.5', 125000.5],
  ['-180500.5', -180500.5],
  ['-Rp 1.500', -1500],
  ['1234567.125', 1234567.125],
  ['0.125', 0.125],
  ['2750000.333333', 2750000.333333],
  ['-0.00', 0],
  [-0, 0],
  [99.9, 99.9],
  ['Saldo 5 tidak cukup', -1],
  ['', -1],
  [null, -1]
])('the amount %o is read as %d', (value, expected) => {
  expect(amount(value, -1)).toBe(expected)
})

test.each([
  [999, '999'],
  [1000, '1K'],
  [1499, '1K'],
  [2500, '3K'],
  [-2500, '-3K'],
  [12_345_000, '12345K']
])('the short form of %i is %s', (value, text) => {
  expect(formatThousandsAsK(value)).toBe(text)
})

test.each([
  [0, '0', '0.00'],
  [-0.004, '0', '0.00'],
  [999.5, '1,000', '999.50'],
  [-1234567.891, '-1,234,568', '-1,234,567.89'],
  [1284593282, '1,284,593,282', '1,284,593,282.00']
])('%d in groups of three digits', (value, whole, withCents) => {
  expect([formatAmount(value), formatAmount(value, true)]).toEqual([whole, withCents])
})
