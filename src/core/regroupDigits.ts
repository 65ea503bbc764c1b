import { onlyDigits } from './fieldRules.ts'
import { latinDigits } from './latinDigits.ts'
import { groupDigits, limit } from './money.ts'

/** JavaScript numbers are exact up to this many digits. */
const maxDigits = 15

/** Arabic and Chinese keyboards have separators of their own. */
const toLatin = (text: string): string =>
  latinDigits(text)
    .replace(/[،٬，]/g, ',')
    .replace(/[٫．。]/g, '.')

/** The digits and the point, without the commas that the field has added. */
const withoutCommas = (text: string): string => toLatin(text).replace(/[^\d.]/g, '')

/** The amount in a pasted text, which may have words around it: "Transfer Rp 50.000,00". */
const amountIn = (text: string): number => limit(text) ?? limit(text.replace(/^\D+|\D+$/g, '')) ?? Number.NaN

/** What an edit adds to the amount. A pasted "1.250.000,50" becomes 1250000, not 125 million. */
function meaningOf(typed: string, hasPoint: boolean): string {
  if (/^[.,]$/.test(typed)) return hasPoint ? '' : '.'
  const pasted = typed.length > 1 ? Math.trunc(Math.abs(amountIn(typed))) : Number.NaN
  return Number.isSafeInteger(pasted) ? String(pasted) : onlyDigits(typed)
}

/**
 * Corrects the thousands separators of an amount after an edit. `typed` is the text that the edit has inserted before
 * the cursor. The cursor stays behind the same digit.
 *
 * A typed separator stays as a point until three digits follow: "50.000" is 50 thousand, but "50.00" is 50.
 */
export function regroupDigits(text: string, cursor: number, typed = ''): { text: string; cursor: number } {
  const before = text.slice(0, cursor)
  const kept = withoutCommas(before.endsWith(typed) ? before.slice(0, before.length - typed.length) : before)
  const after = withoutCommas(text.slice(cursor))
  const head = kept + meaningOf(toLatin(typed), (kept + after).includes('.'))
  const edited = head.slice(0, maxDigits - onlyDigits(after).length) + after
  const [units = '', decimals = ''] = edited.split('.')

  const isPending = edited.includes('.') && decimals.length < 3
  const thousands = isPending || !/[1-9]/.test(units) ? '' : decimals
  const digits = (units + thousands).replace(/^0+(?=\d)/, '')
  const regrouped = isPending ? `${groupDigits(digits || '0')}.${decimals}` : groupDigits(digits)
  // The same digits follow the cursor as before.
  const following = (isPending ? after : onlyDigits(after)).length
  return { text: regrouped, cursor: Math.max(0, regrouped.search(new RegExp(`(,?[^,]){${following}}$`))) }
}

/** The amount in the field. Fewer than three digits after a point do not count. */
export const wholeAmount = (text: string): string => onlyDigits(text.replace(/\..*/, ''))
