import { expect, test } from 'vitest'
import { accentVariables } from './accents.ts'

test.each([
  ['the first colour that is visible on the page becomes the accent', ['#152537', '#fdb813'], '#fdb813'],
  ['a colour is preferred to a grey', ['#dddddd', '#3598c2'], '#3598c2'],
  ['a colour that is too close to the page gets lighter', ['#122a6e', '#101529'], '#384c85']
])('%s', (_, [first, second], expected) => {
  const palette = { colorRegisterScreenSubmitBtnBg: first, colorWithdrawalScreenSubmitBtnBg: second }
  expect(new Map(accentVariables(['#101529'], palette)).get('--accent')).toEqual(expected)
})
