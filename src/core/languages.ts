import { record, text } from './read.ts'

export interface LanguageRecord {
  /** The code as the site names it, for example "cn". */
  code: string
  name: string
}

export const defaultLanguage: LanguageRecord = { code: 'id', name: 'Indonesian' }

/** What a site offers that names no languages of its own. */
export const defaultLanguages: LanguageRecord[] = [
  defaultLanguage,
  { code: 'en', name: 'English' },
  { code: 'cn', name: 'Mandarin' }
]

const aliases: Record<string, string> = {
  in: 'id',
  iw: 'he',
  ji: 'yi',
  jw: 'jv',
  mo: 'ro',
  my: 'ms',
  cn: 'zh',
  'zh-hk': 'zh',
  vu: 'vi',
  vn: 'vi'
}

/** Folds the names that sites and phones give a language onto the code of its texts. */
export function normaliseLanguageCode(code: string): string {
  const lower = code.toLowerCase()
  return aliases[lower] ?? lower
}

/** What browsers call a language whose code is that of a country. */
export const languageTag = (code: string): string => ({ ph: 'fil', tl: 'fil', pk: 'ur' })[code] ?? code

/** The site calls Chinese "cn". */
export const apiLanguageCode = (language: LanguageRecord): string => {
  const code = normaliseLanguageCode(language.code || defaultLanguage.code)
  return code === 'zh' ? 'cn' : code
}

/** The only such language with texts of its own is Urdu. */
export const isWrittenRightToLeft = (tag: string): boolean => tag === 'ur'

export function readLanguage(value: unknown): LanguageRecord {
  const { code, name } = record(value)
  return text(code) === '' ? defaultLanguage : { code: text(code), name: text(name) }
}
