import { number, text } from './read.ts'

/** 1234.4 as "1,234", or as "1,234.40" where cents count. The phone's own formatter takes 30 ms to wake up. */
export const formatAmountPlain = (amount: number, cents = false): string =>
  amount.toFixed(cents ? 2 : 0).replace(/\B(?=(\d{3})+(?!\d))(?<!\.\d*)/g, ',')

export function formatAmountOrDash(value: unknown): string {
  const amount = number(value, Number.NaN)
  return text(value) === '' || Number.isNaN(amount) ? '-' : formatAmountPlain(amount)
}

/** The player's balance: whole units and two noughts, 1234.56 as "IDR 1,234.00". */
export const formatBalance = (amount: number, currency = ''): string =>
  `${currency} ${formatAmountPlain(Math.trunc(amount) + 0, true)}`.trim()

/** Amounts where room is short: 2400 as "2K", -1500 as "-2K", 999 as it is. */
export const formatThousandsAsK = (amount: number): string =>
  Math.abs(amount) > 999 ? `${Math.sign(amount) * Math.round(Math.abs(amount) / 1000)}K` : String(amount)
