import { registerPlugin } from '@capacitor/core'
import { useRoute } from './route.ts'

const plugin = registerPlugin<{ deleteAll: () => Promise<void> }>('PageStorage')

const delay = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** Deletes what external pages, such as chats, have saved on the phone. If one is open, waits until it has closed. */
export async function clearPageStorage(): Promise<void> {
  while (useRoute.getState().overlay === 'webPage') await delay(1000)
  // Android can only delete everything, so put back what the app itself has saved, such as the home page.
  const ownValues = Object.entries(localStorage)
  await plugin.deleteAll()
  // The deletion goes on after the call.
  for (let i = 0; localStorage.length > 0 && i < 50; i++) await delay(100)
  for (const [key, value] of ownValues) localStorage[key] ??= value
}
