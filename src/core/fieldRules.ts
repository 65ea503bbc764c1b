import type { TextKey } from '@/locales/keys.ts'

// Rules for new user names, e-mail addresses, phone numbers and passwords. Each returns the error, or undefined.

export const userNameError = (userName: string): TextKey | undefined => {
  if (userName === '') return 'UserNameValidationError'
  return userName.length < 6 ? 'UserNameValidationError1' : undefined
}

/** For `clean` of a text field. */
export const lettersAndDigits = (text: string): string => text.replace(/[^a-zA-Z0-9]/g, '')
export const onlyDigits = (text: string): string => text.replace(/\D/g, '')

export const emailError = (email: string): TextKey | undefined => {
  if (email === '') return 'EmailValidationError'
  return /^[\w.!#$%&'*+/=?^`{|}~-]+@[a-z\d-]+\.[a-z]+/i.test(email) ? undefined : 'EmailValidationError1'
}

export const phoneError = (phone: string): TextKey | undefined => {
  if (phone === '') return 'PhoneValidationError'
  if (phone.length < 5) return 'PhoneValidationError3'
  return phone.length > 20 ? 'PhoneValidationError1' : undefined
}

/**
 * Separates the country code from a number such as "+62 812-3456-7800", which may be typed, pasted, filled in by the phone or
 * part of a profile. The forms show the code beside the number.
 */
export function splitPhone(phone: string, diallingCodes: string[]): { diallingCode?: string; number: string } {
  const typed = phone.replace(/[^+\d]/g, '')
  const diallingCode = diallingCodes.find((code) => code !== '' && typed.startsWith(`+${code}`))
  if (diallingCode) return { diallingCode, number: onlyDigits(typed.slice(diallingCode.length + 1)) }
  // While the player types the code, it keeps its plus.
  const isIncomplete = diallingCodes.some((code) => `+${code}`.startsWith(typed))
  return { number: isIncomplete ? typed : onlyDigits(typed) }
}

export const withoutDiallingCode = (phone: string, diallingCode: string): string =>
  splitPhone(phone, [diallingCode]).number

/** The dialling code is sent separately. If the player has typed it into an Indonesian number, it is removed. */
export const nationalNumber = (phone: string, diallingCode: string): string =>
  diallingCode === '62' ? phone.replace(/^62(?=8\d{8})/, '') : phone

export const captchaError = (captcha: string): TextKey | undefined => {
  if (captcha === '') return 'ErrorCaptchaRequired'
  return captcha.length < 4 ? 'ErrorCaptchaLength' : undefined
}

const plainPassword = /^[A-Za-z\d!@#$%^&*()_+]{8,20}$/
/** Requires a letter, a digit and a special character. */
const strictPassword = /^(?=.*[a-zA-Z])(?=.*\d)(?=.*[!@#$%^&*()_+])[A-Za-z\d!@#$%^&*()_+]{8,20}$/

export function passwordError(password: string, strict: boolean): TextKey | undefined {
  if (password === '') return 'ErrorPasswordRequired'
  if (password.length < 8) return 'ErrorPassword'
  return (strict ? strictPassword : plainPassword).test(password) ? undefined : 'InvalidFormat'
}

/** Syntax that JavaScript does not have but accepts: it would read `\A` as the letter A. */
const foreignSyntax = /\\(?![bBdDsSwWfnrtv]|x[\dA-Fa-f]{2})[A-Za-z]|\[:\w+:\]/

/**
 * Reads a pattern of the site. It may have delimiters: any special character, the same at both ends. Undefined if the
 * pattern is empty or invalid, or would mean something else here.
 */
export function siteRegex(pattern: string): RegExp | undefined {
  const [, , bare = pattern, flags = ''] = /^([^A-Za-z\d\s\\])(.+)\1([A-Za-z]*)$/.exec(pattern.trim()) ?? []
  const syntax = bare.replaceAll('\\\\', '')
  // With the flag "u", `\w` includes the letters of all languages on the site, but not here.
  const isForeign = foreignSyntax.test(syntax) || (flags.includes('u') && /\\w/i.test(syntax))
  try {
    return bare === '' || isForeign ? undefined : new RegExp(bare, flags.includes('i') ? 'i' : '')
  } catch {
    return undefined
  }
}
