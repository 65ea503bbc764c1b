import { flag, type JsonRecord } from '@/core/read.ts'
import { showAlert } from '@/services/notices.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { sessionNumber, setPlayer } from '@/services/session.ts'
import { renewToken, SiteError, site } from '@/services/site.ts'

/**
 * Where every road into the site ends: the player is in, and the page that was wanted opens, after those that the site
 * demands. A profile that does not arrive keeps nobody out; the name then stands for it.
 */
export async function completeSignIn(accepted: JsonRecord, userName: string): Promise<void> {
  const session = sessionNumber()
  const [profile] = await Promise.all([
    site.get('profile', (answer) => answer).catch((failure: SiteError) => failure),
    reloadSite(),
    renewToken()
  ])
  // Somebody has come in by another road meanwhile.
  if (session !== sessionNumber()) return
  const newPassword = flag(accepted.forceResetPassword)
  const player = setPlayer(profile, newPassword) ?? setPlayer({ data: { User: { user_name: userName } } }, newPassword)
  if (!player) throw profile instanceof SiteError ? profile : new SiteError('Something went wrong!')
  // What the site says instead of a profile, for example that the account is on hold.
  if (profile instanceof SiteError && profile.status === 200) void showAlert({ tone: 'warning', body: profile.text })
}
