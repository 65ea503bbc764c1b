import { readOutcome, readStatus, type StatusReply } from '@/core/envelope.ts'
import { text } from '@/core/read.ts'
import { formOf, site } from '@/services/site.ts'

// How a password, a name or a way to reach the player gives way to a new one.

/** Where a text message goes. */
export interface Phone {
  mobile: string
  /** Without a plus. */
  diallingCode: string
}

export const askForPasswordReset = (
  wanted: Phone & { way: 'email' | 'mobile'; email: string; captcha: string }
): Promise<StatusReply> =>
  site.post(
    'apply-resetpwd',
    {
      email: wanted.email,
      forgotPwCaptchaimg: wanted.captcha,
      comm_type: wanted.way,
      mobile: wanted.mobile,
      contact_country: wanted.diallingCode
    },
    readStatus
  )

export const resendResetCode = ({ mobile, diallingCode }: Phone): Promise<StatusReply> =>
  site.post(
    'reset-password/resend-sms-otp',
    { mobile, contact_country: diallingCode, purpose: 'forgot_password' },
    readStatus
  )

export const checkResetCode = ({ mobile, diallingCode }: Phone, otp: string, prefix: string): Promise<StatusReply> =>
  site.post('fpw-verify-otp', { otp, otp_prefix: prefix, mobile, contact_country: diallingCode }, readStatus)

export const resetWithToken = (token: string, mobile: string, password: string, repeated: string) =>
  site.post(
    'reset-password',
    { comm_type: 'mobile', mobile, password, password_confirm: repeated, reset_token: token },
    readStatus
  )

export const forceReset = (details: Record<string, string>): Promise<StatusReply> =>
  site.post('forceReset', details, readStatus)

export const changeUserName = (userName: string): Promise<StatusReply> =>
  site.post('forceResetUserName', { user_name: userName }, readStatus)

export const changePassword = async (current: string, password: string, repeated: string): Promise<StatusReply> => {
  const reply = await site.post(
    'chg-pass',
    { currentPwd: current, newPwd: password, confirmPwd: repeated },
    readOutcome
  )
  return { ...reply, message: reply.message || 'Unable to Change Password' }
}

/** Asks whether nobody else has a name, address or number; gives what stands against it. No answer is no objection. */
const availability = (path: string, field: string, taken: string) => async (value: string) => {
  const read = (body: unknown) => text(body) || readStatus(body).message
  const answer = await site.post(path, formOf({ [field]: value }), read).catch(() => '')
  if (answer === 'true' || answer === '') return undefined
  return answer === 'false' ? taken : answer
}

export const userNameTaken = availability('checkUserNameAvailability', 'user_name', 'UserNameValidationError2')
export const emailTaken = availability('checkExistingEmail', 'email', 'EmailValidationError2')
export const mobileTaken = availability('checkExistingMobile', 'mobile_no', 'PhoneValidationError2')
