import { brand } from '@/core/brand.ts'
import {
  countryLanguages,
  isWrittenRightToLeft,
  type LanguageRecord,
  languageTag,
  normaliseLanguageCode,
  readLanguage
} from '@/core/languages.ts'
import { entryOf } from '@/core/read.ts'
import { firstTexts } from '@/locales/first.ts'
import { hasTexts, loadTexts } from '@/locales/index.ts'
import type { UiText } from '@/locales/keys.ts'
import { configuration, useConfiguration } from './configuration.ts'
import { preference, savePreference, storedRecord } from './phone/preferences.ts'

export type Translate = (text: UiText, values?: Record<string, string | number>) => string

/** A message of the site without a translation is shown as it is. An empty one becomes "Something went wrong!". */
function lookUp(texts: Record<string, string>, text: UiText, values: Record<string, string | number> = {}): string {
  const original = typeof text === 'string' ? text : text.literal
  const key = original === '' || original === 'null' ? 'Something went wrong!' : original
  return (entryOf(texts, key) ?? key).replace(/\{(\w+)\}/g, (match, name: string) => String(values[name] ?? match))
}

export function useTranslate(): Translate {
  const texts = useConfiguration((state) => state.texts)
  return (text, values) => lookUp(texts, text, values)
}

export const translate: Translate = (text, values) => lookUp(configuration().texts, text, values)

export async function restoreLanguage(): Promise<void> {
  const language = readLanguage(storedRecord('Language'))
  if (normaliseLanguageCode(language.code) !== 'id') return showLanguage(language)
  const texts = { ...firstTexts }
  useConfiguration.setState({ language, texts })
  document.documentElement.lang = 'id'
  // The first screen needs only `firstTexts`. The others are added to the same object later, so that nothing renders again.
  loadRest = () => textsIn('id').then((all) => void Object.assign(texts, all))
}

let loadRest: (() => Promise<void>) | undefined
let rest: Promise<void> | undefined

/** Fetches the texts that the first screen does not need. Lazy components wait for them before they render. */
export function loadRemainingTexts(): Promise<void> | undefined {
  rest ??= loadRest?.()
  return rest
}

/** The codes "tl" and "ph" share the texts of `ph.json`. */
const languageOf = (code: string): string => (code === 'tl' ? 'ph' : (countryLanguages[code] ?? code))

/** The language of the page: English where the chosen one has no texts. */
const shownLanguage = (code: string): string => (hasTexts(languageOf(code)) ? languageTag(languageOf(code)) : 'en')

/** A brand may have its own text for one answer, in Indonesian and English. All other languages show the English one. */
async function textsIn(code: string): Promise<Record<string, string>> {
  const termsSectionAns8 = brand.termsAnswer[code === 'id' ? 'id' : 'en']
  const texts = await loadTexts(languageOf(code), isWrittenRightToLeft(languageTag(code)))
  return termsSectionAns8 ? { ...texts, termsSectionAns8 } : texts
}

export const hasChosenLanguage = (): boolean => preference('Language') !== undefined

export async function chooseLanguage(language: LanguageRecord): Promise<void> {
  savePreference('Language', language)
  savePreference('LanguageCode', normaliseLanguageCode(language.code))
  await showLanguage(language)
}

/** Requests use the new language at once. The page changes as soon as the texts are loaded. */
async function showLanguage(language: LanguageRecord): Promise<void> {
  const code = normaliseLanguageCode(language.code)
  const before = configuration()
  useConfiguration.setState({ language })
  // At a first start, the language of the site may be the one that the app already shows.
  if (Object.keys(before.texts).length > 0 && normaliseLanguageCode(before.language.code) === code) return
  const texts = await textsIn(code)
  if (configuration().language !== language) return
  useConfiguration.setState({ texts })
  const tag = shownLanguage(code)
  Object.assign(document.documentElement, { lang: tag, dir: isWrittenRightToLeft(tag) ? 'rtl' : 'ltr' })
}
