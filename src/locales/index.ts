import { brand } from '@/core/brand.ts'
import { languageTag } from '@/core/languages.ts'

// Indonesian and English have a folder each, one file in it for each folder of screens; every other language is one file.
// The keys are the site's, or the English sentence itself.

type Table = Record<string, string>
type Load = () => Promise<Table>

const others = import.meta.glob<Table>('./*.json', { import: 'default' })

const tables: Record<string, Load> = {
  ...Object.fromEntries(Object.entries(others).map(([file, load]) => [file.slice(2, -5), load])),
  en: async () => (await import('./en.ts')).default,
  id: async () => (await import('./id.ts')).default
}

/** Two codes share a language. */
const tableOf = (code: string): string => (code === 'tl' ? 'ph' : code)

/** The language that is shown for a chosen one: English where there are no texts of its own. */
export const shownLanguage = (code: string): string => (tableOf(code) in tables ? languageTag(code) : 'en')

/** What a brand words itself: in Indonesian, and in English for everybody else. */
function ownWording(code: string): Table {
  const termsSectionAns8 = brand.termsAnswer[code === 'id' ? 'id' : 'en']
  return termsSectionAns8 ? { termsSectionAns8 } : {}
}

/** A language whose texts do not come is shown in English. */
export async function loadTexts(code: string): Promise<Table> {
  for (const load of [tables[tableOf(code)], tables.en]) {
    const texts = await load?.().catch(() => undefined)
    if (texts) return { ...texts, ...ownWording(code) }
  }
  return {}
}
