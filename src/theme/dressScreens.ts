/*
 * Works out the CSS custom properties of each screen, adjusted to what lies behind them, and
 * inserts them as rules into the given sheet. dressScreens() picks the ground and queues one rule
 * for the screen, and another for its .plate if a key of the plate has a colour. Each queued
 * callback then has coloursOn() lay the screen's own colours over those from accentsOn().
 */
import type { JsonRecord } from '@/core/read.ts'
import { accentsOn } from './accents.ts'
import { average, coloursOf, contrastOf, hasHue, legible, pageColours, readable, standOut } from './colour.ts'
import { propertiesOf } from './properties.ts'
import { type Screen, screens } from './screens.ts'

/** The variables of a screen, as they can be seen and read on a ground. */
function coloursOn(ground: string[], screen: Screen, palette: JsonRecord): Record<string, string> {
  const beneath = average(ground)
  const contrast = (value: unknown) => contrastOf(average(coloursOf(value, beneath)), beneath)
  // Keeps the order of the keys and drops those without a colour, so that callers can take the
  // first value that suits.
  const valuesOf = (variable: keyof Screen) =>
    [screen[variable] ?? []].flat().flatMap((key) => (coloursOf(palette[key]).length > 0 ? [palette[key]] : []))
  const colourOf = (variable: keyof Screen) => coloursOf(valuesOf(variable)[0], beneath)[0]
  const found = accentsOn(ground, palette)
  let main: unknown = found['--button']
  const fill = (name: string, value: unknown) => {
    // Of a decoration only what fills it.
    const [[, css] = []] = propertiesOf(name, value)
    if (css) found[`--${name}`] = css
  }

  // The order matters: button has to replace main before other-button is compared with it. If main
  // has a contrast of 6, another button passes up to 5, as 5 × 1.2 is not above 6.
  for (const name of ['accent', 'button', 'other-button'] as const) {
    const own = valuesOf(name).find((value) => contrast(value) >= (name === 'accent' ? 2 : 1.5))
    // Beside the one thing to do no other button may be as loud.
    if (!own || (name === 'other-button' && contrast(own) * 1.2 > contrast(main))) continue
    if (name === 'button') main = own
    // The accent draws thin lines too, which a gradient cannot do.
    const [shown, ink] = legible(name === 'accent' ? average(coloursOf(own)) : own, colourOf(`${name}-ink`))
    fill(name, shown)
    found[`--${name}-ink`] = ink
  }
  for (const name of ['plate', 'value', 'field'] as const) {
    const own = valuesOf(name).find((value) => contrast(value) >= 1.05)
    const ink = colourOf(`${name}-ink`)
    if (own) fill(name, own)
    if (own || ink) found[`--${name}-ink`] = readable(ink, own ? coloursOf(own, beneath) : ground)
  }
  for (const name of ['title', 'label', 'tab'] as const) {
    const own = colourOf(name)
    if (own) found[`--${name}`] = readable(own, ground, name === 'label' ? 4.5 : 3)
  }
  for (const name of ['line', 'field-line', 'field-focus'] as const) {
    const own = colourOf(name)
    const needed = name === 'line' ? 1.2 : 1.6
    // A grey field-line with a contrast of 1.4 is dropped for being below 1.6; as line the same
    // grey passes 1.2.
    if (own && (hasHue(own) || contrast(own) >= needed)) found[`--${name}`] = standOut(own, ground, needed)
  }
  return found
}

/** Writes the rules of all screens while the phone has nothing better to do. */
export function dressScreens(palette: JsonRecord, sheet: CSSStyleSheet): void {
  const page = pageColours(palette)
  const add = (selector: string, ground: string[], screen: Screen) =>
    requestIdleCallback(
      () => {
        const properties = Object.entries(coloursOn(ground, screen, palette)).map(([name, value]) => `${name}:${value}`)
        // Without an index the rule goes to the front, so among rules of equal specificity the one
        // inserted first wins.
        sheet.insertRule(`${selector}{${properties.join(';')}}`)
      },
      { timeout: 1000 }
    )
  add('.sheet', coloursOf(palette.warningDialogBg ?? '#FFFFFF'), {})
  for (const [name, { plate, ...screen }] of Object.entries<Screen>(screens)) {
    const ground = name === 'account' ? coloursOf(palette.colorLoginBg ?? '#061348') : page
    add(`[data-colours=${name}]`, ground, { ...screen, plate })
    const card = [plate ?? []].flat().find((key) => coloursOf(palette[key]).length > 0)
    // Inside the plate its fill, laid over the ground, becomes the new ground, and the screen is
    // passed without its plate.
    if (card) add(`[data-colours=${name}] .plate`, coloursOf(palette[card], average(ground)), screen)
  }
}
