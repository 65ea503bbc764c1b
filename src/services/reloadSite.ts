import type { JsonRecord } from '@/core/read.ts'
import { commonViewDataFromJson, withoutFields } from '@/core/siteRecord.ts'
import { configuration, setSite } from './configuration.ts'
import { onSessionChange, sessionNumber } from './session.ts'
import { site } from './site.ts'

/** What the site says about itself. A closed site answers without its settings. */
export const askSite = (): Promise<JsonRecord> =>
  site.get('getCommonViewData', (answer) => answer, undefined, { success: 'any' })

/** Asks the site anew what it says about itself: part of that is meant for the player. Without an answer all stays. */
export async function reloadSite(): Promise<void> {
  const session = sessionNumber()
  const found = await askSite().then(commonViewDataFromJson, () => undefined)
  if (found?.settings && session === sessionNumber()) setSite(found)
}

/** Forgets what the site has asked of the player, here and now; the site's next answer may know better. */
export function dropDemands(...fields: string[]): void {
  setSite(withoutFields(configuration().site, fields))
  void reloadSite()
}

onSessionChange((signedIn) => {
  if (signedIn) return
  dropDemands('player_object_id', 'force_reset_pwd', 'force_reset_username', 'force_reset_email_phone')
})
