import { format, startOfMonth, subDays } from 'date-fns'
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

const namedRanges = (now: Date, sevenDaysFrom: Date, thirtyDaysFrom: Date): NamedRange[] => {
  const yesterday = subDays(now, 1)
  const lastDayBefore = subDays(startOfMonth(now), 1)
  return [
    { name: 'todayHint', range: { from: now, to: now } },
    { name: 'yesterdayHint', range: { from: yesterday, to: yesterday } },
    { name: 'lastSevenHint', range: { from: sevenDaysFrom, to: now } },
    { name: 'lastThirtyHint', range: { from: thirtyDaysFrom, to: now } },
    { name: 'thisMonthHint', range: { from: startOfMonth(now), to: now } },
    { name: 'lastMonthHint', range: { from: startOfMonth(lastDayBefore), to: lastDayBefore } }
  ]
}

/** For the statement and the commission claims. */
export const statementRanges = (now: Date): NamedRange[] => namedRanges(now, subDays(now, 6), subDays(now, 30))

/** In the downline, "last 7 days" starts one day earlier, and "last 30 days" a month and a day ago. */
export const downlineRanges = (now: Date): NamedRange[] =>
  namedRanges(now, subDays(now, 7), new Date(now.getFullYear(), now.getMonth() - 1, now.getDate() - 1))
