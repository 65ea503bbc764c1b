import { queryOptions } from '@tanstack/react-query'
import { type AccountKind, kindCodes } from '@/core/accountKinds.ts'
import { nationalNumber } from '@/core/fieldRules.ts'
import { flag, type JsonRecord, list, record, text, texts } from '@/core/read.ts'
import { readCountries } from '@/core/siteRecord.ts'
import { logIn, type SignInResult, sendStep } from '@/features/auth/api.ts'
import { errorUnlessAccepted, siteCheck } from '@/features/auth/credentials.ts'
import { type Account, readAccountForm } from '@/features/bankAccounts/api.ts'
import { deviceToken } from '@/services/phone/push.ts'
import { registrationData } from '@/services/registrationData.ts'
import { toFormData } from '@/services/site.ts'
import { type SiteError, UnclearOutcome } from '@/services/siteErrors.ts'

/** The fields and rules of the registration form. */
export const registerSettings = queryOptions({ ...registrationData, select: readRegisterSettings })

export type RegisterSettings = ReturnType<typeof readRegisterSettings>

export function readRegisterSettings(json: JsonRecord) {
  const password = record(json.pwd_requirement)
  const needsAccount = flag(json.is_register_need_acc)
  return {
    token: text(json.register_token),
    password: { pattern: text(json.pwd_regex), message: text(password.message), example: text(password.example) },
    countries: readCountries(json.countryList),
    showEmail: flag(json.is_show_email, true),
    channels: flag(json.show_social_media) ? readChannels(json.social_medias) : [],
    captcha: flag(json.register_page_captcha),
    /** The player's bank account or e-wallet. If there are no `kinds` to choose from, the site does not require one. */
    account: readAccountForm(json, {
      banks: json.banks,
      ewallets: json.fund_methods,
      allowBank: needsAccount && json.is_register_need_bank,
      allowEwallet: needsAccount && json.is_register_need_e_wallet
    }),
    benefits: list(json.promoTitles, ({ name, name_lang_2 }) => text(name) || text(name_lang_2)).filter(Boolean)
  }
}

/** A way to contact the player. `name` is the site's name for it. */
export interface Channel {
  name: string
  kind: 'phone' | 'messenger'
}

const readChannels = (value: unknown): Channel[] =>
  texts(value).flatMap((name) => {
    if (/\bmobile\b/i.test(name)) return { name, kind: 'phone' }
    return /\btelegram\b/i.test(name) ? { name, kind: 'messenger' } : []
  })

const checkMessenger = errorUnlessAccepted(
  siteCheck('checkSocialUsernameAvailability', 'social_media_username', { social_media_name: 'Telegram' }),
  'social_contact_alreadyexist_error'
)

export const messengerTaken = async (id: string) => (await checkMessenger(id)) && 'social_contact_alreadyexist_error'

const checkCode = errorUnlessAccepted(siteCheck('checkRefCodeAvailability', 'ref_code'), 'Unknown referral code')

export const codeUnknown = async (code: string) => (code === '' ? undefined : checkCode(code))

/** Unlike `validateAccountNumber`, accepts the number if the site does not respond. */
export const accountNumberTaken = (kind: AccountKind, number: string) =>
  errorUnlessAccepted(
    siteCheck('checkAccNo', 'acc_no', { method: kindCodes[kind] }),
    'AccountNumberValidationError3'
  )(number)

export interface Registration {
  userName: string
  password: string
  email: string
  subscribe: boolean
  /** Either `phone` or `messenger` is set. */
  phone?: { diallingCode: string; number: string }
  messenger?: { id: string; name: string }
  code: string
  account?: Account
  captcha: string
}

/** If the site does not confirm the registration, the account may exist all the same: then this tries to sign in. */
export async function register(token: string, registration: Registration): Promise<SignInResult> {
  const device_token = await deviceToken()
  const form = toFormData({ ...fieldsOf(token, registration), ...(device_token && { device_token }) })
  return sendStep('submitregister', form, 'CreateAccount', mayHaveAccount).catch(async (failure: SiteError) => {
    if (!(failure instanceof UnclearOutcome)) throw failure
    return logIn(registration.userName, registration.password).catch(() => {
      throw failure
    })
  })
}

const mayHaveAccount =
  'The site did not confirm this. You may have an account already: please try to log in before you register again.'

function fieldsOf(token: string, registration: Registration): Record<string, string> {
  const { userName, password, phone, messenger, account } = registration
  return {
    ...(account && { acc_name: account.holder.trim() }),
    user_name: userName,
    password,
    password_confirm: password,
    // After a dialling code, a number has no leading 0.
    ...(phone && {
      mobile_no: phone.diallingCode + nationalNumber(phone.number, phone.diallingCode).replace(/^0+/, '')
    }),
    email: registration.email.trim(),
    captcha: registration.captcha,
    terms: 'on',
    ...(account && { acc_no: account.number, bank_name: account.bank }),
    ...(registration.subscribe && { subscribe: '1' }),
    ...(account && { method: kindCodes[account.kind], isRegHasBank: 'true' }),
    register_token: token,
    ref_code: registration.code.trim(),
    remember_me: '1',
    ...(messenger && { social_media_username: messenger.id.trim(), social_media_name: messenger.name })
  }
}
