import type { JsonRecord } from '../src/core/read.ts'
import { addChoice } from './controls.ts'
import { diallingCodes } from './countries.ts'
import type { Fields } from './forms.ts'
import { isHolder, isPassword } from './memberDetails.ts'
import type { World } from './world.ts'

// Real sites require different fields at the registration.

const everything = {
  is_register_need_acc: true,
  is_register_need_bank: true,
  is_register_need_e_wallet: true,
  register_page_captcha: 1,
  is_show_email: true,
  show_social_media: false
}

const changes: Record<string, Partial<typeof everything>> = {
  withoutBank: { is_register_need_acc: false },
  onlyEwallet: { is_register_need_bank: false },
  withoutCaptcha: { register_page_captcha: 0 },
  withoutEmail: { is_show_email: false },
  messenger: { show_social_media: true }
}

const chosen = addChoice('registration', 'Registration', {
  everything: 'Asks for everything',
  withoutBank: 'Without a bank account',
  onlyEwallet: 'With an e-wallet, not a bank',
  withoutCaptcha: 'Without a code in a picture',
  withoutEmail: 'Without an e-mail address',
  messenger: 'With a telephone or Telegram',
  secondPin: 'Ends with the choice of a second PIN'
})

export type RegistrationForm = typeof everything

export const registrationForm = (world: World): RegistrationForm => ({ ...everything, ...changes[chosen(world)] })

export const endsWithPin = (world: World): boolean => chosen(world) === 'secondPin'

/** A dialling code, and a number without a leading 0. */
export const wholeNumber = new RegExp(`^(${diallingCodes.join('|')})([1-9]\\d{4,})$`)

const text = /^/
const nothing = /^$/
const maybe = (pattern: RegExp) => (value: unknown) =>
  value === undefined || (typeof value === 'string' && pattern.test(value))

/** Checks only the format of the fields. The endpoint checks their values. */
export const registrationFields = (form: RegistrationForm, sent: JsonRecord): Fields => ({
  user_name: text,
  password: (password) => isPassword(String(password)),
  password_confirm: (repeated) => repeated === sent.password,
  email: form.is_show_email ? text : nothing,
  captcha: form.register_page_captcha ? text : nothing,
  terms: /^on$/,
  register_token: text,
  ref_code: text,
  remember_me: /^1$/,
  subscribe: maybe(/^1$/),
  device_token: maybe(/./),
  ...(form.show_social_media && sent.social_media_username
    ? { mobile_no: maybe(nothing), social_media_username: text, social_media_name: /^Telegram$/ }
    : { mobile_no: wholeNumber }),
  ...(form.is_register_need_acc && {
    acc_name: (name) => isHolder(String(name)),
    acc_no: text,
    bank_name: text,
    method: /^[57]$/,
    isRegHasBank: /^true$/
  })
})
