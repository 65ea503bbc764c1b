import { queryOptions } from '@tanstack/react-query'
import { kindCodes } from '@/core/accountKinds.ts'
import { describeError, type ErrorReader } from '@/core/envelope.ts'
import { filled, flag, id, type JsonRecord, number, record, records, text } from '@/core/read.ts'
import { readCountries } from '@/core/siteRecord.ts'
import { checkCode, contactFields, type SentCode } from '@/features/auth/oneTimeCode.ts'
import { isSignedIn } from '@/services/session.ts'
import { site, toFormData } from '@/services/site.ts'

const states: Record<number, 'pending' | 'accepted' | 'rejected'> = { 1: 'pending', 6: 'accepted', 7: 'rejected' }

/** The state of the player's last application; undefined if there is none. The profile contains it too. */
export const activationState = ({ latest_activate_record }: JsonRecord) =>
  states[number(record(latest_activate_record).status)]

export const activationForm = queryOptions({
  queryKey: ['activate-referral'],
  enabled: isSignedIn,
  // The site may have accepted or rejected the application meanwhile.
  staleTime: 0,
  queryFn: () => site.get('activate-referral', ({ data }) => readForm(record(data)), undefined, { success: 'data' })
})

export type ActivationDetails = ReturnType<typeof readForm>

const readForm = (form: JsonRecord) => ({
  state: activationState(form),
  reason: text(record(form.latest_activate_record).reject_reason),
  countries: readCountries(form.countryList),
  accounts: records(form.userBanks, 'provider_name', 'acc_no')
    .map((account) => ({ id: id(account), name: text(account.provider_name), number: text(account.acc_no) }))
    .filter(({ id, name }) => id !== '' && name !== ''),
  mayAddAccount: flag(form.user_bank_add_status)
})

/** The verified contact. It does not change when the player edits the fields. */
export interface Proof extends SentCode {
  successCode: string
}

export const proveContact = async (sent: SentCode, otp: string, name: string): Promise<Proof> => ({
  ...sent,
  successCode: await checkCode('is_activate_referral', sent, otp, { name })
})

export interface Application {
  proof: Proof
  account: string
  name: string
  picture: File
}

/** A success has the status "success", or "200" like the HTTP status. */
const applicationError: ErrorReader = (body, status) =>
  ['success', '200'].includes(text(record(body).status)) ? undefined : describeError(body, status)

export function applyForReferral({ proof, account, name, picture }: Application): Promise<string> {
  const { contact, successCode } = proof
  return site.send(
    'submit_activation_referral',
    toFormData({
      type: contact.channel,
      otp_success_code: successCode,
      ...contactFields(contact, 'mobile'),
      bank_name: account,
      method: kindCodes.bank,
      name,
      terms: 'on',
      // The site accepts only this type, whatever the picture is.
      user_identification: new File([picture], picture.name, { type: 'image/png' })
    }),
    ({ msg, m }) => text(filled(msg, m)),
    { title: 'Referral activation', success: applicationError }
  )
}
