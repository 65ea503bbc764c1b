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

const none = { pattern: '', message: '' }

test.each([
  ['Sari Wulandari', none, undefined],
  ['  Sari ', none, undefined],
  ['', none, 'enterFullName'],
  [' S ', none, 'enterFullName1'],
  ['Sari  Wulandari', none, 'validFullName'],
  ['Sari  Wulandari', { pattern: '/^[A-Z ]+$/', message: 'Capitals, please.' }, { site: 'Capitals, please.' }],
  ['SARI  W', { pattern: '/^[A-Z ]+$/', message: '' }, undefined],
  // A pattern that nobody can read is none.
  ['Sari', { pattern: '/^[A-Z(/', message: 'Capitals, please.' }, undefined],
  // This took some older rules seconds.
  [`${'a'.repeat(250)}  b`, none, 'validFullName']
])('the holder "%s" by %j: %j', (name, rule, error) => {
  expect(holderError(name, rule)).toEqual(error)
})

test('names keep their letters without marks, and nothing else', () => {
  expect(plainLetters('Séni   Wulandari 2, Сара')).toBe('Seni Wulandari ')
  expect(plainLetters('a'.repeat(5000))).toHaveLength(255)
})
