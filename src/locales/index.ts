import type { supportedLanguageCodes } from '@/core/languages.ts'

// One folder a language, one file in it for each folder of screens: the app, its features, the building blocks. The keys
// are the site's, or the English sentence itself.

type Table = Record<string, string>

const tables: { [Code in (typeof supportedLanguageCodes)[number]]?: () => Promise<{ default: Table }> } = {
  en: () => import('./en.ts'),
  id: () => import('./id.ts')
}

/** The language that is shown for a chosen one: English where there are no texts of its own. */
export const shownLanguage = (code: string): keyof typeof tables => (code in tables ? (code as 'en') : 'en')

export async function loadTexts(code: string): Promise<Table> {
  try {
    return (await tables[shownLanguage(code)]?.())?.default ?? {}
  } catch {
    return {}
  }
}
