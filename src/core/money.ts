import { number } from './read.ts'

/**
 * The decimals of an amount. Three digits after a separator are thousands, as in "2.500". They are decimals only after
 * a single 0 or after digits that are not grouped, as in "0.125" and "1234567.125".
 */
const decimals = /[.,](\d{1,2}|\d{4,})$|(?<=^0|\d{4})[.,]\d+$/

/** Between groups of digits, as in "1 250 000". */
const spaces = /(?<=[\d.,])\s+(?=[\d.,])/g

/** Reads an amount of the site in any format: "1,250,000.50", "1.250.000,50", "1 250 000", "Rp 2.500". Never -0. */
export function amount(value: unknown, fallback = 0): number {
  if (typeof value !== 'string') return number(value, fallback) + 0
  const [, before = '', digits] = /^(\D{0,5})(\d[\d.,]*?)\D{0,5}$/.exec(value.trim().replace(spaces, '')) ?? []
  if (!digits) return fallback
  const whole = digits.replace(decimals, '')
  const absolute = Number(`${whole.replace(/[.,]/g, '')}.${digits.slice(whole.length + 1)}`)
  return before.includes('-') ? 0 - absolute : absolute
}

/** Undefined if there is no amount, which is not the same as 0. */
export function optionalAmount(value: unknown): number | undefined {
  const read = amount(value, Number.NaN)
  return Number.isNaN(read) ? undefined : read
}

/** Adds thousands separators. The first use of `Intl.NumberFormat` would take 30 ms. */
export const groupDigits = (digits: string): string => digits.replace(/\B(?=(\d{3})+(?!\d))(?<!\.\d*)/g, ',')

/** 1234.4 as "1,234", or with cents as "1,234.40". */
export const formatAmount = (value: number, cents = false): string =>
  groupDigits(value.toFixed(cents ? 2 : 0).replace(/^-(?=[0.]+$)/, ''))

/** Short amounts: 2400 as "2K", -1500 as "-2K", 999 as it is. */
export const formatThousandsAsK = (value: number): string =>
  Math.abs(value) > 999 ? `${Math.sign(value) * Math.round(Math.abs(value) / 1000)}K` : String(value)

/** Both values are allowed themselves. A missing one does not limit anything. */
export interface Limits {
  min?: number
  max?: number
}

export const isWithin = (value: number, { min = 0, max = Number.POSITIVE_INFINITY }: Limits): boolean =>
  value >= min && value <= max
