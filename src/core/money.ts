import { number } from './read.ts'

/** The mark before cents. Three digits after it would be thousands, unless those before it cannot be. */
const decimals = /[.,](\d{1,2}|\d{4,})$|(?<=^0|\d{4})[.,]\d+$/

/** A blank that groups digits, as in "1 250 000". */
const blanks = /(?<=[\d.,])\s+(?=[\d.,])/g

/** An amount of the site, whichever way it writes it: "1,250,000.50", "1.250.000,50", "1 250 000", "Rp 2.500". */
export function amount(value: unknown, absent = 0): number {
  if (typeof value !== 'string') return number(value, absent) + 0
  const [, before = '', digits] = /^(\D{0,5})(\d[\d.,]*?)\D{0,5}$/.exec(value.trim().replace(blanks, '')) ?? []
  if (!digits) return absent
  const whole = digits.replace(decimals, '')
  const size = Number(`${whole.replace(/[.,]/g, '')}.${digits.slice(whole.length + 1)}`)
  return before.includes('-') ? 0 - size : size
}

/** The same for amounts that can be missing: nothing said is not nothing paid. */
export function optionalAmount(value: unknown): number | undefined {
  const read = amount(value, Number.NaN)
  return Number.isNaN(read) ? undefined : read
}

/** Digits in groups of three. The phone's own formatter takes 30 ms to wake up. */
export const groupDigits = (digits: string): string => digits.replace(/\B(?=(\d{3})+(?!\d))(?<!\.\d*)/g, ',')

/** 1234.4 as "1,234", or as "1,234.40" where cents count. */
export const formatAmount = (value: number, cents = false): string =>
  groupDigits(value.toFixed(cents ? 2 : 0).replace(/^-(?=[0.]+$)/, ''))

/** Amounts where room is short: 2400 as "2K", -1500 as "-2K", 999 as it is. */
export const formatThousandsAsK = (value: number): string =>
  Math.abs(value) > 999 ? `${Math.sign(value) * Math.round(Math.abs(value) / 1000)}K` : String(value)

/** Both belong to the range. What is absent does not limit. */
export interface Limits {
  min?: number
  max?: number
}

export const isWithin = (value: number, { min = 0, max = Number.POSITIVE_INFINITY }: Limits): boolean =>
  value >= min && value <= max
