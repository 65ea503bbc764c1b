import { type JsonRecord, text } from '../core/read.ts'
import { contrastOf } from './readable.ts'

// The colour of buttons, ticks and chosen things. Each look has several that could be meant; some of them are the
// page's own colour, and some bear no readable text.

const candidates = [
  'colorRegisterScreenSubmitBtnBg',
  'colorWithdrawalScreenSubmitBtnBg',
  'colorDepositScreenRadioBoxSelected',
  'colorDetailScreenSelectedTab',
  'colorGameScreenHeader'
]

/** A look's accent and the text on it, on its pages and on the sheets above them. */
export function accentsOf(palette: JsonRecord): [name: string, value: string][] {
  const colours = candidates
    .map((key) => text(palette[key]).toLowerCase())
    .filter((value) => /^#[\da-f]{6}$/.test(value))
  const on = (ground: unknown) => {
    const page = /^#[\da-f]{6}$/i.test(text(ground)) ? text(ground) : '#26384d'
    return withText(colours.find((colour) => contrastOf(colour, page) >= 1.6) ?? '#2f6fed')
  }
  const [accent, ink] = on(palette.colorAppBgOne)
  const [sheetAccent, sheetInk] = on(palette.warningDialogBg)
  return [
    ['--accent', accent],
    ['--accent-ink', ink],
    ['--sheet-accent', sheetAccent],
    ['--sheet-accent-ink', sheetInk]
  ]
}

/** White where it can nearly be read, on a slightly deeper fill; black on all lighter ones. */
function withText(fill: string): [fill: string, ink: string] {
  if (contrastOf(fill, '#ffffff') < 3) return [fill, '#000000']
  let deeper = fill
  while (contrastOf(deeper, '#ffffff') < 4.5) deeper = deepen(deeper)
  return [deeper, '#ffffff']
}

const deepen = (colour: string): string =>
  `#${[1, 3, 5]
    .map((at) => Math.floor(Number.parseInt(colour.slice(at, at + 2), 16) * 0.96).toString(16))
    .map((part) => part.padStart(2, '0'))
    .join('')}`
