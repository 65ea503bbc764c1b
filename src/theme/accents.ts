import type { JsonRecord } from '@/core/read.ts'
import { average, coloursOf, contrastOf, hasHue, legible, readable } from './colour.ts'

/** Each look has several colours that could be its accent. Some are the page's own, and greys look unusable. */
const candidates = [
  'colorRegisterScreenSubmitBtnBg',
  'colorWithdrawalScreenSubmitBtnBg',
  'colorDepositScreenRadioBoxSelected',
  'colorDetailScreenSelectedTab',
  'colorGameScreenHeader'
]

/** What stands out on a ground, wherever nothing else is named: buttons and what is chosen, what is wrong or right. */
export function accentsOn(ground: string[], palette: JsonRecord): Record<string, string> {
  const beneath = average(ground)
  const seen = candidates
    .flatMap((key) => coloursOf(palette[key]))
    .filter((colour) => contrastOf(colour, beneath) >= 1.6)
  const [accent, ink] = legible(seen.find(hasHue) ?? seen[0] ?? '#2f6fed')
  return {
    '--accent': accent,
    '--accent-ink': ink,
    '--button': accent,
    '--button-ink': ink,
    '--bad': readable('#ff3b30', ground, 3),
    '--good': readable('#12b76a', ground, 3)
  }
}
