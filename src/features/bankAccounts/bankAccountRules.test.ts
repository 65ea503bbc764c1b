import { expect, test } from 'vitest'
import { holderError, numberLength, plainLetters } from './bankAccountRules.ts'

test.each([
  ['5', 'BRI', [15, 15]],
  ['5', 'BCA', [10, 10]],
  ['5', 'bca', [8, 12]],
  ['5', undefined, [8, 12]],
  ['7', 'BRI', [8, 12]]
])('numbers of method %s at %s have %j digits', (method, code, length) => {
  expect(numberLength(method, code)).toEqual(length)
})

const noRule = { pattern: '', message: '' }

test.each([
  ['Sari Wulandari', noRule, undefined],
  ['  Sari ', noRule, undefined],
  ['', noRule, 'enterFullName'],
  [' S ', noRule, 'enterFullName1'],
  ['Sari  Wulandari', noRule, 'validFullName'],
  ['Sari  Wulandari', { pattern: '/^[A-Z ]+$/', message: 'Capitals, please.' }, { site: 'Capitals, please.' }],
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
