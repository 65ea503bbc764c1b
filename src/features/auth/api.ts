import { queryOptions } from '@tanstack/react-query'
import { readOutcome, readStatus, type StatusReply } from '@/core/envelope.ts'
import { flag, record, text } from '@/core/read.ts'
import type { GoogleAccount } from '@/services/googleSignIn.ts'
import { isSignedIn } from '@/services/session.ts'
import { beginVisit, formOf, SiteError, site } from '@/services/site.ts'

const noLogin = 'Unable to Login.Contact Administrator..'

export const logIn = (userName: string, password: string): Promise<StatusReply> =>
  site
    .post(
      'login',
      // Keyboards like to put a blank after a word.
      formOf({ user_name: userName.trim(), password, remember_me: '1', device_token: '' }),
      (body, status) => {
        const reply = readStatus(body)
        return { ...reply, message: reply.message || (status === 200 ? '' : noLogin) }
      }
    )
    .catch((failure: SiteError) => {
      throw failure.status === 0 ? failure : new SiteError(noLogin, failure.status)
    })

/** What the site may ask for after the password. */
export type SecondStep = 'setup-pin' | 'validate-pin' | 'validate-2fa'

export const secondStepOf = ({ action }: StatusReply): SecondStep | undefined =>
  action === 'setup-pin' || action === 'validate-pin' || action === 'validate-2fa' ? action : undefined

export const sendPin = (step: 'setup-pin' | 'validate-pin', pin: string): Promise<StatusReply> =>
  site.post(step, formOf(Object.fromEntries([...pin].map((digit, place) => [`pincode[${place}]`, digit]))), readStatus)

export const sendCode = (pincode: string): Promise<StatusReply> => site.post('validate-2fa', { pincode }, readStatus)

export async function logInWithGoogle(account: GoogleAccount): Promise<StatusReply> {
  await beginVisit()
  const idp = { uid: account.googleId, name: 'google' }
  return site.post('authViaIdp', { idp, firebase: { uid: account.id, id_token: account.idToken } }, readStatus)
}

export const switchSecondPin = (on: boolean): Promise<StatusReply> =>
  site.post('ajaxUpdate2ndPinFlag', { is_use_second_pin: on }, readStatus)

/** The player's authenticator app: whether its codes are asked for, and else how to set it up. */
export interface TwoFactor {
  enabled: boolean
  secret: string
  /** A picture in the text itself. */
  picture: string
}

export const twoFactor = queryOptions({
  queryKey: ['security'],
  enabled: isSignedIn,
  queryFn: () => site.get('security', readTwoFactor)
})

function readTwoFactor(body: unknown): TwoFactor {
  const { data } = record(body)
  const setup = record(record(data).fa2)
  const picture = text(setup.qrcode_img)
  return {
    enabled: flag(data === true || setup.enabled),
    secret: text(setup.secret),
    picture: picture.startsWith('data:image/') ? picture : ''
  }
}

export const switchTwoFactor = (on: boolean, pincode: string): Promise<StatusReply> =>
  site.post(on ? 'enable2FA' : 'disable2FA', { pincode }, readOutcome)
