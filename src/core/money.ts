import { number } from './read.ts'

/** Between groups of digits, as in "1 250 000". */
const spaces = /(?<=[\d.,])\s+(?=[\d.,])/g

/** A single separator that groups thousands. In "0,125" and "1234,567" it cannot, and in a percentage it never does. */
const thousands = {
  amount: /^[1-9]\d{0,2},\d{3}$/,
  limit: /^[1-9]\d{0,2}[.,]\d{3}$/,
  percentage: /^$/
}

type Kind = keyof typeof thousands

/**
 * Writes an amount of the site without thousands separators and with a decimal point: "1.250.000,50" as "1250000.50".
 * Undefined if the text is no amount. A separator that repeats groups thousands, but the last part of "50.000.00" has the
 * decimals. Of two kinds, the last has them.
 */
export function plainAmount(text: string, kind: Kind = 'amount'): string | undefined {
  const compact = text.trim().replace(spaces, '').replace(/,-$/, ',00')
  const [, before = '', digits] = /^(?!-?\.)(\D{0,5})(\d[\d.,]*?)\D{0,5}$/.exec(compact) ?? []
  // JavaScript reads ".5" and "1.0E-5".
  if (!digits) return Number.isNaN(number(compact, Number.NaN)) ? undefined : compact
  const last = digits.search(/[.,]\d+$/)
  const isRepeated = digits.indexOf(digits.charAt(last)) !== last
  const hasDecimals = isRepeated ? !/\d{3}$/.test(digits) : !thousands[kind].test(digits)
  const plain = digits.replace(/[.,]/g, (_, place) => (hasDecimals && place === last ? '.' : ''))
  return before.includes('-') ? `-${plain}` : plain
}

/** Never -0. */
function read(value: unknown, kind: Kind): number | undefined {
  const found = number(typeof value === 'string' ? plainAmount(value, kind) : value, Number.NaN)
  return Number.isNaN(found) ? undefined : found + 0
}

/** Undefined if there is no amount, which is not the same as 0. */
export const optionalAmount = (value: unknown): number | undefined => read(value, 'amount')

/** Reads an amount in any format: "1,250,000.50", "1.250.000,50", "1 250 000", "Rp 12.5". "12.345" has decimals. */
export const amount = (value: unknown, fallback = 0): number => optionalAmount(value) ?? fallback

/** Limits, fees and counts can be texts such as "2.500", which is 2500. */
export const limit = (value: unknown): number | undefined => read(value, 'limit')

/** Reads "0,5" and "0.5%" as 0.5. */
export const percentage = (value: unknown): number => read(value, 'percentage') ?? 0

/** Reads how much of a target is reached. Sites round this percentage, but 100 would mean that nothing is missing. */
export const progress = (value: unknown, reached = 0, target = 0): number =>
  reached < target ? Math.min(percentage(value), 99.9) : percentage(value)

/** Adds thousands separators. The first use of `Intl.NumberFormat` would take 30 ms. */
export const groupDigits = (digits: string): string => digits.replace(/\B(?=(\d{3})+(?!\d))(?<!\.\d*)/g, ',')

/** 1234.4 as "1,234", or with cents as "1,234.40". */
export const formatAmount = (value: number, cents = false): string =>
  groupDigits(value.toFixed(cents ? 2 : 0).replace(/^-(?=[0.]+$)/, ''))

/** The price of a coin, with five significant digits: two decimals could be "0.00". */
export function formatRate(value: number): string {
  const decimals = Math.min(20, Math.max(2, 4 - Math.floor(Math.log10(value))))
  return groupDigits(value.toFixed(decimals).replace(/(\.\d\d\d*?)0+$/, '$1'))
}

/** Short amounts: 2400 as "2K", -1500 as "-2K", 999 as it is. */
export const formatThousandsAsK = (value: number): string =>
  Math.abs(value) > 999 ? `${Math.sign(value) * Math.round(Math.abs(value) / 1000)}K` : String(value)

/** Both values are allowed themselves. A missing one does not limit anything. */
export interface Limits {
  min?: number
  max?: number
}

/** Players enter whole amounts, so limits with decimals are rounded into what is allowed. */
export const wholeLimits = (min = 0, max?: number) => ({
  min: Math.ceil(min),
  max: max === undefined ? undefined : Math.floor(max)
})

export const isWithin = (value: number, { min = 0, max = Number.POSITIVE_INFINITY }: Limits): boolean =>
  value >= min && value <= max
