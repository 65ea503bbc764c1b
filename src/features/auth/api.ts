import { queryOptions } from '@tanstack/react-query'
import { messageOf } from '@/core/envelope.ts'
import { flag, type JsonRecord, record, text } from '@/core/read.ts'
import type { GoogleAccount } from '@/services/googleSignIn.ts'
import { deviceToken } from '@/services/push.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn, updateProfile } from '@/services/session.ts'
import { fallbackMessage, type Reader, renewCookieSession, site, toFormData } from '@/services/site.ts'

/** What the site may ask for after the password. */
export type SecondStep = 'setup-pin' | 'validate-pin' | 'validate-2fa'

/** The site has accepted what the player gave. */
export interface SignInResult {
  /** One thing more that it wants. */
  next?: SecondStep
  data: JsonRecord
}

export const readSignInResult: Reader<SignInResult> = ({ action, data }) => ({
  next: (['setup-pin', 'validate-pin', 'validate-2fa'] as const).find((step) => step === action),
  data: record(data)
})

const knock = (path: string, fields: JsonRecord | FormData): Promise<SignInResult> =>
  site.send(path, fields, readSignInResult, { success: 'stated' })

export async function logIn(userName: string, password: string): Promise<SignInResult> {
  const device_token = (await deviceToken()) ?? ''
  // Keyboards like to put a blank after a word.
  const form = toFormData({ user_name: userName.trim(), password, remember_me: '1', device_token })
  return knock('login', form).catch(fallbackMessage('Unable to Login.Contact Administrator..'))
}

export const sendPin = (step: 'setup-pin' | 'validate-pin', pin: string): Promise<SignInResult> =>
  knock(step, toFormData(Object.fromEntries([...pin].map((digit, index) => [`pincode[${index}]`, digit]))))

export const submitCode = (pincode: string): Promise<SignInResult> => knock('validate-2fa', { pincode })

export async function logInWithGoogle(account: GoogleAccount): Promise<SignInResult> {
  await renewCookieSession()
  const idp = { uid: account.googleId, name: 'google' }
  return knock('authViaIdp', { idp, firebase: { uid: account.id, id_token: account.idToken } }).catch(
    fallbackMessage('Unable to Login.Contact Administrator..')
  )
}

export async function switchSecondPin(on: boolean): Promise<void> {
  await site.send('ajaxUpdate2ndPinFlag', { is_use_second_pin: on })
  updateProfile({ is_2nd_pin_on: on })
}

/** Whether the player gets the site's news by e-mail. */
export async function switchEmails(on: boolean): Promise<void> {
  await site.send('ajaxUpdateEmailSubscription', { is_email_subscription: on })
  updateProfile({ User: { is_email_subscription: on ? '1' : '0' } })
}

/** The player's authenticator app: whether its codes are asked for, and else how to set it up. */
export const twoFactor = queryOptions({
  queryKey: ['security'],
  enabled: isSignedIn,
  queryFn: () => site.get('security', readTwoFactor)
})

export type TwoFactor = NonNullable<ReturnType<typeof readTwoFactor>>

function readTwoFactor({ data }: JsonRecord) {
  const setup = record(record(data).fa2)
  const picture = text(setup.qrcode_img)
  const found = {
    enabled: flag(data) || flag(setup.enabled),
    secret: text(setup.secret),
    /** A picture in the text itself. */
    picture: picture.startsWith('data:image/') ? picture : ''
  }
  // Without its secret nobody can set up an app.
  return found.enabled || found.secret || found.picture ? found : undefined
}

export async function switchTwoFactor(on: boolean, pincode: string): Promise<string> {
  const message = await site.send(on ? 'enable2FA' : 'disable2FA', { pincode }, messageOf, { success: 'httpStatus' })
  void queryClient.resetQueries(twoFactor)
  return message
}
