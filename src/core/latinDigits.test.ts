import { expect, test } from 'vitest'
import { latinDigits } from './latinDigits.ts'

test.each([
  '০১২৩৪৫৬৭৮৯',
  '०१२३४५६७८९',
  '٠١٢٣٤٥٦٧٨٩',
  '۰۱۲۳۴۵۶۷۸۹',
  '๐๑๒๓๔๕๖๗๘๙',
  '០១២៣៤៥៦៧៨៩',
  '０１２３４５６７８９',
  '𝟬𝟭𝟮𝟯𝟰𝟱𝟲𝟳𝟴𝟵'
])('"%s" is typed as 0 to 9', (digits) => {
  expect(latinDigits(`a ${digits}.5`)).toBe('a 0123456789.5')
})
