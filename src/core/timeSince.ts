/** In milliseconds. The clock of a phone can also be set back. */
export const timeSince = (time: number): number => Math.abs(Date.now() - time)
