import { openPage } from '@/services/navigation.ts'
import { leaveGoogle } from '@/services/phone/googleSignIn.ts'
import { showAlert } from '@/services/popups.ts'
import { endSession, sessionId, whileSigningOut } from '@/services/session.ts'
import { site } from '@/services/site.ts'
import { SessionLost, type SiteError } from '@/services/siteErrors.ts'

/** Signs out of the site and of Google. False if the site does not confirm it within 30 s. */
export function leaveSite(): Promise<boolean> {
  void leaveGoogle()
  const timeLimit = AbortSignal.timeout(30_000)
  const timeout = new Promise<boolean>((resolve) => timeLimit.addEventListener('abort', () => resolve(false)))
  // If the first response was lost, the session may be over all the same. The site then confirms the second request.
  const retry = () => !timeLimit.aborted && requestLogout()
  return Promise.race([requestLogout().then((isConfirmed) => isConfirmed || retry()), timeout])
}

/** Some sites respond with their home page or with nothing. With 401, there is no session to end. */
const requestLogout = (): Promise<boolean> =>
  site
    .get('logout', () => true)
    .catch((failure: SiteError) => failure instanceof SessionLost || [200, 204, 401].includes(failure.status))

/** If the site does not confirm the sign-out, the player stays signed in. */
export async function signOut(): Promise<void> {
  const session = sessionId()
  const isSignedOut = await whileSigningOut(leaveSite())
  // A response that says that the session is over has ended it already.
  if (session === sessionId()) {
    if (!isSignedOut) return void showAlert({ tone: 'warning', body: 'Unable to Logout...' })
    endSession()
  }
  openPage('home')
}
