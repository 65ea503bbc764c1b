import type { WonPrize } from '../api.ts'

/** `id` may also be an id of the catalogue. Then the newest of these prizes is found. */
export const findPrize = (prizes: WonPrize[], id = ''): WonPrize | undefined =>
  prizes.find((prize) => prize.id === id) ??
  prizes
    .filter(({ prizeId }) => prizeId === id)
    .sort((one, other) => Number(other.date ?? 0) - Number(one.date ?? 0))[0]
