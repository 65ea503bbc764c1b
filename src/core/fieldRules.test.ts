import { expect, test } from 'vitest'
import { emailError, nationalNumber, passwordError, siteRegex, splitPhone } from './fieldRules.ts'

test.each([
  ['', false, 'ErrorPasswordRequired'],
  ['abc12', false, 'ErrorPassword'],
  ['pelukawi83', false, undefined],
  ['pelukawi8!', false, undefined],
  ['peluk awi83', false, 'InvalidFormat'],
  ['a1'.repeat(10), false, undefined],
  [`${'a1'.repeat(10)}a`, false, 'InvalidFormat'],
  ['pelukawi83', true, 'InvalidFormat'],
  ['pelukawi!!', true, 'InvalidFormat'],
  ['pelukawi8!', true, undefined]
])('the password "%s" (strict: %s): %s', (password, strict, error) => {
  expect(passwordError(password, strict)).toBe(error)
})

test.each([
  ['rani@mail.co.id', undefined],
  ['Rani.K+bet@MAIL.example', undefined],
  ['rani@mail', 'EmailValidationError1'],
  ['rani mail@x.id', 'EmailValidationError1'],
  ['', 'EmailValidationError']
])('the address "%s": %s', (email, error) => {
  expect(emailError(email)).toBe(error)
})

test.each(['^[a-z]{3}$', '/^[a-z]{3}$/', '|^[a-z]{3}$|', '%^[a-z]{3}$%u', '_^[a-z]{3}$_'])(
  "a site's pattern is read bare and between any delimiter: %s",
  (pattern) => expect(siteRegex(pattern)).toEqual(/^[a-z]{3}$/)
)

test.each(['/^[a-z]{3}$/i', '/^[\\x21-\\x7e\\@]+$/', '/^\\\\A$/'])('a pattern keeps its meaning: %s', (pattern) => {
  expect(`/${siteRegex(pattern)?.source}/${siteRegex(pattern)?.flags}`).toBe(pattern)
})

test.each(['', '/^[a-z{3}$(/', '/\\A[a-z]+\\z/', '/^\\pL+$/u', '/^[\\p{L} ]+$/u', '/^[\\w ]+$/u', '/^[[:alpha:]]+$/D'])(
  'a pattern that would never match here is no rule: "%s"',
  (pattern) => expect(siteRegex(pattern)).toBeUndefined()
)

test.each([
  ['6281290017399', '62', '81290017399'],
  ['81290017399', '62', '81290017399'],
  ['628123', '62', '628123'],
  ['6281290017399', '60', '6281290017399']
])('the phone number "%s" after +%s is %s', (typed, diallingCode, number) => {
  expect(nationalNumber(typed, diallingCode)).toBe(number)
})

test.each([
  ['+62 812-3456-7800', '62', '81234567800'],
  ['(+84) 912 345 678', '84', '912345678'],
  ['+', undefined, '+'],
  ['+8', undefined, '+8'],
  ['+84', '84', ''],
  ['0812 3456 7800', undefined, '081234567800'],
  ['+1 202 555 0100', undefined, '12025550100'],
  ['', undefined, '']
])('"%s" has the dialling code %s and the number "%s"', (phone, diallingCode, number) => {
  expect(splitPhone(phone, ['', '62', '84'])).toEqual({ diallingCode, number })
})
