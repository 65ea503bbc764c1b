import { expect, test } from 'vitest'
import { dayState } from './dayState.ts'

const now = new Date('2026-01-06T09:00')

test.each([
  ['claimed, also when it is today', { isClaimed: true, isToday: true }, 6, 'claimed'],
  ['open today', { isToday: true }, 6, 'today'],
  ['missed yesterday', {}, 5, 'missed'],
  ['not yet open on the same date', {}, 6, 'locked'],
  ['still to come', {}, 7, 'locked']
])('a day can be %s', (_, day, date, state) => {
  expect(dayState({ isClaimed: false, isToday: false, ...day, date: new Date(2026, 0, date) }, now)).toBe(state)
})
