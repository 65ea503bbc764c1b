import { filled, record, text } from '@/core/read.ts'
import { type Contact, checkCode, contactFields, requestCode, type SentCode } from '@/features/auth/oneTimeCode.ts'
import { site } from '@/services/site.ts'
import { SiteError, UnclearOutcome } from '@/services/siteErrors.ts'
import { change, rewardQuery } from '../api.ts'

export const knownContact = rewardQuery('contact', () =>
  site.get(
    'member-verification',
    ({ data }) => {
      const known = record(data)
      const user = record(filled(known.User, known.user, data))
      return {
        email: text(user.email),
        mobile: text(user.mobile),
        country: text(filled(user.country_code, user.contact_country))
      }
    },
    { is_mobile: '1' }
  )
)

/** These endpoints have the better error message in `exception`, unless the server has failed. */
const preferException = (failure: SiteError): never => {
  const reason = failure instanceof UnclearOutcome ? '' : text(failure.response?.exception)
  throw reason ? new SiteError({ literal: reason }, failure) : failure
}

export const sendVerificationCode = (contact: Contact): Promise<SentCode> =>
  requestCode('is_member_verification', contact).catch(preferException)

/** The site exchanges the code for a proof, which then verifies the account. */
export async function verifyAccount(sent: SentCode, otp: string): Promise<void> {
  const proof = await checkCode('is_member_verification', sent, otp).catch(preferException)
  await site
    .send(
      'submitMemberVerification',
      {
        type: sent.contact.channel,
        otp_success_code: proof,
        is_mobile: 1,
        ...contactFields(sent.contact, 'mobile', 'country_code')
      },
      undefined,
      change('rewards_account_verification')
    )
    .catch(preferException)
}

/** Hides a part of the contact: "081***789", "bud***@mail.com". */
export function maskContact({ channel, value }: Pick<Contact, 'channel' | 'value'>): string {
  if (value === '') return '***'
  if (channel === 'mobile') return value.length > 6 ? `${value.slice(0, 3)}***${value.slice(-3)}` : value
  const [name = '', domain, ...more] = value.split('@')
  return domain === undefined || more.length > 0 ? '***' : `${name.slice(0, name.length > 3 ? 3 : 1)}***@${domain}`
}
