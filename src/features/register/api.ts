import { queryOptions } from '@tanstack/react-query'
import { nationalNumber } from '@/core/fieldRules.ts'
import { flag, type JsonRecord, list, record, text, texts } from '@/core/read.ts'
import { countriesFromJson } from '@/core/siteRecord.ts'
import { logIn, readSignInResult, type SignInResult } from '@/features/auth/api.ts'
import { availability } from '@/features/auth/credentials.ts'
import { type Account, readAccountForm } from '@/features/bankAccounts/api.ts'
import { deviceToken } from '@/services/push.ts'
import { fetchCsrfToken, resetCsrfToken, SiteError, site, toFormData } from '@/services/site.ts'

/** What the site wants to know of a new player. */
export const registerSettings = queryOptions({
  queryKey: ['register'],
  // Its token belongs to the visit.
  staleTime: 0,
  queryFn: async () => {
    await fetchCsrfToken()
    return site.get('register', readRegisterSettings, undefined, { success: 'data' })
  }
})

export type RegisterSettings = ReturnType<typeof readRegisterSettings>

export function readRegisterSettings({ data }: JsonRecord) {
  const json = record(data)
  const password = record(json.pwd_requirement)
  const needsAccount = flag(json.is_register_need_acc)
  return {
    token: text(json.register_token),
    password: { pattern: text(json.pwd_regex), message: text(password.message), example: text(password.example) },
    countries: countriesFromJson(json.countryList),
    showEmail: flag(json.is_show_email, true),
    channels: flag(json.show_social_media) ? readChannels(json.social_medias) : [],
    captcha: flag(json.register_page_captcha),
    /** Where the player's money goes. Without kinds to choose from, the site does not ask for it. */
    account: readAccountForm(json, {
      banks: json.banks,
      ewallets: json.fund_methods,
      allowBank: needsAccount && json.is_register_need_bank,
      allowEwallet: needsAccount && json.is_register_need_e_wallet
    }),
    benefits: list(json.promoTitles, ({ name, name_lang_2 }) => text(name) || text(name_lang_2)).filter(Boolean)
  }
}

/** A way to reach the player, under the site's name for it. */
export interface Channel {
  name: string
  kind: 'phone' | 'messenger'
}

const readChannels = (value: unknown): Channel[] =>
  texts(value).flatMap((name) => {
    if (/\bmobile\b/i.test(name)) return { name, kind: 'phone' }
    return /\btelegram\b/i.test(name) ? { name, kind: 'messenger' } : []
  })

const messengerObjection = availability(
  'checkSocialUsernameAvailability',
  'social_media_username',
  'social_contact_alreadyexist_error',
  { social_media_name: 'Telegram' }
)

export const messengerTaken = async (id: string) =>
  (await messengerObjection(id)) && 'social_contact_alreadyexist_error'

export const codeUnknown = async (code: string) =>
  code === '' ? undefined : availability('checkRefCodeAvailability', 'ref_code', 'Unknown referral code')(code)

/** Unlike for a player who adds an account, a number that could not be checked stops nobody here. */
export const accountNumberTaken = (method: string, number: string) =>
  availability('checkAccNo', 'acc_no', 'AccountNumberValidationError3', { method })(number)

export interface Registration {
  userName: string
  password: string
  email: string
  subscribe: boolean
  /** One of the two. */
  phone?: { diallingCode: string; number: string }
  messenger?: { id: string; name: string }
  code: string
  account?: Account
  captcha: string
}

/** Opens an account. Without a readable answer it may be there all the same, and then lets the player in. */
export async function register(token: string, wanted: Registration): Promise<SignInResult> {
  const device_token = await deviceToken()
  const form = toFormData({ ...fieldsOf(token, wanted), ...(device_token && { device_token }) })
  // Only a plain yes counts.
  return site.send('submitregister', form, readSignInResult, { success: 'stated' }).catch((failure: SiteError) => {
    if (Object.keys(failure.response).length > 0) throw failure
    return enterAfter(failure, wanted)
  })
}

async function enterAfter(failure: SiteError, { userName, password }: Registration): Promise<SignInResult> {
  // The login waits for it, and no longer than for any other answer.
  void resetCsrfToken()
  const accepted = await logIn(userName, password).catch(() => undefined)
  if (accepted) return accepted
  const answered = failure.status !== 0 && failure.status !== 200
  throw new SiteError(
    answered
      ? 'Unable to Login.Contact Administrator..'
      : 'The site did not respond. You may have an account already: please try to log in before you register again.',
    failure
  )
}

function fieldsOf(token: string, wanted: Registration): Record<string, string> {
  const { userName, password, phone, messenger, account } = wanted
  return {
    ...(account && { acc_name: account.holder.trim() }),
    user_name: userName,
    password,
    password_confirm: password,
    // Only callers at home dial the 0.
    ...(phone && {
      mobile_no: phone.diallingCode + nationalNumber(phone.number, phone.diallingCode).replace(/^0+/, '')
    }),
    email: wanted.email.trim(),
    captcha: wanted.captcha,
    terms: 'on',
    ...(account && { acc_no: account.number, bank_name: account.bank }),
    ...(wanted.subscribe && { subscribe: '1' }),
    ...(account && { method: account.method, isRegHasBank: 'true' }),
    register_token: token,
    ref_code: wanted.code.trim(),
    remember_me: '1',
    ...(messenger && { social_media_username: messenger.id.trim(), social_media_name: messenger.name })
  }
}
