import { day } from '../clock.ts'
import { addControl } from '../controls.ts'
import { say } from '../indonesian.ts'
import { perWorld, type World } from '../world.ts'

// The rewards go by days, and nobody who tries them should have to wait for the next one.

const clocks = perWorld(() => ({ ahead: 0 }))

export const now = (world: World): number => Date.now() + clocks(world).ahead * day

/** The number of the day that it is in Jakarta. */
export const today = (world: World): number => Math.floor((now(world) + 7 * 3_600_000) / day)

/** When a day begins there. */
export const startOf = (dayNumber: number): number => dayNumber * day - 7 * 3_600_000

/** A date in the player's language. */
export function inWords(time: number, parts: Intl.DateTimeFormatOptions): string {
  const [english = '', indonesian = ''] = ['en-GB', 'id'].map((language) =>
    new Intl.DateTimeFormat(language, { timeZone: 'Asia/Jakarta', ...parts }).format(time)
  )
  return say(english, indonesian)
}

addControl({
  name: 'nextDay',
  title: 'Let a day pass in the rewards centre',
  change: (world, days) => {
    clocks(world).ahead += Number(days)
  }
})
