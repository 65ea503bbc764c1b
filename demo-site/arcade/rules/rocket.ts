/** How high the rocket has climbed after so many milliseconds. */
export const heightAfter = (milliseconds: number): number => Math.floor(1.00012 ** milliseconds * 100) / 100

export const timeTo = (height: number): number => Math.log(height) / Math.log(1.00012)

/** Where the rocket bursts: half of all flights end below 1.92, and leaving at any height is equally wise. */
export const burstHeight = (chance: () => number): number =>
  Math.max(1, Math.min(200, Math.floor((0.96 / (1 - chance())) * 100) / 100))
