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
import type { Palette, ThemeKey } from './variables.ts'

/** The accent of a theme can be under any of these keys. Some may hold the page's own colour, or a grey that looks disabled. */
const candidates: ThemeKey[] = [
  'colorRegisterScreenSubmitBtnBg',
  'colorWithdrawalScreenSubmitBtnBg',
  'colorDepositScreenRadioBoxSelected',
  'colorDetailScreenSelectedTab',
  'colorGameScreenHeader'
]

/** Below a contrast of 8, secondary text is not faded, and tints do not take the text's colour: both would cost contrast. */
const isLowContrast = (textColour: string, background: string[]) => minContrast(textColour, background) < 8

/** The background of a box without a colour of its own. */
export function tintOf(background: string[], textColour = textColourOn(background)): string[] {
  const tint = isLowContrast(textColour, background) ? textColourOn([textColour]) : textColour
  return background.map((colour) => mix(colour, tint, 0.08))
}

/** The default variables for a background. Screens and panels override some of them. */
export function accentVariables(
  background: string[],
  palette: Palette,
  textColour = textColourOn(background)
): [name: string, value: string][] {
  const beneath = average(background)
  const colours = candidates.flatMap((key) => coloursOf(palette[key]))
  const visible = colours.filter((colour) => contrastOf(colour, beneath) >= 1.6)
  const [accent, onAccent] = readablePair(
    visible.find(hasHue) ?? visible[0] ?? ensureContrast(colours.find(hasHue) ?? textColour, background, 2)
  )
  const [loader = accent] = coloursOf(palette.colorLoader)
  const [error = '#ff3b30'] = coloursOf(palette.colorErrorText)
  const lowContrast = isLowContrast(textColour, background)
  return [
    ['--accent', accent],
    ['--on-accent', onAccent],
    ['--button', accent],
    ['--on-button', onAccent],
    ['--loader', readable(loader, background, 3)],
    ['--error-text', readable(error, background)],
    // Players know these by their hue. `readable` could turn them black or white.
    ['--error', ensureContrast('#ff3b30', background, 4.5)],
    ['--success', ensureContrast('#12b76a', background, 4.5)],
    ['--gold', ensureContrast('#c6a15b', background, 3)],
    ['--muted', lowContrast ? '1' : '0.8'],
    ['--tint', `color-mix(in srgb, ${lowContrast ? textColourOn([textColour]) : 'currentcolor'} 8%, transparent)`]
  ]
}
