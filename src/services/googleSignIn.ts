import { onPhone } from './platform.ts'
import { showAlert } from './popups.ts'
import { preference, savePreference } from './preferences.ts'

// Google sign-in. In a browser a stand-in goes through the same steps: choose an account, or cancel.

export interface GoogleAccount {
  /** The player at the identity service, with its proof. */
  id: string
  idToken: string
  /** The player at Google. */
  googleId: string
  /** Stands for the user name until the site has told it. */
  name: string
}

// The plug-in must not be what a promise gives: it takes any name for one of its own, and "then" would never end.
const plugin = () => import('@capacitor-firebase/authentication')

/** Lets the player choose an account, which stays in use until `leaveGoogle`. Undefined when the player does not want to. */
export async function chooseGoogleAccount(): Promise<GoogleAccount | undefined> {
  const account = await (onPhone ? askGoogle() : standIn())
  if (account) savePreference('prefsSocialLoginMethod', 'google')
  return account
}

async function askGoogle(): Promise<GoogleAccount | undefined> {
  const { FirebaseAuthentication: authentication } = await plugin()
  // Else Google takes the last account without asking.
  await authentication.signOut().catch(() => {})
  const result = await authentication.signInWithGoogle({ scopes: ['email'] }).catch((failure: Error) => {
    if (/cancel/i.test(failure.message)) return undefined
    throw failure
  })
  const user = result?.user
  if (!user) return undefined
  const { token } = await authentication.getIdToken()
  // The list begins with the identity service's own entry.
  const google = user.providerData.find(({ providerId }) => providerId === 'google.com')
  return { id: user.uid, idToken: token, googleId: google?.uid ?? '', name: user.displayName || user.email || 'Google' }
}

/** Google forgets a player whom it has vouched for. */
export async function leaveGoogle(): Promise<void> {
  if (!preference('prefsSocialLoginMethod')) return
  savePreference('prefsSocialLoginMethod', undefined)
  if (!onPhone) return
  const { FirebaseAuthentication } = await plugin()
  await FirebaseAuthentication.signOut().catch(() => console.warn('Google did not sign out'))
}

async function standIn(): Promise<GoogleAccount | undefined> {
  const chosen = await showAlert({
    tone: 'info',
    title: 'Choose an account',
    body: { site: 'google@mail.example' },
    confirm: 'Continue',
    cancel: 'Cancel'
  })
  return chosen ? { id: 'google', idToken: 'stand-in', googleId: 'google', name: 'google' } : undefined
}
