import { isSessionLost } from '@/core/envelope.ts'
import { flag, type JsonRecord } from '@/core/read.ts'
import { fetchProfile } from '@/services/profile.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { sessionId, setPlayer } from '@/services/session.ts'
import { SiteError } from '@/services/siteErrors.ts'

/**
 * Completes every kind of sign-in. If the profile cannot be loaded, the player is signed in with the user name alone.
 * `account` is the id of the Google account, if there is one.
 */
export async function completeSignIn(data: JsonRecord, userName: string, account = userName): Promise<void> {
  const session = sessionId()
  const [profile] = await Promise.all([fetchProfile().catch((failure: SiteError) => failure), reloadSite()])
  // Another sign-in was faster.
  if (session !== sessionId()) return
  if (profile instanceof SiteError && isSessionLost(profile.status, profile.message)) throw profile
  const signIn = { mustChangePassword: flag(data.forceResetPassword), account }
  const player = setPlayer(profile, signIn) ?? setPlayer({ data: { User: { user_name: userName } } }, signIn)
  if (!player) throw profile instanceof SiteError ? profile : new SiteError('Something went wrong!')
}
