import { isUnexplainedServerError, messageOf, replyText } from '@/core/envelope.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import { commonViewDataFromJson } from '@/core/siteRecord.ts'
import type { UiText } from '@/locales/keys.ts'
import { queryClient } from '@/services/queryClient.ts'
import { refreshProfile } from '@/services/refreshProfile.ts'
import { clearRequirements, fetchSite, reloadSite } from '@/services/reloadSite.ts'
import { endSession, sessionId, setMustChangePassword, updateProfile } from '@/services/session.ts'
import { fallbackMessage, NoResponse, SessionLost, SiteError, site, toFormData } from '@/services/site.ts'

// How a password, a name or a way to reach the player gives way to a new one.

const explicitSuccess = { success: 'stated' } as const

/** Where a text message goes. */
export interface Phone {
  mobile: string
  /** Without a plus. */
  diallingCode: string
}

/** A one-time code is on its way. Its prefix stands on the message, so that the player knows which one is meant. */
const readPrefix = ({ data }: JsonRecord): string => text(record(data).otp_prefix)

export const askForPasswordReset = (
  wanted: Phone & { way: 'email' | 'mobile'; email: string; captcha: string }
): Promise<{ message: string; prefix?: string }> =>
  site.send(
    'apply-resetpwd',
    {
      email: wanted.email,
      forgotPwCaptchaimg: wanted.captcha,
      comm_type: wanted.way,
      mobile: wanted.mobile,
      contact_country: wanted.diallingCode
    },
    (answer) => ({
      message: messageOf(answer),
      ...(wanted.way === 'mobile' && answer.action === 'fpw-verify-otp' && { prefix: readPrefix(answer) })
    }),
    explicitSuccess
  )

export const resendResetCode = ({ mobile, diallingCode }: Phone): Promise<string> =>
  site.send(
    'reset-password/resend-sms-otp',
    { mobile, contact_country: diallingCode, purpose: 'forgot_password' },
    readPrefix,
    explicitSuccess
  )

/** Exchanges a right code for a token that lets the player choose a new password. */
export function checkResetCode({ mobile, diallingCode }: Phone, otp: string, prefix: string): Promise<string> {
  const fields = { otp, otp_prefix: prefix, mobile, contact_country: diallingCode }
  return site.send('fpw-verify-otp', fields, ({ resetToken }) => text(resetToken) || undefined, explicitSuccess)
}

/** The token is valid once, so a request without a response must not be repeated. */
export const resetWithToken = (token: string, mobile: string, password: string, repeated: string): Promise<string> =>
  site
    .send(
      'reset-password',
      { comm_type: 'mobile', mobile, password, password_confirm: repeated, reset_token: token },
      messageOf,
      explicitSuccess
    )
    .catch((failure: SiteError) => {
      throw mayHaveArrived(failure) ? new SiteError(unknownPassword) : failure
    })

/**
 * Sends the new password that the site demands. If `siteWide` is true, the demand is part of the site record, which then also
 * tells what has become of a request without a response.
 */
export async function renewPassword(
  { password, repeated }: { password: string; repeated: string },
  siteWide: boolean
): Promise<string> {
  const message = await site
    .send('forceReset', { password, password_confirmation: repeated }, messageOf, explicitSuccess)
    .catch(async (failure: SiteError) => {
      if (!mayHaveArrived(failure)) throw failure
      await findOutcome(siteWide)
      return ''
    })
  setMustChangePassword(false)
  clearRequirements('force_reset_pwd')
  void refreshProfile()
  return message
}

const unknownPassword =
  'The site did not respond. Please log in with your new password or, if that does not work, with the old one.'

/** Whether the site may have done what it was asked for, though it does not say so. */
const mayHaveArrived = (failure: SiteError): boolean =>
  failure instanceof NoResponse
    ? // With this text, the phone knows that the request never left.
      failure.mayHaveArrived && failure.text !== 'Please check your network connectivity and try again'
    : isUnexplainedServerError(failure.answer, failure.status)

/** Throws unless the password has changed. Where the site does not tell, only a new sign-in shows which password is valid. */
async function findOutcome(siteWide: boolean): Promise<void> {
  const session = sessionId()
  const record = siteWide ? await fetchSite().then(commonViewDataFromJson, () => undefined) : undefined
  if (session !== sessionId()) throw new SessionLost('Session Expired')
  if (record?.settings && !record.forceResetPassword) return
  if (record?.settings) throw new SiteError('Your password has not changed. Please try again.')
  endSession(unknownPassword)
  throw new SessionLost('Session Expired')
}

export async function completeDetails(details: Record<string, string>): Promise<void> {
  await site.send('forceReset', details, undefined, explicitSuccess).catch((failure: SiteError) => {
    // If they have arrived all the same, the site record no longer requires them.
    if (mayHaveArrived(failure)) void reloadSite()
    throw failure
  })
  if (details.user_name) updateProfile({ User: { user_name: details.user_name } })
  clearRequirements('force_reset_username', 'force_reset_email_phone')
  void refreshProfile()
}

export async function changeUserName(userName: string): Promise<string> {
  const message = await site
    .send('forceResetUserName', { user_name: userName }, messageOf, explicitSuccess)
    .catch((failure: SiteError) => {
      if (mayHaveArrived(failure)) void refreshProfile()
      throw failure
    })
  updateProfile({ User: { user_name: userName } })
  clearRequirements('force_reset_username')
  void refreshProfile()
  return message
}

export const changePassword = (current: string, password: string, repeated: string): Promise<void> =>
  site
    .send('chg-pass', { currentPwd: current, newPwd: password, confirmPwd: repeated }, undefined, {
      success: 'httpStatus'
    })
    .catch(fallbackMessage('Unable to Change Password'))

/**
 * Asks whether nobody else has a name, address or number; gives what stands against it. No answer is no objection. What
 * was asked while the player typed is not asked again when the form is sent.
 */
export const availability =
  (path: string, field: string, taken: UiText, more: Record<string, string> = {}) =>
  async (value: string) => {
    const fields = { [field]: value, ...more }
    const question = { queryKey: [path, fields], queryFn: () => site.sendRaw(path, toFormData(fields)), retry: false }
    // Nobody waits long for it: the site looks again when the form comes.
    const patience = new Promise((resolve) => setTimeout(resolve, 5000))
    const answer = await Promise.race([queryClient.fetchQuery(question), patience]).catch(() => '')
    if (answer === '' || answer === null || answer === undefined || text(answer) === 'true') return undefined
    const reason = replyText(answer)
    return reason === 'false' || reason === '' ? taken : { site: reason }
  }

export const userNameTaken = availability('checkUserNameAvailability', 'user_name', 'UserNameValidationError2')
export const emailTaken = availability('checkExistingEmail', 'email', 'EmailValidationError2')
export const mobileTaken = availability('checkExistingMobile', 'mobile_no', 'PhoneValidationError2')
