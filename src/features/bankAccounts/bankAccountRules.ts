import { siteRegex } from '@/core/fieldRules.ts'
import type { UiText } from '@/locales/keys.ts'

/** The site's numbers for the two kinds of account. */
export type Method = '5' | '7'

/** How many digits the numbers of these banks have, by the site's code for the bank. */
const lengths = new Map([
  ['BCA', 10],
  ['BNI', 10],
  ['DMN', 10],
  ['CIMBN', 12],
  ['MDR', 13],
  ['BRI', 15]
])

/** How many digits an account's number may have: from, to. */
export function numberLength(method: string, bankCode = ''): [number, number] {
  const exact = method === '5' ? lengths.get(bankCode) : undefined
  return exact ? [exact, exact] : [8, 12]
}

/** What a site wants of the name on an account, and how it says so. Both may be empty. */
export interface HolderRule {
  pattern: string
  message: string
}

/** Words of letters, with one blank between them. */
const anyName = /^(?=.*[A-Za-z]{2})[A-Za-z]+(?: [A-Za-z]+)*$/

export function holderError(name: string, { pattern, message }: HolderRule): UiText | undefined {
  const holder = name.trim()
  if (holder === '') return 'enterFullName'
  if (holder.length < 2) return 'enterFullName1'
  if ((siteRegex(pattern) ?? anyName).test(holder)) return undefined
  return message ? { site: message } : 'validFullName'
}

/** Names on accounts have plain letters only: what is beyond them is left out, and marks on letters are taken off. */
export const plainLetters = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[^a-zA-Z ]/g, '')
    .replace(/ +/g, ' ')
    .slice(0, 255)
