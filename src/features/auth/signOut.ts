import { leaveGoogle } from '@/services/googleSignIn.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { endSession, sessionId } from '@/services/session.ts'
import { type SiteError, site } from '@/services/site.ts'

/** Signs out of the site and of Google. False if the site does not confirm it. */
export async function leaveSite(): Promise<boolean> {
  void leaveGoogle()
  // Some sites respond with their home page instead of JSON. That counts as a success.
  return site.get('logout', () => true).catch((failure: SiteError) => failure.status === 200)
}

/** If the site does not confirm the sign-out, the player stays signed in. */
export async function signOut(): Promise<void> {
  const session = sessionId()
  const isSignedOut = await leaveSite()
  // A response that says that the session is over has ended it already.
  if (session !== sessionId()) return
  if (!isSignedOut) {
    void showAlert({ tone: 'warning', body: 'Unable to Logout...' })
    return
  }
  endSession()
  openPage('home')
}
