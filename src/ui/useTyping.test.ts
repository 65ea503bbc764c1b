import { expect, test } from 'vitest'
import { regroupDigits } from '@/core/regroupDigits.ts'
import { editComposed } from './useTyping.ts'

// "|" is the cursor.
test.each([
  ['', '50000', '50,000|'],
  ['', '1.250.000', '1,250,000|'],
  ['', '12,5', '12.5|'],
  ['75', '75.000', '75,000|'],
  ['1,250', '1,2507', '12,507|'],
  ['1,250,000', '1,25,000', '125|,000'],
  ['12,500', '12,5', '125|'],
  ['1,250', '3', '3|'],
  ['50,000', '60,000', '6|0,000'],
  ['11', '111', '111|']
])('if a keyboard changes the amount "%s" into "%s", the field shows "%s"', (old, composed, shown) => {
  const { text, cursor } = editComposed(composed, old, regroupDigits)
  expect(`${text.slice(0, cursor)}|${text.slice(cursor)}`).toBe(shown)
})
