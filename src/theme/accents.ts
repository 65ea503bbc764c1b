import { type JsonRecord, text } from '@/core/read.ts'
import { colourOf, contrastOf, partsOf } from './readable.ts'

// The colour of buttons, ticks and chosen things. Each look has several that could be meant; some of them are the
// page's own colour, and some bear no readable text.

const candidates = [
  'colorRegisterScreenSubmitBtnBg',
  'colorWithdrawalScreenSubmitBtnBg',
  'colorDepositScreenRadioBoxSelected',
  'colorDetailScreenSelectedTab',
  'colorGameScreenHeader'
]

/** A look's accent and the text on it: on its pages, on the sheets above them, and on the panel of the account. */
export function accentsOf(palette: JsonRecord): [name: string, value: string][] {
  const colours = candidates
    .map((key) => text(palette[key]).toLowerCase())
    .filter((value) => /^#[\da-f]{6}$/.test(value))
  const on = (ground: unknown) => {
    const page = /^#[\da-f]{6}$/i.test(text(ground)) ? text(ground) : '#26384d'
    const seen = colours.filter((colour) => contrastOf(colour, page) >= 1.6)
    return withText(seen.find(isColourful) ?? seen[0] ?? '#2f6fed')
  }
  const [accent, ink] = on(palette.colorAppBgOne)
  const [sheetAccent, sheetInk] = on(palette.warningDialogBg)
  const [drawerAccent, drawerInk] = on(palette.colorLoginBg)
  return [
    // Keyboards, filled-in fields and scroll bars come in two colours.
    ['color-scheme', isLight(text(palette.colorAppBgOne)) ? 'light' : 'dark'],
    ['--accent', accent],
    ['--accent-ink', ink],
    ['--sheet-accent', sheetAccent],
    ['--sheet-accent-ink', sheetInk],
    ['--drawer-accent', drawerAccent],
    ['--drawer-accent-ink', drawerInk],
    ...(hidesSignals(text(palette.colorAppBgOne)) ? inTextColour('--bad', '--good') : []),
    ...(hidesSignals(text(palette.colorLoginBg)) ? inTextColour('--drawer-bad', '--drawer-good') : [])
  ]
}

export const isLight = (page: string): boolean => contrastOf(page, '#000000') > contrastOf(page, '#ffffff')

/** A grey, however light, looks like something that cannot be used. */
function isColourful(colour: string): boolean {
  const parts = partsOf(colour)
  return Math.max(...parts) - Math.min(...parts) >= 60
}

/** On a ground that is neither dark nor light nobody can read red or green. */
const hidesSignals = (page: string): boolean =>
  page !== '' && contrastOf(page, '#ffffff') < 7 && contrastOf(page, '#000000') < 12

const inTextColour = (...names: string[]): [string, string][] => names.map((name) => [name, 'currentcolor'])

/** White where it can nearly be read, on a slightly deeper fill; black on all lighter ones. */
function withText(fill: string): [fill: string, ink: string] {
  if (contrastOf(fill, '#ffffff') < 3) return [fill, '#000000']
  let deeper = fill
  while (contrastOf(deeper, '#ffffff') < 4.5) deeper = deepen(deeper)
  return [deeper, '#ffffff']
}

const deepen = (colour: string): string => colourOf(partsOf(colour).map((part) => part * 0.96))
