// The site writes down its times in UTC. Its days, and what it tells players, follow the clock of Jakarta.

const ahead = 7 * 3_600_000

/** "2026-01-31 07:05:22" */
export const utcText = (time: number): string => new Date(time).toISOString().slice(0, 19).replace('T', ' ')

export const jakartaText = (time: number): string => utcText(time + ahead)

export const jakartaDay = (time: number): string => jakartaText(time).slice(0, 10)

/** When a day begins in Jakarta. */
export const startOfDay = (day: string): number => Date.parse(`${day}T00:00:00+07:00`)
