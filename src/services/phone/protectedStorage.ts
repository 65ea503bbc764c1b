import { SecureStorage } from '@aparajita/capacitor-secure-storage'
import { onPhone } from './platform.ts'

// Saved between runs, encrypted with a key of the phone's key store. In a browser, which is for development only, the
// values are not encrypted. The site's cookies are never among them there, because the browser saves those itself.

const browserKey = (key: string) => `protected.${key}`

export async function readSecret(key: string): Promise<string | undefined> {
  if (!onPhone) return localStorage.getItem(browserKey(key)) ?? undefined
  const value = await SecureStorage.get(key).catch(() => null)
  return typeof value === 'string' ? value : undefined
}

/** Stores a text; undefined removes it. If the phone cannot store it, the app goes on: the player has to sign in again. */
export async function saveSecret(key: string, value: string | undefined): Promise<void> {
  if (!onPhone) {
    if (value === undefined) localStorage.removeItem(browserKey(key))
    else localStorage.setItem(browserKey(key), value)
    return
  }
  const stored: Promise<unknown> = value === undefined ? SecureStorage.remove(key) : SecureStorage.set(key, value)
  await stored.catch(() => console.warn(`Could not store the ${key}`))
}
