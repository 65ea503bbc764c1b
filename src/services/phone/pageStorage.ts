import { registerPlugin } from '@capacitor/core'
import { configuration } from '../configuration.ts'

interface Plugin {
  /** Deletes the cookies of one site. */
  deleteCookies: (options: { url: string }) => Promise<void>
  /** Deletes everything but the cookies of the site at `url`. */
  deleteAll: (options: { url?: string }) => Promise<void>
}

const plugin = registerPlugin<Plugin>('PageStorage')

export const deleteCookies = (url: string): Promise<void> => plugin.deleteCookies({ url })

const delay = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/**
 * Deletes what external pages, such as chats and payments, have left on the phone, also their cookies and the documents that
 * they have opened. The site's own cookies belong to the next session already.
 */
export async function clearPageStorage(): Promise<void> {
  // Android can only delete everything, so put back what the app itself has saved, such as the home page.
  const ownValues = Object.entries(localStorage)
  await plugin.deleteAll({ url: configuration().remote?.baseUrl })
  // The deletion goes on after the call.
  for (let i = 0; localStorage.length > 0 && i < 50; i++) await delay(100)
  for (const [key, value] of ownValues) localStorage[key] ??= value
}
