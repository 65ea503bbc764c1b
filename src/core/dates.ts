import { format, setHours, startOfMonth, subDays } from 'date-fns'
import type { TextKey } from '@/locales/keys.ts'

/** Both days are included. */
export interface DayRange {
  from: Date
  to: Date
}

export interface NamedRange {
  name: TextKey
  range: DayRange
}

/** The site's format for a day. */
export const dayText = (date: Date): string => format(date, 'yyyy-MM-dd')

/**
 * For a day without a time. The statement gets its days in UTC, and the site then takes the day in its own time zone. From
 * India to Japan, noon is on the same day there, but midnight is not.
 */
export const noonOf = (day: Date): Date => setHours(day, 12)

const namedRanges = (now: Date, sevenDaysFrom: Date, thirtyDaysFrom: Date): NamedRange[] => {
  const yesterday = subDays(now, 1)
  const firstDay = noonOf(startOfMonth(now))
  const lastDayBefore = subDays(firstDay, 1)
  return [
    { name: 'todayHint', range: { from: now, to: now } },
    { name: 'yesterdayHint', range: { from: yesterday, to: yesterday } },
    { name: 'lastSevenHint', range: { from: sevenDaysFrom, to: now } },
    { name: 'lastThirtyHint', range: { from: thirtyDaysFrom, to: now } },
    { name: 'thisMonthHint', range: { from: firstDay, to: now } },
    { name: 'lastMonthHint', range: { from: noonOf(startOfMonth(lastDayBefore)), to: lastDayBefore } }
  ]
}

/** For the statement and the commission claims. */
export const statementRanges = (now: Date): NamedRange[] => namedRanges(now, subDays(now, 6), subDays(now, 30))

/** In the downline, "last 7 days" starts one day earlier, and "last 30 days" a month and a day ago. */
export const downlineRanges = (now: Date): NamedRange[] =>
  namedRanges(now, subDays(now, 7), new Date(now.getFullYear(), now.getMonth() - 1, now.getDate() - 1))
