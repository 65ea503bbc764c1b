import { expect, test } from 'vitest'
import { regroupDigits } from './regroupDigits.ts'

// "|" is the cursor.
test.each([
  ['a digit at the end', '1,0000|', '0', '10,000|'],
  ['a digit in the middle', '19|,234', '9', '19|,234'],
  ['a digit that moves the separators', '12|34,567', '2', '1,2|34,567'],
  ['a digit deleted', '1,23|', undefined, '123|'],
  ['a separator deleted', '1|234', undefined, '1|,234'],
  ['everything deleted', '|', undefined, '|'],
  ['the first digit deleted', '|,234', undefined, '|234'],
  ['a zero before the amount', '05|', '5', '5|'],
  ['a letter', '1x|', 'x', '1|'],
  ['an amount pasted', 'Rp 1.250.000,50|', 'Rp 1.250.000,50', '1,250,000|'],
  ['an amount pasted between digits', '17.5|00', '7.5', '1,7|00'],
  ['too many digits pasted', '999999999999999999|', '999999999999999999', '999,999,999,999,999|'],
  ['letters and digits pasted', '12a3|', '12a3', '123|']
])('%s', (_, edited, typed, shown) => {
  const { text, cursor } = regroupDigits(edited.replace('|', ''), edited.indexOf('|'), typed)
  expect(`${text.slice(0, cursor)}|${text.slice(cursor)}`).toBe(shown)
})
