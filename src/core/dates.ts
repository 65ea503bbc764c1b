import { format, startOfMonth, subDays } from 'date-fns'
import type { TextKey } from '@/locales/keys.ts'

/** A first and a last day. */
export interface DayRange {
  from: Date
  to: Date
}

export interface NamedRange {
  name: TextKey
  range: DayRange
}

/** A day as the site takes it. */
export const dayText = (date: Date): string => format(date, 'yyyy-MM-dd')

const rangesOf = (now: Date, sevenDaysFrom: Date, thirtyDaysFrom: Date): NamedRange[] => {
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

/** The ready ranges of the statement and of the commission's claims. */
export const statementRanges = (now: Date): NamedRange[] => rangesOf(now, subDays(now, 6), subDays(now, 30))

/** Those of the downline, which reach a day further back. */
export const downlineRanges = (now: Date): NamedRange[] =>
  rangesOf(now, subDays(now, 7), new Date(now.getFullYear(), now.getMonth() - 1, now.getDate() - 1))
