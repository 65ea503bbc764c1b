import { CapacitorCookies } from '@capacitor/core'
import { record, text } from '@/core/read.ts'
import { onPhone } from './platform.ts'
import { readSecret, saveSecret } from './protectedStorage.ts'

// The phone's cookie store sends and takes the site's cookies, but forgets its session cookie when the app ends.
// A copy in protected storage is put back at the next start. In a browser there is nothing to do.

const copyKey = 'cookies'
let copied = ''

/** With those that no script may read, which the session's own cookie is. */
async function cookiesOf(url: string): Promise<Record<string, string>> {
  const { InAppBrowser } = await import('@capgo/capacitor-inappbrowser')
  return InAppBrowser.getCookies({ url, includeHttpOnly: true })
}

export async function restoreCookies(siteUrl: string): Promise<void> {
  if (!onPhone) return
  try {
    const [copy = '', present] = await Promise.all([readSecret(copyKey), cookiesOf(siteUrl)])
    copied = copy
    // The phone writes the path at the end of the cookie, where its other properties can follow.
    const path = siteUrl.startsWith('https:') ? '/; Secure; HttpOnly' : '/; HttpOnly'
    const missing = Object.entries(record(copy)).filter(([key]) => !(key in present))
    await Promise.all(
      missing.map(([key, value]) => CapacitorCookies.setCookie({ url: siteUrl, key, value: text(value), path }))
    )
  } catch {
    // The player signs in anew; the start must not wait for that.
    console.warn('The cookies could not be put back')
  }
}

/** Called after each answer of the site: copies the cookies when one has changed. */
export async function backUpCookies(siteUrl: string): Promise<void> {
  if (!onPhone) return
  const present = JSON.stringify(await cookiesOf(siteUrl))
  if (present === copied) return
  copied = present
  await saveSecret(copyKey, present)
}

/** Games, chats and ways to pay keep theirs in the same store: they too must not know the next player as the last. */
export async function clearCookies(): Promise<void> {
  if (!onPhone) return
  copied = ''
  await Promise.all([CapacitorCookies.clearAllCookies(), saveSecret(copyKey, undefined)])
}
