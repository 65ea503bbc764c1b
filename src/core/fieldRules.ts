import type { TextKey } from '@/locales/keys.ts'

// What a new user name, address, number or password must be like. Each rule gives the key of what is wrong, or nothing.

export const userNameError = (userName: string): TextKey | undefined => {
  if (userName === '') return 'UserNameValidationError'
  return userName.length < 6 ? 'UserNameValidationError1' : undefined
}

/** For `clean` of a text field. */
export const lettersAndDigits = (text: string): string => text.replace(/[^a-zA-Z0-9]/g, '')

export const emailError = (email: string): TextKey | undefined => {
  if (email === '') return 'EmailValidationError'
  return /^[\w.!#$%&'*+/=?^`{|}~-]+@[a-z\d-]+\.[a-z]+/i.test(email) ? undefined : 'EmailValidationError1'
}

export const phoneError = (phone: string): TextKey | undefined => {
  if (phone === '') return 'PhoneValidationError'
  if (phone.length < 5) return 'PhoneValidationError3'
  return phone.length > 20 ? 'PhoneValidationError1' : undefined
}

/** An Indonesian mobile number that was typed with its dialling code would be sent with two. */
export const nationalNumber = (phone: string, diallingCode: string): string =>
  diallingCode === '62' ? phone.replace(/^62(?=8\d{8})/, '') : phone

export const captchaError = (captcha: string): TextKey | undefined => {
  if (captcha === '') return 'ErrorCaptchaRequired'
  return captcha.length < 4 ? 'ErrorCaptchaLength' : undefined
}

const plainPassword = /^[A-Za-z\d!@#$%^&*()_+]{8,20}$/
/** With a letter, a digit and a sign. */
const strictPassword = /^(?=.*[a-zA-Z])(?=.*\d)(?=.*[!@#$%^&*()_+])[A-Za-z\d!@#$%^&*()_+]{8,20}$/

export function passwordError(password: string, strict: boolean): TextKey | undefined {
  if (password === '') return 'ErrorPasswordRequired'
  if (password.length < 8) return 'ErrorPassword'
  return (strict ? strictPassword : plainPassword).test(password) ? undefined : 'InvalidFormat'
}

/**
 * A pattern as sites send it, bare or between delimiters, which can be any sign that stands at both ends. Undefined if it is
 * empty or cannot be read.
 */
export function siteRegex(pattern: string): RegExp | undefined {
  const [, , bare = pattern, flags = ''] = /^([^A-Za-z\d\s\\])(.+)\1([a-z]*)$/.exec(pattern.trim()) ?? []
  try {
    return bare === '' ? undefined : new RegExp(bare, flags.includes('i') ? 'i' : '')
  } catch {
    return undefined
  }
}
