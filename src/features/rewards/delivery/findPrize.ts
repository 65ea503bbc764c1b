import type { WonPrize } from '../api.ts'

/** Of several from the catalogue the newest is meant, which the site names first. */
export const findPrize = (prizes: WonPrize[], id = ''): WonPrize | undefined =>
  prizes.find((prize) => prize.id === id) ?? prizes.find(({ prizeId }) => prizeId === id)
