import { expect, test } from 'vitest'
import { accentVariables } from './accents.ts'

test.each([
  ['the first colour that stands out is taken', ['#152537', '#fdb813'], '#fdb813'],
  ['a colour goes before a lighter grey', ['#dddddd', '#3598c2'], '#3598c2'],
  ['one that is hidden by the page comes to light', ['#122a6e', '#101529'], '#384c85']
])('%s', (_, [first, second], expected) => {
  const palette = { colorRegisterScreenSubmitBtnBg: first, colorWithdrawalScreenSubmitBtnBg: second }
  expect(new Map(accentVariables(['#101529'], palette)).get('--accent')).toEqual(expected)
})
