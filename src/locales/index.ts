import indonesian from './id.ts'

// One folder a language, one file in it for each feature. The keys are the site's, or the English sentence itself.

type Table = Record<string, string>

/** Most players read Indonesian: its texts come with the app, the others when they are wanted. */
const tables: Record<string, () => Promise<{ default: Table }>> = {
  en: () => import('./en.ts'),
  id: async () => ({ default: indonesian })
}

/** The texts of a language; the English ones where it has none of its own. */
export async function loadTexts(code: string): Promise<Table> {
  const load = tables[code] ?? tables.en
  try {
    return (await load?.())?.default ?? {}
  } catch {
    return {}
  }
}
