import { isSessionLost } from '@/core/envelope.ts'
import { flag, type JsonRecord } from '@/core/read.ts'
import { fetchProfile } from '@/services/refreshProfile.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { sessionId, setPlayer } from '@/services/session.ts'
import { resetCsrfToken, SiteError } from '@/services/site.ts'

/**
 * Where every road into the site ends: the player is in, and the page that was wanted opens, after those that the site
 * demands. A profile that does not arrive keeps nobody out; the name then stands for it.
 */
export async function completeSignIn(accepted: JsonRecord, userName: string): Promise<void> {
  const session = sessionId()
  const [profile] = await Promise.all([
    fetchProfile().catch((failure: SiteError) => failure),
    reloadSite(),
    resetCsrfToken()
  ])
  // Somebody has come in by another road meanwhile.
  if (session !== sessionId()) return
  if (profile instanceof SiteError && isSessionLost(profile.status, profile.message)) throw profile
  const newPassword = flag(accepted.forceResetPassword)
  const player = setPlayer(profile, newPassword) ?? setPlayer({ data: { User: { user_name: userName } } }, newPassword)
  if (!player) throw profile instanceof SiteError ? profile : new SiteError('Something went wrong!')
}
