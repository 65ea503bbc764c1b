import { CapacitorCookies } from '@capacitor/core'
import { record, text } from '@/core/read.ts'
import { deleteCookies } from '../phone/pageStorage.ts'
import { onPhone } from '../phone/platform.ts'
import { readSecret, saveSecret } from '../phone/protectedStorage.ts'

// Android deletes session cookies when the app ends. A copy in protected storage restores them at the next start. A browser
// needs none of this.

const copyKey = 'cookies'
let copied = ''

/** Includes `HttpOnly` cookies, such as the session cookie. */
async function cookiesOf(url: string): Promise<Record<string, string>> {
  const { InAppBrowser } = await import('@capgo/capacitor-inappbrowser')
  return InAppBrowser.getCookies({ url, includeHttpOnly: true })
}

export async function restoreCookies(siteUrl: string): Promise<void> {
  if (!onPhone) return
  try {
    const [copy = '', present] = await Promise.all([readSecret(copyKey), cookiesOf(siteUrl)])
    copied = copy
    // While such a cookie is there, the site signs the player in again by itself. A saved session cookie may have expired. It
    // would also come back without its domain, and so hide the new one of the site.
    if (Object.keys(present).some((name) => name.startsWith('remember_'))) return
    // Capacitor writes the path at the end of the cookie, so other attributes can follow it.
    const path = siteUrl.startsWith('https:') ? '/; Secure; HttpOnly' : '/; HttpOnly'
    const missing = Object.entries(record(copy)).filter(([key]) => !(key in present))
    await Promise.all(
      missing.map(([key, value]) => CapacitorCookies.setCookie({ url: siteUrl, key, value: text(value), path }))
    )
  } catch {
    // The app starts all the same. The site then asks the player to sign in again.
    console.warn('Could not restore the cookies')
  }
}

/** Called after each response of the site. Saves the cookies only if one has changed. */
export async function backUpCookies(siteUrl: string): Promise<void> {
  if (!onPhone) return
  const present = JSON.stringify(await cookiesOf(siteUrl))
  if (present === copied) return
  copied = present
  await saveSecret(copyKey, present)
}

/** The cookies of external pages stay until `cleanup.ts` deletes them: the player may still be paying there. */
export async function clearCookies(siteUrl: string): Promise<void> {
  if (!onPhone) return
  copied = ''
  await Promise.all([deleteCookies(siteUrl), saveSecret(copyKey, undefined)])
}
