import { groupDigits, limit } from './money.ts'

const digitsOf = (text: string) => text.replace(/\D/g, '')

/** JavaScript numbers are exact up to this many digits. */
const maxDigits = 15

/** A pasted "1.250.000,50" becomes 1250000, not 125 million. */
function pastedDigits(text: string): string {
  const units = Math.trunc(Math.abs(limit(text) ?? Number.NaN))
  return Number.isSafeInteger(units) ? String(units) : digitsOf(text)
}

/**
 * Corrects the thousands separators of an amount after an edit. `typed` is the text that the edit has inserted before
 * the cursor. The cursor stays behind the same digit.
 */
export function regroupDigits(text: string, cursor: number, typed = ''): { text: string; cursor: number } {
  const before = text.slice(0, cursor)
  const after = digitsOf(text.slice(cursor))
  const isPasted = typed.length > 1 && before.endsWith(typed)
  const digits = isPasted ? digitsOf(before.slice(0, -typed.length)) + pastedDigits(typed) : digitsOf(before)
  const grouped = groupDigits((digits.slice(0, maxDigits - after.length) + after).replace(/^0+(?=\d)/, ''))
  return { text: grouped, cursor: Math.max(0, grouped.length - after.length - Math.floor(after.length / 3)) }
}
