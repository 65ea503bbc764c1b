import { messageOf } from '@/core/envelope.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import { site } from '@/services/site.ts'

// A player proves an e-mail address or a telephone with a code that is sent there.

/** What the proof is for, in the site's own words. */
export type Purpose = 'is_member_verification' | 'is_activate_referral'

export interface Contact {
  channel: 'email' | 'mobile'
  value: string
  /** The dialling code of a telephone, where it is known. */
  country: string
}

/** The site calls the same things by several names. */
export const contactFields = (
  { channel, value, country }: Contact,
  mobile = 'mobileno',
  countryCode = 'contact_country'
): Record<string, string> =>
  channel === 'email' ? { email: value } : { [mobile]: value, ...(country && { [countryCode]: country }) }

export interface SentCode {
  contact: Contact
  /** Stands before the code in the message. */
  prefix: string
  message: string
}

export const requestCode = (purpose: Purpose, contact: Contact): Promise<SentCode> =>
  site.send(
    'getOTP',
    { [purpose]: 1, ...contactFields(contact) },
    (answer) => ({
      contact,
      prefix: text(record(answer.data).otp_prefix),
      message: messageOf(answer)
    }),
    // The service that sends the codes may be closed while the site is open.
    { success: 'stated', scope: 'item' }
  )

/** Without its proof a right code is good for nothing. */
const proofIn = ({ data }: JsonRecord) => text(record(data).success_code) || undefined

/** Exchanges a right code for the proof that goes with what the player wants. */
export const checkCode = (
  purpose: Purpose,
  { contact, prefix }: SentCode,
  otp: string,
  more: JsonRecord = {}
): Promise<string> =>
  site.send('verifyOTP', { [purpose]: 1, otp_prefix: prefix, otp, ...more, ...contactFields(contact) }, proofIn, {
    success: 'stated'
  })
