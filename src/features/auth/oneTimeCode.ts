import { type ErrorReader, errorIn, messageOf } from '@/core/envelope.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import { site } from '@/services/site.ts'

// Verifies an e-mail address or a phone number with a code that is sent there.

/** The site's names for the features that need a verified contact. */
export type Purpose = 'is_member_verification' | 'is_activate_referral'

export interface Contact {
  channel: 'email' | 'mobile'
  value: string
  /** The dialling code of a phone number, if it is known. */
  country: string
}

/** The names of the fields differ between endpoints. */
export const contactFields = (
  { channel, value, country }: Contact,
  mobile = 'mobileno',
  countryCode = 'contact_country'
): Record<string, string> =>
  channel === 'email' ? { email: value } : { [mobile]: value, ...(country && { [countryCode]: country }) }

export interface SentCode {
  contact: Contact
  /** The message shows it before the code. */
  prefix: string
  message: string
}

/** These responses state their result also with status 400. */
const codeError: ErrorReader = (body, status) => errorIn(body, status === 400 ? 200 : status, 'stated')

export const requestCode = (purpose: Purpose, contact: Contact): Promise<SentCode> =>
  site.send(
    'getOTP',
    { [purpose]: 1, ...contactFields(contact) },
    (response) => ({
      contact,
      prefix: text(record(response.data).otp_prefix),
      message: messageOf(response)
    }),
    {
      title: 'OTP',
      success: codeError,
      ifUnclear: 'The site did not confirm this. If no message arrives within some minutes, please request it again.'
    }
  )

/** Absent on sites that do not need it. */
const readSuccessCode = ({ data }: JsonRecord) => text(record(data).success_code)

/** Exchanges a valid code for the success code that the next request needs. */
export const checkCode = (
  purpose: Purpose,
  { contact, prefix }: SentCode,
  otp: string,
  extraFields: JsonRecord = {}
): Promise<string> =>
  site.send(
    'verifyOTP',
    { [purpose]: 1, otp_prefix: prefix, otp, ...extraFields, ...contactFields(contact) },
    readSuccessCode,
    {
      title: 'OTP',
      success: codeError,
      ifUnclear: 'The site did not respond properly. Please try again in a moment.'
    }
  )
