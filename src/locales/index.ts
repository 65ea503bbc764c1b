import { brand } from '@/core/brand.ts'
import { isWrittenRightToLeft, languageTag } from '@/core/languages.ts'

// Indonesian and English have a folder each, one file in it for each folder of screens; every other language is one file.
// The keys are the site's, or the English sentence itself. A new text needs its Indonesian entry only.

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

/**
 * Marks the texts of a language that is written from right to left, so that one that begins with a Latin word runs that
 * way too. A value in a gap keeps its own direction.
 */
function fromTheRight(texts: Table = {}): Table {
  const mark = (text: string) =>
    /\p{Script=Arabic}/u.test(text) ? `\u200f${text.replace(/\{\w+\}/g, '\u2068$&\u2069')}` : text
  return Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, mark(text)]))
}

/** English stands in for the texts that a language lacks, and for a language that does not load. */
export async function loadTexts(code: string): Promise<Table> {
  const load = (name: string) => tables[name]?.().catch(() => undefined)
  const own = load(tableOf(code))
  // The Indonesian tables are whole.
  const english = code === 'id' && (await own) ? undefined : load('en')
  const texts = isWrittenRightToLeft(languageTag(code)) ? fromTheRight(await own) : await own
  return { ...(await english), ...texts, ...ownWording(code) }
}
