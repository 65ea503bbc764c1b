import { messageOf, replyText } from '@/core/envelope.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import { readSiteRecord } from '@/core/siteRecord.ts'
import type { UiText } from '@/locales/keys.ts'
import { translate } from '@/services/language.ts'
import { queryClient } from '@/services/queryClient.ts'
import { clearRequirements, fetchSite } from '@/services/reloadSite.ts'
import { endSession, sessionId, setMustChangePassword, updateProfile } from '@/services/session.ts'
import { site, toFormData } from '@/services/site.ts'
import { fallbackMessage, SessionLost, type SiteError, UnclearOutcome } from '@/services/siteErrors.ts'

// Changes the password, the user name and the contact details.

const explicitSuccess = { success: 'stated' } as const

/** For requests of a code or a link. */
const resetRequest = {
  ...explicitSuccess,
  title: 'Reset password',
  ifUnclear: 'The site did not confirm this. If no message arrives within some minutes, please request it again.'
} as const

/** `PageHost` loads what the site requires until nothing is left. */
const ifStillAsked = 'The site did not confirm this. If you are still asked for it in some minutes, please try again.'

export interface Phone {
  mobile: string
  /** Without the "+". */
  diallingCode: string
}

/** The text message shows the prefix too, so that the player knows which code to enter. */
const readPrefix = ({ data }: JsonRecord): string => text(record(data).otp_prefix)

/** `prefix` is set if a code was sent, and not a link. */
export const requestPasswordReset = ({
  channel,
  email,
  mobile,
  diallingCode,
  captcha
}: Phone & { channel: 'email' | 'mobile'; email: string; captcha: string }): Promise<{
  message: string
  prefix?: string
}> =>
  site.send(
    'apply-resetpwd',
    {
      email,
      forgotPwCaptchaimg: captcha,
      comm_type: channel,
      mobile,
      contact_country: diallingCode
    },
    (response) => ({
      message: messageOf(response),
      ...(channel === 'mobile' && response.action === 'fpw-verify-otp' && { prefix: readPrefix(response) })
    }),
    resetRequest
  )

export const resendResetCode = ({ mobile, diallingCode }: Phone): Promise<string> =>
  site.send(
    'reset-password/resend-sms-otp',
    { mobile, contact_country: diallingCode, purpose: 'forgot_password' },
    readPrefix,
    resetRequest
  )

/** Exchanges a valid code for the token that `resetWithToken` needs. */
export function checkResetCode({ mobile, diallingCode }: Phone, otp: string, prefix: string): Promise<string> {
  const fields = { otp, otp_prefix: prefix, mobile, contact_country: diallingCode }
  return site.send('fpw-verify-otp', fields, ({ resetToken }) => text(resetToken) || undefined, {
    ...explicitSuccess,
    title: 'Reset password',
    ifUnclear: 'The site did not respond properly. Please try again in a moment.'
  })
}

/** The token is valid once, so a request without a response must not be repeated. */
export const resetWithToken = (token: string, mobile: string, password: string, repeated: string): Promise<string> =>
  site.send(
    'reset-password',
    { comm_type: 'mobile', mobile, password, password_confirm: repeated, reset_token: token },
    messageOf,
    {
      ...explicitSuccess,
      title: 'Reset password',
      // The player does not know the old password.
      ifUnclear:
        'The site did not confirm this. Please log in with your new password. If that does not work, reset it once more.'
    }
  )

const unknownPassword =
  'The site did not confirm this. Please log in with your new password or, if that does not work, with the old one.'

/** Sends the new password that the site requires. If `siteWide` is true, the site record says so. */
export async function renewPassword(
  { password, repeated }: { password: string; repeated: string },
  siteWide: boolean
): Promise<string> {
  const message = await site
    .send('forceReset', { password, password_confirmation: repeated }, messageOf, {
      ...explicitSuccess,
      title: 'Change password',
      ifUnclear: unknownPassword
    })
    .catch(async (failure: SiteError) => {
      if (!(failure instanceof UnclearOutcome)) throw failure
      const session = sessionId()
      const siteRecord = siteWide ? await fetchSite().then(readSiteRecord, () => undefined) : undefined
      if (session !== sessionId()) throw new SessionLost()
      // The password has changed after all. If not, the site may still be at work.
      if (siteRecord?.settings && !siteRecord.forceResetPassword) return ''
      if (siteWide) throw failure.withAdvice(ifStillAsked)
      // Only a new sign-in shows which password is valid.
      endSession({ literal: [failure.text, ...failure.details].map((text) => translate(text)).join(' ') })
      throw new SessionLost()
    })
  setMustChangePassword(false)
  clearRequirements('force_reset_pwd')
  return message
}

export async function completeDetails(details: Record<string, string>): Promise<void> {
  await site.send('forceReset', details, undefined, {
    ...explicitSuccess,
    title: 'Update your details',
    ifUnclear: ifStillAsked
  })
  if (details.user_name) updateProfile({ User: { user_name: details.user_name } })
  clearRequirements('force_reset_username', 'force_reset_email_phone')
}

export async function changeUserName(userName: string): Promise<string> {
  const message = await site.send('forceResetUserName', { user_name: userName }, messageOf, {
    ...explicitSuccess,
    title: 'Change user name',
    ifUnclear: ifStillAsked
  })
  updateProfile({ User: { user_name: userName } })
  clearRequirements('force_reset_username')
  return message
}

export const changePassword = (current: string, password: string, repeated: string): Promise<void> =>
  site
    .send('chg-pass', { currentPwd: current, newPwd: password, confirmPwd: repeated }, undefined, {
      title: 'Change password',
      success: 'httpStatus',
      ifUnclear: unknownPassword
    })
    .catch(fallbackMessage('Unable to Change Password'))

/**
 * Returns a function that checks a value with the site, for example whether a user name is still free. It resolves to
 * "true", to "false" or a reason, or to undefined if the site does not respond. Responses are cached for 30 s, so that
 * sending the form does not repeat the requests.
 */
export const siteCheck =
  (path: string, field: string, extraFields: Record<string, string> = {}) =>
  async (value: string): Promise<string | undefined> => {
    const fields = { [field]: value, ...extraFields }
    const query = { queryKey: [path, fields], queryFn: () => site.sendRaw(path, toFormData(fields)), retry: false }
    // Wait at most 5 s: the site checks the value again when the form arrives.
    const timeout = new Promise((resolve) => setTimeout(resolve, 5000))
    const response = await Promise.race([queryClient.fetchQuery(query), timeout]).catch(() => undefined)
    return response === undefined || response === null || response === '' ? undefined : replyText(response)
  }

/** Returns a validator. If the site does not respond, the value counts as accepted. `error` replaces a missing reason. */
export const errorUnlessAccepted = (check: ReturnType<typeof siteCheck>, error: UiText) => async (value: string) => {
  const reply = await check(value)
  if (reply === undefined || reply === 'true') return undefined
  return reply === 'false' || reply === '' ? error : { literal: reply }
}

export const checkUserName = siteCheck('checkUserNameAvailability', 'user_name')
export const checkEmail = siteCheck('checkExistingEmail', 'email')

export const userNameTaken = errorUnlessAccepted(checkUserName, 'UserNameValidationError2')
export const emailTaken = errorUnlessAccepted(checkEmail, 'EmailValidationError2')
export const mobileTaken = errorUnlessAccepted(siteCheck('checkExistingMobile', 'mobile_no'), 'PhoneValidationError2')
