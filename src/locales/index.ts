import type { supportedLanguageCodes } from '@/core/languages.ts'

// One folder a language, one file in it for each folder of screens: the app, its features, the building blocks. The keys
// are the site's, or the English sentence itself.

type Table = Record<string, string>

const tables: { [Code in (typeof supportedLanguageCodes)[number]]?: () => Promise<{ default: Table }> } = {
  en: () => import('./en.ts'),
  id: () => import('./id.ts')
}

/** The texts of a language; the English ones where it has none of its own. */
export async function loadTexts(code: string): Promise<Table> {
  const load = tables[code as keyof typeof tables] ?? tables.en
  try {
    return (await load?.())?.default ?? {}
  } catch {
    return {}
  }
}
