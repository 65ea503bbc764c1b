import type { JsonRecord } from '@/core/read.ts'
import { showAlert } from './popups.ts'
import { sessionId, setPlayer } from './session.ts'
import { SiteError, site } from './site.ts'

/** What the site knows of the player. A message takes its place, also when it comes beside it. */
export const fetchProfile = (): Promise<JsonRecord> =>
  site.get('profile', (answer) => answer, undefined, { success: 'noMessage' })

/**
 * News of the player, if there are any, or what the site says instead, for example that the account is on hold. An answer
 * that comes after the session's end changes nothing.
 */
export async function refreshProfile(): Promise<void> {
  const session = sessionId()
  const answer = await fetchProfile().catch((failure: SiteError) => failure)
  if (session !== sessionId()) return
  if (!(answer instanceof SiteError)) setPlayer(answer)
  else if (typeof answer.text !== 'string') void showAlert({ tone: 'warning', body: answer.text })
}
