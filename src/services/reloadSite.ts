import type { JsonRecord } from '@/core/read.ts'
import { commonViewDataFromJson, withoutFields } from '@/core/siteRecord.ts'
import { configuration, setSite } from './configuration.ts'
import { onSessionChange, sessionNumber } from './session.ts'
import { site } from './site.ts'

/** What the site says about itself. A closed site answers without its settings. */
export const askSite = (): Promise<JsonRecord> =>
  site.get('getCommonViewData', (answer) => answer, undefined, { success: 'any' })

/**
 * Fetches the site record again, after something has changed that it depends on: parts of it are meant for the player, such
 * as the channel of the realtime notices. Without a response the old record stays, and the request is repeated later.
 */
export async function reloadSite(delay = 3000): Promise<void> {
  const session = sessionNumber()
  const found = await askSite().then(commonViewDataFromJson, () => undefined)
  if (session !== sessionNumber()) return
  if (found?.settings) setSite(found)
  clearTimeout(nextTry)
  if (!found) nextTry = setTimeout(() => void reloadSite(Math.min(delay * 2, 60_000)), delay)
}

let nextTry: ReturnType<typeof setTimeout> | undefined

/** Forgets what the site has asked of the player, here and now; the site's next answer may know better. */
export function dropDemands(...fields: string[]): void {
  setSite(withoutFields(configuration().site, fields))
  void reloadSite()
}

onSessionChange((signedIn) => {
  if (signedIn) return
  dropDemands('player_object_id', 'force_reset_pwd', 'force_reset_username', 'force_reset_email_phone')
})
