import type { StatusReply } from '@/core/envelope.ts'
import { flag } from '@/core/read.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { sessionNumber, setPlayer } from '@/services/session.ts'
import { renewToken, SiteError, site } from '@/services/site.ts'

/**
 * Where every road into the site ends: the player is in, and the page that was wanted opens, after those that the site
 * demands. A profile that does not arrive keeps nobody out; the name then stands for it.
 */
export async function completeSignIn(reply: StatusReply, userName: string): Promise<void> {
  const session = sessionNumber()
  const [profile] = await Promise.all([
    site.get('profile', (body) => body).catch(() => undefined),
    reloadSite(),
    renewToken()
  ])
  // Somebody has come in by another road meanwhile.
  if (session !== sessionNumber()) return
  const newPassword = flag(reply.data.forceResetPassword)
  const player = setPlayer(profile, newPassword) ?? setPlayer({ data: { User: { user_name: userName } } }, newPassword)
  if (!player) throw new SiteError('Something went wrong!')
}
