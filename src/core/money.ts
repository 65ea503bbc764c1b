import { number, text } from './read.ts'

const grouped = new Intl.NumberFormat('en', { maximumFractionDigits: 0 })
const groupedWithCents = new Intl.NumberFormat('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 })

/** 1234.4 as "1,234", or as "1,234.40" where cents count. */
export const formatAmountPlain = (amount: number, cents = false): string =>
  (cents ? groupedWithCents : grouped).format(amount)

export function formatAmountOrDash(value: unknown): string {
  const amount = number(value, Number.NaN)
  return text(value) === '' || Number.isNaN(amount) ? '-' : formatAmountPlain(amount)
}

/** The player's balance: whole units and two noughts, 1234.56 as "IDR 1,234.00". */
export const formatBalance = (amount: number, currency = ''): string =>
  `${currency} ${groupedWithCents.format(Math.trunc(amount) + 0)}`.trim()

/** Amounts where room is short: 2400 as "2K", -1500 as "-2K", 999 as it is. */
export const formatThousandsAsK = (amount: number): string =>
  Math.abs(amount) > 999 ? `${Math.sign(amount) * Math.round(Math.abs(amount) / 1000)}K` : String(amount)
