import { openPage } from '../../services/navigation.ts'
import { showAlert } from '../../services/notices.ts'
import { endSession, sessionNumber } from '../../services/session.ts'
import { type SiteError, site } from '../../services/site.ts'

/** Leaves the site. When the site does not let go the player stays in, and is told. */
export async function signOut(): Promise<void> {
  const session = sessionNumber()
  const failure = await site.get('logout', () => undefined).catch((failure: SiteError) => failure)
  // An answer that says the session is over has ended it already.
  if (session !== sessionNumber()) return
  // Some sites answer with their home page.
  if (failure && failure.status !== 200) {
    await showAlert({ tone: 'warning', title: 'Warning', body: 'Unable to Logout...' })
    return
  }
  openPage('Home')
  endSession()
}
