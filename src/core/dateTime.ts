import type { TextKey } from '@/locales/keys.ts'

type Translate = (text: TextKey, values?: Record<string, string | number>) => string

const months = {
  short: 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec',
  long: 'January February March April May June July August September October November December'
} as const

interface DateTimeOptions {
  /** Leaves out the time of day. */
  dayOnly?: boolean
  seconds?: boolean
  /** Writes the month in full, and the year even if it is the current one. */
  long?: boolean
  now?: Date
}

const monthOf = (time: Date, t: Translate, length: keyof typeof months) =>
  t(months[length]).split(' ')[time.getMonth()] ?? ''

/**
 * "7 Mar, 09:41"; in another year "7 Mar 2025, 09:41". `Intl` does not know all of our languages, and its first use
 * takes 30 ms, which would delay the home screen. So the words come from our own texts.
 */
export function formatDateTime(
  time: Date,
  t: Translate,
  { dayOnly, seconds, long, now = new Date() }: DateTimeOptions = {}
): string {
  const twoDigits = (part: number) => String(part).padStart(2, '0')
  const year = time.getFullYear()
  const parts = { day: time.getDate(), month: monthOf(time, t, long ? 'long' : 'short') }
  const isThisYear = !long && year === now.getFullYear()
  const date = isThisYear ? t('{day} {month}', parts) : t('{day} {month} {year}', { ...parts, year })
  if (dayOnly) return date
  const clock = [time.getHours(), time.getMinutes(), ...(seconds ? [time.getSeconds()] : [])]
  return `${date}, ${clock.map(twoDigits).join(':')}`
}

/** "March 2025" */
export const formatMonth = (time: Date, t: Translate): string =>
  t('{month} {year}', { month: monthOf(time, t, 'long'), year: time.getFullYear() })

/** "Fri" */
export const formatWeekday = (time: Date, t: Translate): string =>
  t('Sun Mon Tue Wed Thu Fri Sat').split(' ')[time.getDay()] ?? ''
