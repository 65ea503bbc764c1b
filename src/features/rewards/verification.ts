import { messageOf } from '@/core/envelope.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import { site } from '@/services/site.ts'
import { question } from './api.ts'

// A player proves an e-mail address or a telephone with a code that is sent there.

export type Channel = 'email' | 'mobile'

export interface Contact {
  channel: Channel
  value: string
  /** The dialling code of a telephone, where the site knows it. */
  country: string
}

/** What the site knows of the player already. */
export const knownContact = question('contact', () =>
  site.get(
    'member-verification',
    ({ data }) => {
      const known = record(data)
      const user = record(known.User ?? known.user ?? data)
      return {
        email: text(user.email),
        mobile: text(user.mobile),
        country: text(user.country_code ?? user.contact_country)
      }
    },
    { is_mobile: '1' }
  )
)

/** Codes and the account itself call the same things by other names. */
const fieldsOf = ({ channel, value, country }: Contact, mobile: string, countryCode: string): JsonRecord =>
  channel === 'email' ? { email: value } : { [mobile]: value, ...(country && { [countryCode]: country }) }

const codeFields = (contact: Contact) => ({
  is_member_verification: 1,
  ...fieldsOf(contact, 'mobileno', 'contact_country')
})

export interface SentCode {
  contact: Contact
  /** Stands before the code in the message. */
  prefix: string
  message: string
}

export const sendCode = (contact: Contact): Promise<SentCode> =>
  site.send('getOTP', codeFields(contact), (answer) => ({
    contact,
    prefix: text(record(answer.data).otp_prefix),
    message: messageOf(answer)
  }))

/** A right code is exchanged for a proof, and that makes the account a verified one. */
export async function verifyAccount({ contact, prefix }: SentCode, otp: string): Promise<void> {
  const otp_success_code = await site.send(
    'verifyOTP',
    { ...codeFields(contact), otp, otp_prefix: prefix },
    ({ data }) => text(record(data).success_code)
  )
  await site.send('submitMemberVerification', {
    type: contact.channel,
    otp_success_code,
    is_mobile: 1,
    ...fieldsOf(contact, 'mobile', 'country_code')
  })
}

/** A contact that others may look at: "081***789", "bud***@mail.com". */
export function maskContact({ channel, value }: Pick<Contact, 'channel' | 'value'>): string {
  if (value === '') return '***'
  if (channel === 'mobile') return value.length > 6 ? `${value.slice(0, 3)}***${value.slice(-3)}` : value
  const [name = '', domain, ...more] = value.split('@')
  return domain === undefined || more.length > 0 ? '***' : `${name.slice(0, name.length > 3 ? 3 : 1)}***@${domain}`
}
