import { queryOptions } from '@tanstack/react-query'
import { isSessionLost, messageOf } from '@/core/envelope.ts'
import { flag, type JsonRecord, record, text } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import type { GoogleAccount } from '@/services/phone/googleSignIn.ts'
import { deviceToken } from '@/services/phone/push.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn, updateProfile } from '@/services/session.ts'
import { renewCookieSession, resetCsrfToken, sessionEnded } from '@/services/site/siteRequest.ts'
import { type Reader, site, toFormData } from '@/services/site.ts'
import { fallbackMessage, SiteError, UnclearOutcome } from '@/services/siteErrors.ts'

/** The steps that the site may require after the password. */
export type SecondStep = 'setup-pin' | 'validate-pin' | 'validate-2fa'

/** The response to an accepted step of the sign-in. */
export interface SignInResult {
  /** Absent if the sign-in is complete. */
  next?: SecondStep
  data: JsonRecord
}

const readSignInResult: Reader<SignInResult> = ({ action, data }) => ({
  next: (['setup-pin', 'validate-pin', 'validate-2fa'] as const).find((step) => step === action),
  data: record(data)
})

const tryAgain = 'The site did not respond properly. Please try again in a moment.'

/** Sends a step of a sign-in or a registration. After each accepted one, the site expects a new CSRF token. */
export async function sendStep(
  path: string,
  fields: JsonRecord | FormData,
  title: UiText,
  ifUnclear: UiText = tryAgain
): Promise<SignInResult> {
  const result = await site.send(path, fields, readSignInResult, { title, success: 'stated', ifUnclear })
  void resetCsrfToken()
  return result
}

export async function logIn(userName: string, password: string): Promise<SignInResult> {
  const device_token = (await deviceToken()) ?? ''
  // Keyboards add a space after a suggested word.
  const form = toFormData({ user_name: userName.trim(), password, remember_me: '1', device_token })
  return sendStep('login', form, 'login').catch(fallbackMessage('Unable to Login.Contact Administrator..'))
}

/** After a long wait, the site does not know the sign-in any more, and says only "Unauthenticated." */
function explainLostSignIn(failure: SiteError): never {
  const isBare = isSessionLost(failure.status, failure.message) && !failure.message.trim().includes(' ')
  throw isBare ? new SiteError(sessionEnded, failure) : failure
}

/** A player who is signed in can also choose a PIN. It may be valid already, but nothing shows that. */
export const sendPin = (step: 'setup-pin' | 'validate-pin', pin: string): Promise<SignInResult> =>
  sendStep(
    step,
    toFormData(Object.fromEntries([...pin].map((digit, index) => [`pincode[${index}]`, digit]))),
    'securePin',
    isSignedIn() ? 'The site did not confirm this. Please save it once more.' : undefined
  ).catch(explainLostSignIn)

export const submitCode = (pincode: string): Promise<SignInResult> =>
  sendStep('validate-2fa', { pincode }, 'two_factor').catch(explainLostSignIn)

export async function logInWithGoogle(account: GoogleAccount): Promise<SignInResult> {
  await renewCookieSession()
  const idp = { uid: account.googleId, name: 'google' }
  return sendStep('authViaIdp', { idp, firebase: { uid: account.id, id_token: account.idToken } }, 'login').catch(
    fallbackMessage('Unable to Login.Contact Administrator..')
  )
}

export async function switchSecondPin(on: boolean): Promise<void> {
  await site.send('ajaxUpdate2ndPinFlag', { is_use_second_pin: on }, undefined, { title: 'SecondPin' })
  updateProfile({ is_2nd_pin_on: on })
}

export async function switchEmailSubscription(on: boolean): Promise<void> {
  await site.send('ajaxUpdateEmailSubscription', { is_email_subscription: on }, undefined, {
    title: 'EmailSubscription'
  })
  updateProfile({ User: { is_email_subscription: on ? '1' : '0' } })
}

/** Whether the sign-in requires a code from an authenticator app, and the secret to set one up. */
export const twoFactor = queryOptions({
  queryKey: ['security'],
  // Each response can have another secret, and the player is just copying this one into another app.
  meta: { isOneTime: true },
  enabled: isSignedIn,
  queryFn: () => site.get('security', readTwoFactor)
})

export type TwoFactor = NonNullable<ReturnType<typeof readTwoFactor>>

function readTwoFactor({ data }: JsonRecord) {
  const setup = record(record(data).fa2)
  const picture = text(setup.qrcode_img)
  const state = {
    enabled: flag(data) || flag(setup.enabled),
    secret: text(setup.secret),
    /** The secret as a QR code, in a `data:` URL. */
    picture: picture.startsWith('data:image/') ? picture : ''
  }
  // Without a secret the player cannot set up an app, so the response is useless.
  return state.enabled || state.secret || state.picture ? state : undefined
}

export async function switchTwoFactor(on: boolean, pincode: string): Promise<string> {
  let isRefused = false
  try {
    return await site.send(on ? 'enable2FA' : 'disable2FA', { pincode }, messageOf, {
      title: 'two_factor',
      success: 'httpStatus'
    })
  } catch (failure) {
    isRefused = !(failure instanceof UnclearOutcome)
    throw failure
  } finally {
    if (!isRefused) void queryClient.resetQueries(twoFactor)
  }
}
