import { expect, test } from 'vitest'
import { dayText, downlineRanges, statementRanges } from './dates.ts'

const daysOf = (ranges: ReturnType<typeof statementRanges>) =>
  Object.fromEntries(ranges.map(({ name, range }) => [name, `${dayText(range.from)} ${dayText(range.to)}`]))

test('the statement reaches back six and thirty days, and over the turn of the year', () => {
  expect(daysOf(statementRanges(new Date('2025-01-15T09:30')))).toEqual({
    todayHint: '2025-01-15 2025-01-15',
    yesterdayHint: '2025-01-14 2025-01-14',
    lastSevenHint: '2025-01-09 2025-01-15',
    lastThirtyHint: '2024-12-16 2025-01-15',
    thisMonthHint: '2025-01-01 2025-01-15',
    lastMonthHint: '2024-12-01 2024-12-31'
  })
})

test('the downline reaches back seven days, and a month and a day', () => {
  const days = daysOf(downlineRanges(new Date('2024-03-15T09:30')))
  expect(days.lastSevenHint).toBe('2024-03-08 2024-03-15')
  expect(days.lastThirtyHint).toBe('2024-02-14 2024-03-15')
  expect(days.lastMonthHint).toBe('2024-02-01 2024-02-29')
})
