import { record, text } from './read.ts'

export interface LanguageRecord {
  /** The code as the site names it, for example "cn". */
  code: string
  name: string
}

export const defaultLanguage: LanguageRecord = { code: 'id', name: 'Indonesian' }

/** For sites that do not list their languages. */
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

/** Sites and phones have several codes for a language. Returns the one that its texts have. */
export function normaliseLanguageCode(code: string): string {
  const lower = code.toLowerCase()
  return aliases[lower] ?? lower
}

/** Countries whose own language has another code. Some sites use the country's code for the language too. */
export const countryLanguages: Record<string, string> = { bd: 'bn', br: 'pt', hk: 'zh', in: 'hi', kh: 'km', np: 'ne' }

/** For languages whose code is that of a country, browsers need another one. */
export const languageTag = (code: string): string => ({ ph: 'fil', tl: 'fil', pk: 'ur' })[code] ?? code

/** The site calls Chinese "cn". */
export const apiLanguageCode = (language: LanguageRecord): string => {
  const code = normaliseLanguageCode(language.code || defaultLanguage.code)
  return code === 'zh' ? 'cn' : code
}

/** Urdu is the only right-to-left language that has texts. */
export const isWrittenRightToLeft = (tag: string): boolean => tag === 'ur'

export function readLanguage(value: unknown): LanguageRecord {
  const { code, name } = record(value)
  return text(code) === '' ? defaultLanguage : { code: text(code), name: text(name) }
}
