import type { JsonRecord } from '@/core/read.ts'
import {
  average,
  coloursOf,
  contrastOf,
  ensureContrast,
  hasHue,
  minContrast,
  mix,
  readable,
  readablePair,
  textColourOn
} from './colour.ts'

/** Each look has several colours that could be its accent. Some are the page's own, and greys look unusable. */
const candidates = [
  'colorRegisterScreenSubmitBtnBg',
  'colorWithdrawalScreenSubmitBtnBg',
  'colorDepositScreenRadioBoxSelected',
  'colorDetailScreenSelectedTab',
  'colorGameScreenHeader'
]

/** Text with less contrast does not fade, and boxes are tinted away from its colour. */
const isScarce = (text: string, background: string[]) => minContrast(text, background) < 8

/** The background of a box without a colour of its own. */
export function tintOf(background: string[], text = textColourOn(background)): string[] {
  const tint = isScarce(text, background) ? textColourOn([text]) : text
  return background.map((colour) => mix(colour, tint, 0.08))
}

/** What holds on a background wherever nothing else is named: buttons and what is chosen, what is wrong or right. */
export function accentVariables(
  background: string[],
  palette: JsonRecord,
  text = textColourOn(background)
): [name: string, value: string][] {
  const beneath = average(background)
  const all = candidates.flatMap((key) => coloursOf(palette[key]))
  const seen = all.filter((colour) => contrastOf(colour, beneath) >= 1.6)
  const own = seen.find(hasHue) ?? seen[0] ?? ensureContrast(all.find(hasHue) ?? text, background, 2)
  const [accent, textColour] = readablePair(own)
  const [loader = accent] = coloursOf(palette.colorLoader)
  const [error = '#ff3b30'] = coloursOf(palette.colorErrorText)
  const scarce = isScarce(text, background)
  return [
    ['--accent', accent],
    ['--on-accent', textColour],
    ['--button', accent],
    ['--on-button', textColour],
    ['--loader', readable(loader, background, 3)],
    ['--error-text', readable(error, background)],
    // These speak by their hue, so they change no more than they must.
    ['--error', ensureContrast('#ff3b30', background, 4.5)],
    ['--success', ensureContrast('#12b76a', background, 4.5)],
    ['--gold', ensureContrast('#c6a15b', background, 3)],
    ['--muted', scarce ? '1' : '0.8'],
    ['--tint', `color-mix(in srgb, ${scarce ? textColourOn([text]) : 'currentcolor'} 8%, transparent)`]
  ]
}
