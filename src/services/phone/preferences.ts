import { Preferences } from '@capacitor/preferences'
import { record } from '@/core/read.ts'
import { onPhone } from './platform.ts'

// Saved between runs, without encryption. On a phone, all values are read at the start and then kept in memory.

export type PreferenceKey =
  | 'Language'
  | 'LanguageCode'
  | 'prefsAppTheme'
  | 'prefsThemeNumber'
  | 'prefsUpdateSnackbarAckDate'
  | 'prefsSocialLoginMethod'
  | 'passwordChange'
  | 'remoteConfig'
  | 'site'
  | 'wasBlocked'
  | 'leftovers'

const values = new Map<string, string>()

export async function loadPreferences(): Promise<void> {
  if (!onPhone) return
  const read = async (key: string) => {
    const { value } = await Preferences.get({ key })
    if (value !== null) values.set(key, value)
  }
  // If nothing can be read, the app starts as on its first run.
  await Preferences.keys()
    .then(({ keys }) => Promise.allSettled(keys.map(read)))
    .catch(() => console.warn('Could not read the preferences'))
}

export const preference = (key: PreferenceKey): string | undefined =>
  (onPhone ? values.get(key) : localStorage.getItem(key)) ?? undefined

/** A stored object; undefined if it is absent or damaged. */
export function storedRecord(key: PreferenceKey): Record<string, unknown> | undefined {
  const read = record(preference(key))
  return Object.keys(read).length > 0 ? read : undefined
}

/** Stores a text, or an object as JSON; undefined removes it. Does not throw, even if the storage is full. */
export function savePreference(key: PreferenceKey, value: string | object | undefined): void {
  const stored = typeof value === 'object' ? JSON.stringify(value) : value
  if (onPhone) {
    if (stored === undefined) values.delete(key)
    else values.set(key, stored)
    const written = stored === undefined ? Preferences.remove({ key }) : Preferences.set({ key, value: stored })
    written.catch(() => console.warn(`Could not store ${key}`))
    return
  }
  try {
    if (stored === undefined) localStorage.removeItem(key)
    else localStorage.setItem(key, stored)
  } catch {
    console.warn(`Could not store ${key}`)
  }
}
