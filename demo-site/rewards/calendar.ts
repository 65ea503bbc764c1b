import { day } from '../clock.ts'
import { addControl } from '../controls.ts'
import { bilingual } from '../indonesian.ts'
import { perWorld, type World } from '../world.ts'

// The calendar of the rewards centre. `/demo` can move it forward, so that testers need not wait for the next day.

const clocks = perWorld(() => ({ ahead: 0 }))

export const now = (world: World): number => Date.now() + clocks(world).ahead * day

/** The number of the current day in Jakarta, counted from 1970. */
export const today = (world: World): number => Math.floor((now(world) + 7 * 3_600_000) / day)

/** The midnight in Jakarta at which a day begins. */
export const startOf = (dayNumber: number): number => dayNumber * day - 7 * 3_600_000

/** A date in English, with its Indonesian text registered. */
export function formatDate(time: number, parts: Intl.DateTimeFormatOptions): string {
  const [english = '', indonesian = ''] = ['en-GB', 'id'].map((language) =>
    new Intl.DateTimeFormat(language, { timeZone: 'Asia/Jakarta', ...parts }).format(time)
  )
  return bilingual(english, indonesian)
}

addControl({
  name: 'nextDay',
  title: 'Let a day pass in the rewards centre',
  change: (world, days) => {
    clocks(world).ahead += Number(days)
  }
})
