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
  ['an amount pasted with words', 'Transfer Rp 50.000,00|', 'Transfer Rp 50.000,00', '50,000|'],
  ['an amount pasted between digits', '17.5|00', '7.5', '1,7|00'],
  ['too many digits pasted', '999999999999999999|', '999999999999999999', '999,999,999,999,999|'],
  ['letters and digits pasted', '12a3|', '12a3', '123|'],
  ['a point typed', '50.|', '.', '50.|'],
  ['a comma typed', '1,250,|', ',', '1,250.|'],
  ['a second point typed', '50.0.|', '.', '50.0|'],
  ['a point typed first', '.|', '.', '0.|'],
  ['two digits after a point', '50.00|', '0', '50.00|'],
  ['three digits after a point', '50.000|', '0', '50,000|'],
  ['three digits after a point in a larger amount', '1,250.500|', '0', '1,250,500|'],
  ['three digits after a point, where they cannot be thousands', '0.500|', '0', '0|'],
  ['a point typed before three digits', '12.|345', '.', '12|,345'],
  ['a point typed before two digits', '12.|34', '.', '12.|34'],
  ['a digit before a point', '12,3455|.50', '5', '123,455|.50'],
  ['the point deleted', '50|00', undefined, '5,0|00'],
  ['an amount with a point pasted', '2.500|', '2.500', '2,500|'],
  ['an amount with decimals pasted', '50.00|', '50.00', '50|'],
  ['Bengali digits', '1,234৫|', '৫', '12,345|'],
  ['an Arabic amount pasted', '١٬٢٥٠٫٥٠|', '١٬٢٥٠٫٥٠', '1,250|']
])('%s', (_, edited, typed, shown) => {
  const { text, cursor } = regroupDigits(edited.replace('|', ''), edited.indexOf('|'), typed)
  expect(`${text.slice(0, cursor)}|${text.slice(cursor)}`).toBe(shown)
})
