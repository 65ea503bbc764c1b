import { commonViewDataFromJson, withoutPlayer } from '../core/siteRecord.ts'
import { configuration, setSite } from './configuration.ts'
import { onSessionChange, sessionNumber } from './session.ts'
import { site } from './site.ts'

/** Asks the site anew what it says about itself: part of that is meant for the player. Without an answer all stays. */
export async function reloadSite(): Promise<void> {
  const session = sessionNumber()
  const found = await site.get('getCommonViewData', commonViewDataFromJson).catch(() => undefined)
  if (found?.settings && session === sessionNumber()) setSite(found)
}

onSessionChange((signedIn) => {
  if (signedIn) return
  setSite(withoutPlayer(configuration().site))
  void reloadSite()
})
