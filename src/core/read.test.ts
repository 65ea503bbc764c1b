import { expect, test } from 'vitest'
import { entryOf, filled, flag, id, number, text } from './read.ts'

test.each([
  [{ id: 'a1' }, 'a1', 'a1'],
  [{ id: 7 }, '7', '7'],
  [{ _id: { $oid: 'b2' } }, 'b2', 'b2'],
  [{ id: 'a1', _id: { $oid: 'b2' } }, 'a1', 'b2'],
  [{ id: null, _id: '' }, '', '']
])('%o has the id "%s", and "%s" if _id is preferred', (json, usual, preferred) => {
  expect([id(json), id(json, '_id')]).toEqual([usual, preferred])
})

test.each([
  [[true, 1, '1', 'true', 'Yes', 'TRUE'], true],
  [[false, 0, '0', 'false', 'No', 2], false],
  [[undefined, null, '', 'null', ' '], undefined]
])('%o are read as %s', (values, expected) => {
  for (const value of values)
    expect([flag(value, false), flag(value, true)]).toEqual([expected ?? false, expected ?? true])
})

test('empty values are skipped', () => {
  expect(filled('', null, 'null', [], {}, 0, 5)).toBe(0)
  expect(text('null', 'nothing')).toBe('nothing')
  expect(number('25 000')).toBe(25000)
})

test('a table has only entries of its own', () => {
  expect([entryOf({ live: 1 }, 'live'), entryOf({ live: 1 }, 'constructor')]).toEqual([1, undefined])
})
