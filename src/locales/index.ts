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

export const hasTexts = (language: string): boolean => language in tables

/**
 * Marks the texts of a language that is written from right to left, so that one that begins with a Latin word runs that
 * way too. A value in a gap keeps its own direction.
 */
function markRightToLeft(texts: Table = {}): Table {
  const mark = (text: string) =>
    /\p{Script=Arabic}/u.test(text) ? `\u200f${text.replace(/\{\w+\}/g, '\u2068$&\u2069')}` : text
  return Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, mark(text)]))
}

/** English stands in for the texts that a language lacks, and for a language that does not load. */
export async function loadTexts(language: string, isRightToLeft = false): Promise<Table> {
  const load = (name: string) => tables[name]?.().catch(() => undefined)
  const own = load(language)
  // The Indonesian tables are complete.
  const english = language === 'id' && (await own) ? undefined : load('en')
  return { ...(await english), ...(isRightToLeft ? markRightToLeft(await own) : await own) }
}
