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
import { type Colours, type Filled, type Palette, type ThemeKey, type Variable, variables } from './variables.ts'

/** For each kind of fill: the least contrast to its background, and what the label on it needs. */
const fills = {
  button: { fillContrast: 1.5, contrast: 3 },
  tile: { fillContrast: 1, contrast: 4.5 },
  toolbar: { fillContrast: 1, contrast: 3, reach: 0.7 },
  row: { fillContrast: 1, contrast: 4.5, reach: 0.9 },
  box: { fillContrast: 1.04, contrast: 4.5, reach: 1 }
}

/** Every panel sets these, so that it does not inherit the colours of the panel or page around it. */
const defaults = [
  ...['title', 'tab', 'amount', 'icon', 'label', 'link'].map((name) => [`--${name}`, 'currentcolor']),
  ['--title-gradient', 'linear-gradient(currentcolor 0 0)'],
  // With `initial`, the fallback in `var(--check, …)` applies.
  ...['busy-button', 'extra-button', 'check', 'choice', 'other-choice'].flatMap((name) => [
    [`--${name}`, 'initial'],
    [`--on-${name}`, 'initial']
  ]),
  ...['field-hint', 'field-caret', 'check-line', 'card-line'].map((name) => [`--${name}`, 'initial'])
]

let palette: Palette = {}
let baseFileUrl = ''

/** The value of the first key that has enough contrast to the background. */
function findValue(keys: ThemeKey | ThemeKey[] = [], background: string[] = [], contrast = 1): unknown {
  const beneath = average(background)
  return [keys]
    .flat()
    .map((key) => palette[key])
    .find((value) => {
      const colours = coloursOf(value, beneath)
      return colours.length > 0 && contrastOf(average(colours), beneath) >= contrast
    })
}

/** The fill of a variable and the text colour on it. The fill is undefined if the theme has a colour for the text only. */
function fillOf(
  name: Filled,
  colours: Colours,
  background: string[],
  textAround?: string
): [fill: unknown, textColour: string] | undefined {
  const beneath = average(background)
  const { fillContrast, ...labelOptions } = fills[variables[name]]
  const value = findValue(colours[name], background, name === 'accent' ? 2 : fillContrast)
  const [textColour] = coloursOf(findValue(colours[`on-${name}`], background), beneath)
  // Without a fill, bars, rows and boxes show a tint, so their text colour still counts. Buttons and tiles keep the defaults.
  if (value === undefined)
    return textColour && 'reach' in labelOptions
      ? [undefined, readable(textColour, tintOf(background, textAround))]
      : undefined
  // These also colour thin lines, which cannot have a gradient.
  const fill = name === 'accent' || name === 'check' ? average(coloursOf(value)) : value
  const [newFill, newTextColour] = readablePair(fill, textColour, { ...labelOptions, beneath })
  // If the new fill of a button is too close to the background, keep the old one and change the text instead.
  const isLost = fillContrast > 1.2 && contrastOf(average(coloursOf(newFill, beneath)), beneath) < fillContrast
  return isLost
    ? [fill, readable(textColour, [average(coloursOf(fill, beneath))], labelOptions.contrast)]
    : [newFill, newTextColour]
}

/** The colour of the hint or the caret in a field; undefined if the usual one is better. */
function fieldTextColour(
  name: 'field-hint' | 'field-caret',
  colours: Colours,
  background: string[],
  textAround?: string
): string | undefined {
  const beneath = average(background)
  const [fill, textColour] = fillOf('field', colours, background, textAround) ?? []
  const field = fill ? coloursOf(fill, beneath) : background
  const [colour] = coloursOf(findValue(colours[name], field), beneath)
  if (!colour || !hasHue(colour)) return undefined
  if (name === 'field-caret') return readable(colour, field, 3)
  const hint = readable(colour, field)
  // With nearly the contrast of typed text, a hint would look like it.
  const isDistinct = minContrast(hint, field) * 1.3 < minContrast(textColour ?? textColourOn(field), field)
  return isDistinct ? hint : undefined
}

/** The CSS variables of one value, without empty ones: for those, the style sheet of the component has a fallback. */
function cssVariables(name: string, value: unknown): [name: string, css: string][] {
  return propertiesOf(name, value, baseFileUrl)
    .filter(([, css]) => !['0px', 'none', '0 solid transparent'].includes(css))
    .map(([property, css]) => {
      if (!property.endsWith('-radius')) return [property, css]
      // Some themes round only the upper or the lower corners. Here the box touches nothing, so all are rounded.
      const [radius = css] = /(?<=^0px 0px )\d+px|^\d+px(?= \d)/.exec(css) ?? []
      return [property, radius]
    })
}

/** All variables for what is on a background, adjusted so that it is visible and readable there. */
function variablesOn(background: string[], colours: Colours, textAround?: string): Record<string, string> {
  const beneath = average(background)
  const contrast = (value: unknown) => contrastOf(average(coloursOf(value, beneath)), beneath)
  const result: Record<string, string> = Object.fromEntries([
    ...defaults,
    ...accentVariables(background, palette, textAround)
  ])
  const set = (name: string, value: unknown) => Object.assign(result, Object.fromEntries(cssVariables(name, value)))

  for (const name of Object.keys(colours).filter((name) => name in variables) as Variable[]) {
    const kind = variables[name]
    if (kind in fills) {
      const [fill, textColour] = fillOf(name as Filled, colours, background, textAround) ?? []
      if (!textColour) continue
      // Skip a secondary colour with more than 40% of the contrast of the primary button: the two would compete.
      if (name === 'other-button' && contrast(fill) * 2.5 > contrast(result['--button'])) continue
      if (fill) set(name, fill)
      // The content needs a distance to the edges of its background if these are visible.
      if (fill && name === 'background') result['--background-padding'] = 'var(--space-3)'
      result[`--on-${name}`] = textColour
      continue
    }
    if (name === 'field-hint' || name === 'field-caret') {
      const colour = fieldTextColour(name, colours, background, textAround)
      if (colour) result[`--${name}`] = colour
      continue
    }
    const value = findValue(colours[name], background, kind === 'mark' ? 1.5 : 1)
    if (value === undefined) continue
    const colour = average(coloursOf(value, beneath))
    if (kind === 'mark') set(name, value)
    if (kind === 'text') result[`--${name}`] = readable(colour, background)
    if (kind === 'bold') result[`--${name}`] = readable(colour, background, 3)
    if (kind === 'gradient')
      set(
        name,
        recolour(typeof value === 'string' ? [value] : value, (stop) => readable(stop, background, 3))
      )
    if (kind === 'line') {
      // A grey line that is hardly visible is left out: the default line is mixed with the text colour.
      const needed = name === 'line' || name === 'track' ? 1.2 : 1.6
      if (hasHue(colour) || contrast(value) >= needed) result[`--${name}`] = ensureContrast(colour, background, needed)
    }
  }
  return result
}

const styleSheet = new CSSStyleSheet()
const registered = new Map<string, Colours>()

/**
 * Registers colours and returns the props that apply them to an element: `<section {...colourProps('jackpot', colours)}>`.
 * Only the first colours of a name count, so each set of colours needs its own.
 */
export function colourProps(name: string, colours: Colours): { 'data-colours': string } {
  if (!registered.has(name)) {
    registered.set(name, colours)
    addRules(name, colours)
  }
  return { 'data-colours': name }
}

function addRules(name: string, colours: Colours): void {
  const { background, toolbar, card, 'on-background': onBackground, 'on-toolbar': onToolbar, ...inner } = colours
  const selector = `[data-colours="${name}"]`
  const add = (selector: string, variables: Record<string, string>) => {
    const properties = Object.entries(variables).map((property) => property.join(':'))
    styleSheet.insertRule(`${selector}{${properties.join(';')}}`, styleSheet.cssRules.length)
  }
  const fillColours = (name: Filled, on: string[]) => {
    const [fill] = fillOf(name, colours, on) ?? []
    return fill ? coloursOf(fill, average(on)) : undefined
  }

  const page = pageColours(palette)
  // If the theme has no visible background for the panel, the panel shows the page or a tint of it.
  const panel =
    fillColours('background', page) ?? fillColours('toolbar', page) ?? (background ? [...page, ...tintOf(page)] : page)
  const [, onPanel] = fillOf('background', colours, page) ?? fillOf('toolbar', colours, page) ?? []
  add(selector, {
    ...((background || toolbar) &&
      variablesOn(page, { background, 'on-background': onBackground, toolbar, 'on-toolbar': onToolbar })),
    ...variablesOn(panel, { ...inner, card }, onPanel)
  })

  if (!card) return
  const cardColours = fillColours('card', panel) ?? tintOf(panel, onPanel)
  const [, onCard] = fillOf('card', colours, panel, onPanel) ?? []
  add(`${selector} .card`, variablesOn(cardColours, inner, onCard))
}

/** Writes all registered colours again for another theme. Returns their style sheet, which the page has to adopt. */
export function updateColours(newPalette: Palette, newBaseFileUrl: string): CSSStyleSheet {
  palette = newPalette
  baseFileUrl = newBaseFileUrl
  styleSheet.replaceSync('')
  for (const [name, colours] of registered) addRules(name, colours)
  return styleSheet
}
