import { expect, test } from 'vitest'
import { holderError, numberLength, plainLetters } from './bankAccountRules.ts'

test.each([
  ['bank', 'BRI', [15, 15]],
  ['bank', 'BCA', [10, 10]],
  ['bank', 'bca', [8, 12]],
  ['bank', undefined, [8, 12]],
  ['ewallet', 'BRI', [8, 12]]
] as const)('numbers of a %s account at %s have %j digits', (kind, code, length) => {
  expect(numberLength(kind, code)).toEqual(length)
})

const noRule = { pattern: '', message: '' }

test.each([
  ['Sari Wulandari', noRule, undefined],
  ['  Sari ', noRule, undefined],
  ['', noRule, 'enterFullName'],
  [' S ', noRule, 'enterFullName1'],
  ['Sari  Wulandari', noRule, 'validFullName'],
  ['Sari  Wulandari', { pattern: '/^[A-Z ]+$/', message: 'Capitals, please.' }, { literal: 'Capitals, please.' }],
  ['SARI  W', { pattern: '/^[A-Z ]+$/', message: '' }, undefined],
  // An invalid pattern is ignored.
  ['Sari', { pattern: '/^[A-Z(/', message: 'Capitals, please.' }, undefined],
  // With a pattern that backtracks, this takes seconds.
  [`${'a'.repeat(250)}  b`, noRule, 'validFullName']
])('the holder "%s" with the rule %j has the error %j', (name, rule, error) => {
  expect(holderError(name, rule)).toEqual(error)
})

test('names lose accents, digits and letters of other scripts', () => {
  expect(plainLetters('Séni   Wulandari 2, Сара')).toBe('Seni Wulandari ')
  expect(plainLetters('a'.repeat(5000))).toHaveLength(255)
})
