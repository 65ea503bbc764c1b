import type { JsonRecord } from '@/core/read.ts'
import { accentsOn, tintOf } from './accents.ts'
import {
  average,
  coloursOf,
  contrastOf,
  hasHue,
  inkOn,
  leastContrast,
  legible,
  pageColours,
  readable,
  recolour,
  standOut
} from './colour.ts'
import { propertiesOf } from './properties.ts'
import { type Colours, type Filled, type Variable, variables } from './variables.ts'

/** How much a fill has to differ from what it stands on, and how well the words on it can be read. */
const fills = {
  button: { seen: 1.5, contrast: 3 },
  tile: { seen: 1, contrast: 4.5 },
  band: { seen: 1, contrast: 3, reach: 0.7 },
  row: { seen: 1, contrast: 4.5, reach: 0.9 },
  box: { seen: 1.04, contrast: 4.5, reach: 1 }
}

const texts = [
  ...['title', 'tab', 'amount', 'icon', 'label', 'link'].map((name) => [`--${name}`, 'currentcolor']),
  ['--paint', 'linear-gradient(currentcolor 0 0)'],
  // Where these are not named, a style sheet takes something else.
  ...['busy-button', 'extra-button', 'check', 'choice', 'other-choice'].flatMap((name) => [
    [`--${name}`, 'initial'],
    [`--${name}-ink`, 'initial']
  ]),
  ...['field-hint', 'field-caret', 'check-line', 'card-line'].map((name) => [`--${name}`, 'initial'])
]

let palette: JsonRecord = {}
let baseFileUrl = ''

/** The first value among the keys that can be told from the ground. */
function choose(keys: string | string[] = [], ground: string[] = [], contrast = 1): unknown {
  const beneath = average(ground)
  return [keys]
    .flat()
    .map((key) => palette[key])
    .find((value) => {
      const colours = coloursOf(value, beneath)
      return colours.length > 0 && contrastOf(average(colours), beneath) >= contrast
    })
}

/** What fills a variable, and the ink on it. */
function fillOf(
  name: Filled,
  colours: Colours,
  ground: string[],
  text?: string
): [fill: unknown, ink: string] | undefined {
  const beneath = average(ground)
  const { seen, ...words } = fills[variables[name]]
  const value = choose(colours[name], ground, name === 'accent' ? 2 : seen)
  const [ink] = coloursOf(choose(colours[`${name}-ink`], ground), beneath)
  if (value === undefined) return ink && 'reach' in words ? [undefined, readable(ink, tintOf(ground, text))] : undefined
  // These draw thin lines too, which a gradient cannot do.
  const fill = name === 'accent' || name === 'check' ? average(coloursOf(value)) : value
  const [shown, label] = legible(fill, ink, { ...words, beneath })
  // A button that gives way must not sink into what it stands on.
  const isLost = seen > 1.2 && contrastOf(average(coloursOf(shown, beneath)), beneath) < seen
  return isLost ? [fill, readable(ink, [average(coloursOf(fill, beneath))], words.contrast)] : [shown, label]
}

/** The variables as they can be seen and read on a ground, whose own text may have a colour too. */
function variablesOn(ground: string[], colours: Colours, text?: string): Record<string, string> {
  const beneath = average(ground)
  const contrast = (value: unknown) => contrastOf(average(coloursOf(value, beneath)), beneath)
  // What a panel does not name, it does not take from what lies around it either.
  const found: Record<string, string> = Object.fromEntries([...texts, ...accentsOn(ground, palette, text)])
  const set = (name: string, value: unknown) => {
    for (const [property, css] of propertiesOf(name, value, baseFileUrl)) {
      // What has no corners or rim of its own has those of its kind; what has some round corners stands free here.
      const [corner = css] = /(?<=^0px 0px )\d+px|^\d+px(?= \d)/.exec(css) ?? []
      if (!['0px', 'none', '0 solid transparent'].includes(css))
        found[property] = property.endsWith('-radius') ? corner : css
    }
  }

  for (const name of Object.keys(colours).filter((name) => name in variables) as Variable[]) {
    const kind = variables[name]
    if (kind in fills) {
      const [fill, ink] = fillOf(name as Filled, colours, ground, text) ?? []
      // Beside the one thing to do no other button may be as loud.
      if (!ink || (name === 'other-button' && contrast(fill) * 2.5 > contrast(found['--button']))) continue
      if (fill) set(name, fill)
      // Only where the background can be seen does its content need room around it.
      if (fill && name === 'ground') found['--ground-padding'] = 'var(--space-3)'
      found[`--${name}-ink`] = ink
      continue
    }
    if (kind === 'hint' || kind === 'caret') {
      const [fill, ink] = fillOf('field', colours, ground, text) ?? []
      const field = fill ? coloursOf(fill, beneath) : ground
      const [colour] = coloursOf(choose(colours[name], field), beneath)
      if (!colour || !hasHue(colour)) continue
      const shown = readable(colour, field, kind === 'hint' ? 4.5 : 3)
      // A hint must not look like typed text, as a grey one would, too, once it is readable.
      if (kind === 'caret' || leastContrast(shown, field) * 1.3 < leastContrast(ink ?? inkOn(field), field))
        found[`--${name}`] = shown
      continue
    }
    const value = choose(colours[name], ground, kind === 'mark' ? 1.5 : 1)
    if (value === undefined) continue
    const colour = average(coloursOf(value, beneath))
    if (kind === 'mark') set(name, value)
    if (kind === 'text') found[`--${name}`] = readable(colour, ground)
    if (kind === 'bold') found[`--${name}`] = readable(colour, ground, 3)
    if (kind === 'paint')
      set(
        name,
        recolour(typeof value === 'string' ? [value] : value, (stop) => readable(stop, ground, 3))
      )
    if (kind === 'line') {
      const needed = name === 'line' || name === 'track' ? 1.2 : 1.6
      if (hasHue(colour) || contrast(value) >= needed) found[`--${name}`] = standOut(colour, ground, needed)
    }
  }
  return found
}

const sheet = new CSSStyleSheet()
const worn = new Map<string, Colours>()

/** Colours an element and all in it: `<section {...wear('jackpot', colours)}>`. A name stands for the same keys for ever. */
export function wear(name: string, colours: Colours): { 'data-colours': string } {
  if (!worn.has(name)) {
    worn.set(name, colours)
    write(name, colours)
  }
  return { 'data-colours': name }
}

function write(name: string, colours: Colours): void {
  const { ground, band, plate, ...rest } = colours
  const selector = `[data-colours="${name}"]`
  const add = (selector: string, variables: Record<string, string>) => {
    const properties = Object.entries(variables).map((property) => property.join(':'))
    sheet.insertRule(`${selector}{${properties.join(';')}}`, sheet.cssRules.length)
  }
  const filled = (name: Filled, on: string[]) => {
    const [fill] = fillOf(name, colours, on) ?? []
    return fill ? coloursOf(fill, average(on)) : undefined
  }
  const page = pageColours(palette)
  // Where the look has no ground for it, or one like the page, a panel stands on the page or on a tint of it.
  const own = filled('ground', page) ?? filled('band', page) ?? (ground ? [...page, ...tintOf(page)] : page)
  const [, ownInk] = fillOf('ground', colours, page) ?? fillOf('band', colours, page) ?? []
  const { 'ground-ink': groundInk, 'band-ink': bandInk, ...inner } = rest
  add(selector, {
    ...((ground || band) && variablesOn(page, { ground, 'ground-ink': groundInk, band, 'band-ink': bandInk })),
    ...variablesOn(own, { ...inner, plate }, ownInk)
  })
  if (!plate) return
  const card = filled('plate', own) ?? tintOf(own, ownInk)
  const [, cardInk] = fillOf('plate', colours, own, ownInk) ?? []
  add(`${selector} .plate`, variablesOn(card, inner, cardInk))
}

/** All that is worn changes with the look. Returns the sheet, for the page to take on. */
export function wearLook(look: JsonRecord, files: string): CSSStyleSheet {
  palette = look
  baseFileUrl = files
  sheet.replaceSync('')
  for (const [name, colours] of worn) write(name, colours)
  return sheet
}
