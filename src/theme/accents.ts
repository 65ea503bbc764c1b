import type { JsonRecord } from '@/core/read.ts'
import {
  average,
  coloursOf,
  contrastOf,
  hasHue,
  inkOn,
  leastContrast,
  legible,
  mix,
  readable,
  standOut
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
const isScarce = (text: string, ground: string[]) => leastContrast(text, ground) < 8

/** The background of a box without a colour of its own. */
export function tintOf(ground: string[], text = inkOn(ground)): string[] {
  const tint = isScarce(text, ground) ? inkOn([text]) : text
  return ground.map((colour) => mix(colour, tint, 0.08))
}

/** What holds on a ground wherever nothing else is named: buttons and what is chosen, what is wrong or right. */
export function accentsOn(
  ground: string[],
  palette: JsonRecord,
  text = inkOn(ground)
): [name: string, value: string][] {
  const beneath = average(ground)
  const all = candidates.flatMap((key) => coloursOf(palette[key]))
  const seen = all.filter((colour) => contrastOf(colour, beneath) >= 1.6)
  const own = seen.find(hasHue) ?? seen[0] ?? standOut(all.find(hasHue) ?? text, ground, 2)
  const [accent, ink] = legible(own)
  const [loader = accent] = coloursOf(palette.colorLoader)
  const [error = '#ff3b30'] = coloursOf(palette.colorErrorText)
  const scarce = isScarce(text, ground)
  return [
    ['--accent', accent],
    ['--accent-ink', ink],
    ['--button', accent],
    ['--button-ink', ink],
    ['--loader', readable(loader, ground, 3)],
    ['--error-text', readable(error, ground)],
    // These speak by their hue, so they change no more than they must.
    ['--bad', standOut('#ff3b30', ground, 4.5)],
    ['--good', standOut('#12b76a', ground, 4.5)],
    ['--gold', standOut('#c6a15b', ground, 3)],
    ['--quiet', scarce ? '1' : '0.8'],
    ['--tint', `color-mix(in srgb, ${scarce ? inkOn([text]) : 'currentcolor'} 8%, transparent)`]
  ]
}
