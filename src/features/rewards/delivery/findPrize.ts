import type { WonPrize } from '../api.ts'

/** `id` may also be an id of the catalogue. Then the newest of these prizes is found: the site lists it first. */
export const findPrize = (prizes: WonPrize[], id = ''): WonPrize | undefined =>
  prizes.find((prize) => prize.id === id) ?? prizes.find(({ prizeId }) => prizeId === id)
