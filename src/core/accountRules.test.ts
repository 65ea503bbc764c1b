import { expect, test } from 'vitest'
import { emailError, passwordError, passwordPattern, siteRegex } from './accountRules.ts'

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

test("a site's pattern is read bare and between delimiters, and a broken one harms nobody", () => {
  expect(siteRegex('/^[a-z]{3}$/i')?.source).toBe('^[a-z]{3}$')
  expect(siteRegex('^[a-z]{3}$')?.source).toBe('^[a-z]{3}$')
  expect(siteRegex('/^[a-z{3}$(/')).toBeUndefined()
  expect(passwordPattern('').test('pelukawi8!')).toBe(true)
})
