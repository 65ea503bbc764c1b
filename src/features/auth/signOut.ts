import { leaveGoogle } from '@/services/googleSignIn.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { endSession, sessionId } from '@/services/session.ts'
import { type SiteError, site } from '@/services/site.ts'

/** Tells the site, and Google. False when the site does not let go. */
export async function leaveSite(): Promise<boolean> {
  void leaveGoogle()
  // Some sites answer with their home page, which nobody can read as data.
  return site.get('logout', () => true).catch((failure: SiteError) => failure.status === 200)
}

/** Leaves the site. When that fails the player stays in, and is told. */
export async function signOut(): Promise<void> {
  const session = sessionId()
  const left = await leaveSite()
  // An answer that says the session is over has ended it already.
  if (session !== sessionId()) return
  if (!left) {
    void showAlert({ tone: 'warning', body: 'Unable to Logout...' })
    return
  }
  endSession()
  openPage('home')
}
