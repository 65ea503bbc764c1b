import { expect, test } from 'vitest'
import {
  amount,
  formatAmount,
  formatRate,
  formatThousandsAsK,
  limit,
  percentage,
  plainAmount,
  progress,
  wholeLimits
} from './money.ts'

// The second number is the value of the same text in a limit.
test.each([
  ['12.345', 12.345, 12345],
  ['129.995', 129.995, 129995],
  ['Rp 2.500', 2.5, 2500],
  ['-Rp 1.500', -1.5, -1500],
  ['25,000', 25000],
  ['1,234.567', 1234.567],
  ['1.234,567', 1234.567],
  ['1.250.000', 1250000],
  ['1,250,000.50', 1250000.5],
  ['1.250.000,50', 1250000.5],
  ['12,34,567.00', 1234567],
  ['Rp 50.000.00', 50000],
  ['75.000,00', 75000],
  ['Rp 1 250 000,50', 1250000.5],
  ['Rp. 25.000,-', 25000],
  ['IDR 125,000.5', 125000.5],
  ['-180500.5', -180500.5],
  ['1234567.125', 1234567.125],
  ['0.125', 0.125],
  ['0,125', 0.125],
  ['12,5', 12.5],
  ['.50', 0.5],
  ['1.0E-5', 0.00001],
  ['-0.00', 0],
  [-0, 0],
  [99.9, 99.9],
  ['Saldo 5 tidak cukup', undefined],
  ['null', undefined],
  ['', undefined],
  [null, undefined]
])('the amount %o is %d', (value, expected, inLimit = expected) => {
  expect([amount(value, -1), limit(value)]).toEqual([expected ?? -1, inLimit])
})

test.each([
  ['1,234.50', '1234.50'],
  ['75.000,00', '75000.00'],
  ['75.000', '75.000']
])('the amount "%s" goes back to the site as "%s"', (value, plain) => {
  expect(plainAmount(value)).toBe(plain)
})

test('a percentage has no thousands', () => {
  expect(['0,5', '33,333', '12.5%', '.5', 5, 'x'].map(percentage)).toEqual([0.5, 33.333, 12.5, 0.5, 5, 0])
})

test('a progress is 100% only once the target is reached', () => {
  expect([progress('100', 999, 1000), progress('100', 1000, 1000), progress(42.5)]).toEqual([99.9, 100, 42.5])
})

test.each([
  [16300.5, '16,300.50'],
  [4.125, '4.125'],
  [1, '1.00'],
  [0.5, '0.50'],
  [0.00001234, '0.00001234'],
  [0, '0.00']
])('the rate %d is shown as "%s"', (rate, text) => {
  expect(formatRate(rate)).toBe(text)
})

test('limits are rounded into what is allowed', () => {
  expect([wholeLimits(10.2, 99.9), wholeLimits()]).toEqual([
    { min: 11, max: 99 },
    { min: 0, max: undefined }
  ])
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
