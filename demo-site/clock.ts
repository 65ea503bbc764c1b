// The site uses the time of Jakarta, whatever the time zone of the machine.

const timeZone = 'Asia/Jakarta'
const times = new Intl.DateTimeFormat('sv', { timeZone, dateStyle: 'short', timeStyle: 'medium' })
const days = new Intl.DateTimeFormat('en-GB', { timeZone, day: '2-digit', month: 'short', year: 'numeric' })

export const day = 86_400_000

/** For most responses: `2026-07-13 20:41:05`. */
export const timeText = (time: number): string => times.format(time)

/** `2026-07-13`. */
export const dayText = (time: number): string => timeText(time).slice(0, 10)

/** For labels: `13 Jul 2026`. */
export const dayLabel = (time: number): string => days.format(time)

/** The start of a day such as `2026-07-13`. */
export const startOfDay = (date: string): number => Date.parse(`${date}T00:00:00+07:00`)
