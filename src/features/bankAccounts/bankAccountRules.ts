import type { AccountKind } from '@/core/accountKinds.ts'
import { siteRegex } from '@/core/fieldRules.ts'
import type { UiText } from '@/locales/keys.ts'

/** The number of digits in an account number, by the site's code for the bank. */
const lengths = new Map([
  ['BCA', 10],
  ['BNI', 10],
  ['DMN', 10],
  ['CIMBN', 12],
  ['MDR', 13],
  ['BRI', 15]
])

/** The smallest and the largest number of digits in an account number. */
export function numberLength(kind: AccountKind, bankCode = ''): [number, number] {
  const exact = kind === 'bank' ? lengths.get(bankCode) : undefined
  return exact ? [exact, exact] : [8, 12]
}

/** The site's pattern for the name on an account, and its error message. Both may be empty. */
export interface HolderRule {
  pattern: string
  message: string
}

/** Words of letters, with single spaces between them. */
const anyName = /^(?=.*[A-Za-z]{2})[A-Za-z]+(?: [A-Za-z]+)*$/

export function holderError(name: string, { pattern, message }: HolderRule): UiText | undefined {
  const holder = name.trim()
  if (holder === '') return 'enterFullName'
  if (holder.length < 2) return 'enterFullName1'
  if ((siteRegex(pattern) ?? anyName).test(holder)) return undefined
  return message ? { literal: message } : 'validFullName'
}

/** Banks write names without accents and special characters. */
export const plainLetters = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[^a-zA-Z ]/g, '')
    .replace(/ +/g, ' ')
    .slice(0, 255)
