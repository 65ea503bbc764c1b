import { expect, test } from 'vitest'
import { accentsOf } from './accents.ts'

test.each([
  ['the first colour that stands out is taken', '#101529', ['#152537', '#fdb813'], ['#fdb813', '#000000']],
  ['a fill too light for white text is deepened', '#101529', ['#5e84e2'], ['#5273c6', '#ffffff']],
  ['a look without any gets a blue', '#101529', ['#101529'], ['#2f6fed', '#ffffff']]
])('%s', (_, page, [first, second], expected) => {
  const palette = {
    colorAppBgOne: page,
    colorRegisterScreenSubmitBtnBg: first,
    colorWithdrawalScreenSubmitBtnBg: second
  }
  const accents = Object.fromEntries(accentsOf(palette))
  expect([accents['--accent'], accents['--accent-ink']]).toEqual(expected)
})

test('the account panel has an accent that stands out on it, and signals that can be read there', () => {
  const palette = { colorAppBgOne: '#101529', colorLoginBg: '#C1480E', colorRegisterScreenSubmitBtnBg: '#C8500F' }
  const accents = Object.fromEntries(accentsOf({ ...palette, colorGameScreenHeader: '#FDB813' }))
  expect(accents).toMatchObject({ '--drawer-accent': '#fdb813', '--drawer-bad': 'currentcolor' })
  expect(accents['--accent']).not.toBe('#fdb813')
})
