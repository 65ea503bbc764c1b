// Indonesian and English have a folder each, with one file per feature. Every other language has a single file. A key
// is one that the site uses, or the English sentence itself. A new text needs only its Indonesian entry.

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
 * Adds direction marks to the texts of a right-to-left language: without them, a text that begins with a Latin word
 * would run from left to right. Inserted values keep their own direction.
 */
function markRightToLeft(texts: Table = {}): Table {
  const mark = (text: string) =>
    /\p{Script=Arabic}/u.test(text) ? `\u200f${text.replace(/\{\w+\}/g, '\u2068$&\u2069')}` : text
  return Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, mark(text)]))
}

/** Missing texts, and languages that fail to load, are replaced with English. */
export async function loadTexts(language: string, isRightToLeft = false): Promise<Table> {
  const load = (name: string) => tables[name]?.().catch(() => undefined)
  const texts = load(language)
  // The Indonesian tables are complete.
  const english = language === 'id' && (await texts) ? undefined : load('en')
  return { ...(await english), ...(isRightToLeft ? markRightToLeft(await texts) : await texts) }
}
