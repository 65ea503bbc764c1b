import { isSessionLost } from '@/core/envelope.ts'
import { flag, type JsonRecord } from '@/core/read.ts'
import { fetchProfile } from '@/services/profile.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { sessionId, setPlayer } from '@/services/session.ts'
import { SiteError } from '@/services/siteErrors.ts'

/**
 * Completes every kind of sign-in. If the profile cannot be loaded, the player is signed in with the user name alone.
 */
export async function completeSignIn(data: JsonRecord, userName: string): Promise<void> {
  const session = sessionId()
  const [profile] = await Promise.all([fetchProfile().catch((failure: SiteError) => failure), reloadSite()])
  // Another sign-in was faster.
  if (session !== sessionId()) return
  if (profile instanceof SiteError && isSessionLost(profile.status, profile.message)) throw profile
  const mustChangePassword = flag(data.forceResetPassword)
  const player =
    setPlayer(profile, mustChangePassword) ?? setPlayer({ data: { User: { user_name: userName } } }, mustChangePassword)
  if (!player) throw profile instanceof SiteError ? profile : new SiteError('Something went wrong!')
}
