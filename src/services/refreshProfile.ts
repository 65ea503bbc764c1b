import type { JsonRecord } from '@/core/read.ts'
import { showAlert } from './popups.ts'
import { reloadSite } from './reloadSite.ts'
import { sessionId, setPlayer } from './session.ts'
import { site } from './site.ts'
import { SiteError } from './siteErrors.ts'

/** A response with a message is an error, even if it also has a profile. */
export const fetchProfile = (): Promise<JsonRecord> =>
  site.get('profile', (response) => response, undefined, { success: 'noMessage' })

/** Updates the player, or shows the message of the site, for example that the account is on hold. */
export async function refreshProfile(): Promise<void> {
  const session = sessionId()
  const profile = await fetchProfile().catch((failure: SiteError) => failure)
  if (session !== sessionId()) return
  if (!(profile instanceof SiteError)) setPlayer(profile)
  else if (profile.isFromSite) void showAlert({ tone: 'warning', body: profile.text })
  // The profile names somebody else, so the site record is that of the last player.
  if (session !== sessionId()) void reloadSite()
}
