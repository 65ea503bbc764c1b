import { expect, test } from 'vitest'
import { formatMoment } from './moment.ts'
import { date } from './read.ts'

const months = 'Jan Feb Mar Apr Mei Jun Jul Agu Sep Okt Nov Des'
const now = new Date('2025-07-01T12:00')

test.each([
  ['2025-05-07 09:05:03', 'phone', {}, '7 Mei, 09:05'],
  ['2025-05-07T02:05:03.000Z', 'phone', { seconds: true }, '7 Mei, 09:05:03'],
  ['2024-12-31 17:00:00', 'UTC', {}, '1 Jan, 00:00'],
  ['2024-12-31 17:00:00', 'phone', {}, '31 Des 2024, 17:00'],
  ['2024-12-31', 'phone', { day: true }, '31 Des 2024']
] as const)('%s, a time of %s, with %o reads %s', (told, zone, how, text) => {
  expect(formatMoment(date(told, zone) as Date, months, { ...how, now })).toBe(text)
})

test.each(['', '-', 'Sabtu 5', '2025-13-40', null])('%o is no time', (told) => {
  expect(date(told)).toBeUndefined()
})
