import { expect, test } from 'vitest'
import { accentsOn } from './accents.ts'

test.each([
  ['the first colour that stands out is taken', '#101529', ['#152537', '#fdb813'], '#fdb813'],
  ['a colour goes before a lighter grey', '#101529', ['#dddddd', '#3598c2'], '#3598c2'],
  ['a look without any gets a blue', '#101529', ['#101529'], '#2f6fed']
])('%s', (_, page, [first, second], expected) => {
  const palette = { colorRegisterScreenSubmitBtnBg: first, colorWithdrawalScreenSubmitBtnBg: second }
  expect(accentsOn([page], palette)['--accent']).toEqual(expected)
})
