import { number, text } from './read.ts'

/** "2024-05-01T10:20:30.000Z" as "2024-05-01 10:20:30"; a text of another form stays as it is. */
export function formatTimestampText(value: string): string {
  const [day, time] = value.split('T')
  return time === undefined ? value : `${day} ${time.split('.')[0]}`
}

const grouped = new Intl.NumberFormat('en', { maximumFractionDigits: 0 })
const groupedWithCents = new Intl.NumberFormat('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 })

/** 1234.4 as "1,234", or as "1,234.40" where cents count. */
export const formatAmountPlain = (amount: number, cents = false): string =>
  (cents ? groupedWithCents : grouped).format(amount)

export function formatAmountOrDash(value: unknown): string {
  const amount = number(value, Number.NaN)
  return text(value) === '' || Number.isNaN(amount) ? '-' : formatAmountPlain(amount)
}
