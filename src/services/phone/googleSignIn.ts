import { showAlert } from '../popups.ts'
import { onPhone } from './platform.ts'
import { preference, savePreference } from './preferences.ts'

// In a browser, a dialog of the app replaces that of Google.

export interface GoogleAccount {
  /** The id that Firebase gives the player. */
  id: string
  idToken: string
  /** The id at Google itself. */
  googleId: string
  /** Shown until the site has sent the user name. */
  name: string
}

// Never resolve a promise with the plug-in itself: Capacitor takes `then` for a method of it, and the promise never ends.
const plugin = () => import('@capacitor-firebase/authentication')

/** Undefined if the player cancels. The account stays signed in until `leaveGoogle`. */
export async function chooseGoogleAccount(): Promise<GoogleAccount | undefined> {
  const account = await (onPhone ? signInWithGoogle() : chooseDemoAccount())
  if (account) savePreference('prefsSocialLoginMethod', 'google')
  return account
}

async function signInWithGoogle(): Promise<GoogleAccount | undefined> {
  const { FirebaseAuthentication: authentication } = await plugin()
  // Otherwise Google uses the last account and shows no choice.
  await authentication.signOut().catch(() => {})
  const result = await authentication.signInWithGoogle({ scopes: ['email'] }).catch((failure: Error) => {
    if (/cancel/i.test(failure.message)) return undefined
    throw failure
  })
  const user = result?.user
  if (!user) return undefined
  const { token } = await authentication.getIdToken()
  // The first entry of the list can be that of Firebase.
  const google = user.providerData.find(({ providerId }) => providerId === 'google.com')
  return { id: user.uid, idToken: token, googleId: google?.uid ?? '', name: user.displayName || user.email || 'Google' }
}

/** Signs out of Google, if the player has signed in with it. */
export async function leaveGoogle(): Promise<void> {
  if (!preference('prefsSocialLoginMethod')) return
  savePreference('prefsSocialLoginMethod', undefined)
  if (!onPhone) return
  const { FirebaseAuthentication } = await plugin()
  await FirebaseAuthentication.signOut().catch(() => console.warn('Google did not sign out'))
}

async function chooseDemoAccount(): Promise<GoogleAccount | undefined> {
  const chosen = await showAlert({
    tone: 'info',
    title: 'Choose an account',
    body: { literal: 'google@mail.example' },
    confirm: 'Continue',
    cancel: 'Cancel'
  })
  return chosen ? { id: 'google', idToken: 'demo', googleId: 'google', name: 'google' } : undefined
}
