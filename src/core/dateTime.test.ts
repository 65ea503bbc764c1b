import { expect, test } from 'vitest'
import chinese from '@/locales/zh.json'
import { formatDateTime } from './dateTime.ts'
import { date } from './read.ts'

const english: Record<string, string> = {}
const now = new Date('2025-07-01T12:00')

test.each([
  ['2025-05-07 09:05:03', 'phone', {}, english, '7 May, 09:05'],
  ['2025-05-07T02:05:03.000Z', 'phone', { seconds: true }, english, '7 May, 09:05:03'],
  ['2024-12-31 17:00:00', 'UTC', {}, english, '1 Jan, 00:00'],
  ['2024-12-31 17:00:00', 'phone', {}, english, '31 Dec 2024, 17:00'],
  ['2025-12-31', 'phone', { dayOnly: true, long: true }, english, '31 December 2025'],
  ['2025-05-07 09:05:03', 'phone', {}, chinese, '5月7日, 09:05'],
  ['2024-12-31', 'phone', { dayOnly: true }, chinese, '2024年12月31日']
] as const)('%s, a time of %s, with %o', (value, zone, options, texts, text) => {
  const t = (key: string, values: Record<string, string | number> = {}) =>
    ((texts as Record<string, string>)[key] ?? key).replace(/\{(\w+)\}/g, (_, name) => String(values[name]))
  expect(formatDateTime(date(value, zone) as Date, t, { ...options, now })).toBe(text)
})

test.each(['', '-', 'Sabtu 5', '2025-13-40', null])('%o is no time', (value) => {
  expect(date(value)).toBeUndefined()
})
