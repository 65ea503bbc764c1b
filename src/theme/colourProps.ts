import type { JsonRecord } from '@/core/read.ts'
import { accentVariables, tintOf } from './accents.ts'
import {
  average,
  coloursOf,
  contrastOf,
  ensureContrast,
  hasHue,
  minContrast,
  pageColours,
  readable,
  readablePair,
  recolour,
  textColourOn
} from './colour.ts'
import { propertiesOf } from './properties.ts'
import { type Colours, type Filled, type Variable, variables } from './variables.ts'

/** How much a fill has to differ from what it stands on, and how well the words on it can be read. */
const fills = {
  button: { seen: 1.5, contrast: 3 },
  tile: { seen: 1, contrast: 4.5 },
  toolbar: { seen: 1, contrast: 3, reach: 0.7 },
  row: { seen: 1, contrast: 4.5, reach: 0.9 },
  box: { seen: 1.04, contrast: 4.5, reach: 1 }
}

const texts = [
  ...['title', 'tab', 'amount', 'icon', 'label', 'link'].map((name) => [`--${name}`, 'currentcolor']),
  ['--title-gradient', 'linear-gradient(currentcolor 0 0)'],
  // Where these are not named, a style styleSheet takes something else.
  ...['busy-button', 'extra-button', 'check', 'choice', 'other-choice'].flatMap((name) => [
    [`--${name}`, 'initial'],
    [`--on-${name}`, 'initial']
  ]),
  ...['field-hint', 'field-caret', 'check-line', 'card-line'].map((name) => [`--${name}`, 'initial'])
]

let palette: JsonRecord = {}
let baseFileUrl = ''

/** The first value among the keys that can be told from the background. */
function choose(keys: string | string[] = [], background: string[] = [], contrast = 1): unknown {
  const beneath = average(background)
  return [keys]
    .flat()
    .map((key) => palette[key])
    .find((value) => {
      const colours = coloursOf(value, beneath)
      return colours.length > 0 && contrastOf(average(colours), beneath) >= contrast
    })
}

/** What fills a variable, and the textColour on it. */
function fillOf(
  name: Filled,
  colours: Colours,
  background: string[],
  text?: string
): [fill: unknown, textColour: string] | undefined {
  const beneath = average(background)
  const { seen, ...words } = fills[variables[name]]
  const value = choose(colours[name], background, name === 'accent' ? 2 : seen)
  const [textColour] = coloursOf(choose(colours[`on-${name}`], background), beneath)
  if (value === undefined)
    return textColour && 'reach' in words ? [undefined, readable(textColour, tintOf(background, text))] : undefined
  // These draw thin lines too, which a gradient cannot do.
  const fill = name === 'accent' || name === 'check' ? average(coloursOf(value)) : value
  const [shown, label] = readablePair(fill, textColour, { ...words, beneath })
  // A button that gives way must not sink into what it stands on.
  const isLost = seen > 1.2 && contrastOf(average(coloursOf(shown, beneath)), beneath) < seen
  return isLost ? [fill, readable(textColour, [average(coloursOf(fill, beneath))], words.contrast)] : [shown, label]
}

/** The variables as they can be seen and read on a background, whose own text may have a colour too. */
function variablesOn(background: string[], colours: Colours, text?: string): Record<string, string> {
  const beneath = average(background)
  const contrast = (value: unknown) => contrastOf(average(coloursOf(value, beneath)), beneath)
  // What a panel does not name, it does not take from what lies around it either.
  const found: Record<string, string> = Object.fromEntries([...texts, ...accentVariables(background, palette, text)])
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
      const [fill, textColour] = fillOf(name as Filled, colours, background, text) ?? []
      // Beside the one thing to do no other button may be as loud.
      if (!textColour || (name === 'other-button' && contrast(fill) * 2.5 > contrast(found['--button']))) continue
      if (fill) set(name, fill)
      // Only where the background can be seen does its content need room around it.
      if (fill && name === 'background') found['--background-padding'] = 'var(--space-3)'
      found[`--on-${name}`] = textColour
      continue
    }
    if (kind === 'hint' || kind === 'caret') {
      const [fill, textColour] = fillOf('field', colours, background, text) ?? []
      const field = fill ? coloursOf(fill, beneath) : background
      const [colour] = coloursOf(choose(colours[name], field), beneath)
      if (!colour || !hasHue(colour)) continue
      const shown = readable(colour, field, kind === 'hint' ? 4.5 : 3)
      // A hint must not look like typed text, as a grey one would, too, once it is readable.
      if (kind === 'caret' || minContrast(shown, field) * 1.3 < minContrast(textColour ?? textColourOn(field), field))
        found[`--${name}`] = shown
      continue
    }
    const value = choose(colours[name], background, kind === 'mark' ? 1.5 : 1)
    if (value === undefined) continue
    const colour = average(coloursOf(value, beneath))
    if (kind === 'mark') set(name, value)
    if (kind === 'text') found[`--${name}`] = readable(colour, background)
    if (kind === 'bold') found[`--${name}`] = readable(colour, background, 3)
    if (kind === 'gradient')
      set(
        name,
        recolour(typeof value === 'string' ? [value] : value, (stop) => readable(stop, background, 3))
      )
    if (kind === 'line') {
      const needed = name === 'line' || name === 'track' ? 1.2 : 1.6
      if (hasHue(colour) || contrast(value) >= needed) found[`--${name}`] = ensureContrast(colour, background, needed)
    }
  }
  return found
}

const styleSheet = new CSSStyleSheet()
const registered = new Map<string, Colours>()

/** Colours an element and all in it: `<section {...wear('jackpot', colours)}>`. A name stands for the same keys for ever. */
export function colourProps(name: string, colours: Colours): { 'data-colours': string } {
  if (!registered.has(name)) {
    registered.set(name, colours)
    write(name, colours)
  }
  return { 'data-colours': name }
}

function write(name: string, colours: Colours): void {
  const { background, toolbar, card, ...rest } = colours
  const selector = `[data-colours="${name}"]`
  const add = (selector: string, variables: Record<string, string>) => {
    const properties = Object.entries(variables).map((property) => property.join(':'))
    styleSheet.insertRule(`${selector}{${properties.join(';')}}`, styleSheet.cssRules.length)
  }
  const filled = (name: Filled, on: string[]) => {
    const [fill] = fillOf(name, colours, on) ?? []
    return fill ? coloursOf(fill, average(on)) : undefined
  }
  const page = pageColours(palette)
  // Where the look has no background for it, or one like the page, a panel stands on the page or on a tint of it.
  const own = filled('background', page) ?? filled('toolbar', page) ?? (background ? [...page, ...tintOf(page)] : page)
  const [, ownInk] = fillOf('background', colours, page) ?? fillOf('toolbar', colours, page) ?? []
  const { 'on-background': onBackground, 'on-toolbar': onToolbar, ...inner } = rest
  add(selector, {
    ...((background || toolbar) &&
      variablesOn(page, { background, 'on-background': onBackground, toolbar, 'on-toolbar': onToolbar })),
    ...variablesOn(own, { ...inner, card }, ownInk)
  })
  if (!card) return
  const cardFill = filled('card', own) ?? tintOf(own, ownInk)
  const [, onCard] = fillOf('card', colours, own, ownInk) ?? []
  add(`${selector} .card`, variablesOn(cardFill, inner, onCard))
}

/** All that is worn changes with the look. Returns the styleSheet, for the page to take on. */
export function updateColours(look: JsonRecord, files: string): CSSStyleSheet {
  palette = look
  baseFileUrl = files
  styleSheet.replaceSync('')
  for (const [name, colours] of registered) write(name, colours)
  return styleSheet
}
