import { expect, test } from 'vitest'
import type { WonPrize } from '../api.ts'
import { findPrize } from './findPrize.ts'

const prizes = [
  { id: 'a', prizeId: 'P12', date: new Date('2026-01-06') },
  { id: 'b', prizeId: 'P12', date: new Date('2026-03-02') },
  { id: 'c', prizeId: 'P12', date: undefined }
] as WonPrize[]

test('a prize is found by its own id, or as the newest one with an id of the catalogue', () => {
  expect(findPrize(prizes, 'a')?.id).toBe('a')
  expect(findPrize(prizes, 'P12')?.id).toBe('b')
  expect(findPrize(prizes, 'P14')).toBeUndefined()
})
