import { SecureStorage } from '@aparajita/capacitor-secure-storage'
import { onPhone } from './platform.ts'

// What outlives the app and is nobody else's business: encrypted with a key of the phone's key store.
// The browser form is for development. No secret reaches it, since a browser keeps the site's cookies itself.

const browserKey = (key: string) => `protected.${key}`

export async function readSecret(key: string): Promise<string | undefined> {
  if (!onPhone) return localStorage.getItem(browserKey(key)) ?? undefined
  const value = await SecureStorage.get(key).catch(() => null)
  return typeof value === 'string' ? value : undefined
}

/** Stores a secret; undefined removes it. A broken store never stops the app: the player then signs in anew. */
export async function saveSecret(key: string, value: string | undefined): Promise<void> {
  if (!onPhone) {
    if (value === undefined) localStorage.removeItem(browserKey(key))
    else localStorage.setItem(browserKey(key), value)
    return
  }
  const stored: Promise<unknown> = value === undefined ? SecureStorage.remove(key) : SecureStorage.set(key, value)
  await stored.catch(() => console.warn(`Could not store the ${key}`))
}
