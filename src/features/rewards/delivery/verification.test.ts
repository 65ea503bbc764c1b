import { expect, test } from 'vitest'
import type { Contact } from '@/features/auth/oneTimeCode.ts'
import { maskContact } from './verification.ts'

test.each<[Contact['channel'], string, string]>([
  ['mobile', '081234', '081234'],
  ['mobile', '08123456789', '081***789'],
  ['email', 'ab@mail.example', 'a***@mail.example'],
  ['email', 'budi@mail.example', 'bud***@mail.example'],
  ['email', 'budi@home@mail.example', '***'],
  ['email', '', '***']
])('the %s "%s" shows as "%s"', (channel, value, shown) => expect(maskContact({ channel, value })).toBe(shown))
