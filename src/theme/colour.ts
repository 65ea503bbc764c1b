import { type JsonRecord, record } from '@/core/read.ts'

// Colours are texts like "#1a2b3c" here. Looks store theirs with the opacity first, if they have one.

const measured = new Map<string, { parts: number[]; light: number }>()

/** How much red, green and blue a colour has, up to 255 of each, and how light it looks. */
function measure(colour: string) {
  const known = measured.get(colour)
  if (known) return known
  const parts = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))
  const [red = 0, green = 0, blue = 0] = parts.map((part) => {
    const share = part / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  const found = { parts, light: 0.2126 * red + 0.7152 * green + 0.0722 * blue }
  measured.set(colour, found)
  return found
}

export function contrastOf(one: string, other: string): number {
  const [a, b] = [measure(one).light, measure(other).light]
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05)
}

/** The contrast where it is lowest. */
export const minContrast = (colour: string, backgrounds: string[]): number =>
  Math.min(...backgrounds.map((background) => contrastOf(colour, background)))

/** Greys, black and white have no hue to keep. */
export function hasHue(colour: string): boolean {
  const { parts } = measure(colour)
  return Math.max(...parts) - Math.min(...parts) >= 60
}

/** How far apart two hues are, up to 180 degrees. */
function hueDistance(one: string, other: string): number {
  const [a, b] = [one, other].map((colour) => {
    const [red = 0, green = 0, blue = 0] = measure(colour).parts
    return (Math.atan2(Math.sqrt(3) * (green - blue), 2 * red - green - blue) * 180) / Math.PI
  }) as [number, number]
  return 180 - Math.abs(180 - Math.abs(a - b))
}

export const isLight = (colour = '#000000'): boolean => contrastOf(colour, '#000000') > contrastOf(colour, '#ffffff')

export function mix(colour: string, other: string, share: number): string {
  const others = measure(other).parts
  const parts = measure(colour).parts.map((part, index) => part + ((others[index] ?? 0) - part) * share)
  return `#${parts.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`
}

export const average = (colours: string[]): string =>
  colours.reduce((sum, colour, index) => mix(sum, colour, 1 / (index + 1)))

/** The same hue, only so much lighter or darker that it can be told from the backgrounds. */
export function ensureContrast(colour: string, backgrounds: string[], contrast: number): string {
  const ends = isLight(average(backgrounds)) ? ['#000000', '#ffffff'] : ['#ffffff', '#000000']
  for (let share = 0; share < 1; share += 0.04)
    for (const end of ends) {
      const shifted = mix(colour, end, share)
      if (minContrast(shifted, backgrounds) >= contrast) return shifted
    }
  return textColourOn(backgrounds)
}

/** What can be read best: black or white, with a breath of the background's own hue where there is room for it. */
export function textColourOn(backgrounds: string[]): string {
  const [white, black] = ['#ffffff', '#000000'].map((end) => minContrast(end, backgrounds))
  const end = (white ?? 0) >= (black ?? 0) ? '#ffffff' : '#000000'
  const tinted = mix(end, average(backgrounds), 0.12)
  return minContrast(tinted, backgrounds) >= 7 ? tinted : end
}

/** A text keeps its colour where it can be read, else its hue; where no hue is left it is what can be read best. */
export function readable(colour: string | undefined, backgrounds: string[], contrast = 4.5): string {
  if (colour && minContrast(colour, backgrounds) >= contrast) return colour
  // On yellow and other bright colours a text that is only just dark enough looks muddy.
  const black = minContrast('#000000', backgrounds)
  const isBright = black > 6.5 && hasHue(average(backgrounds))
  const shifted = colour && ensureContrast(colour, backgrounds, isBright ? Math.max(contrast, black * 0.6) : contrast)
  if (!shifted || !hasHue(shifted)) return textColourOn(backgrounds)
  // A darkened red on blue looks dirty.
  const middle = average(backgrounds)
  const isDirty = hasHue(middle) && isLight(middle) && hueDistance(shifted, middle) > 75
  return isDirty ? textColourOn(backgrounds) : shifted
}

interface Words {
  /** How much they have to differ from the fill: large or bold ones less than small ones. */
  contrast?: number
  /** How far from the middle of the fill they stand, up to 1 for everywhere. */
  reach?: number
  beneath?: string
}

/**
 * A fill with words on it. White on red, gold or orange is what a brand wants: where that can nearly be read the fill
 * gives way, in its hue. On yellow and on greys the words do.
 */
export function readablePair<Fill>(fill: Fill, label = '#ffffff', words: Words = {}): [fill: Fill, label: string] {
  const { contrast = 3, reach = 0, beneath } = words
  const colours = coloursOf(fill, beneath)
  const middle = average(colours)
  const places = reach > 0 ? colours.map((colour) => mix(middle, colour, reach)) : [middle]
  const now = minContrast(label, places)
  const isNearly = now < contrast && now >= contrast * 0.62 && hasHue(middle) && !hasHue(label)
  const best = readable(label, places, contrast)
  // From a dark end to a bright one nothing can be read all over, either.
  if (!isNearly && minContrast(best, places) >= contrast) return [fill, best]
  // Where one sees through a fill, only the label can give way.
  if (!isNearly) label = beneath && isTranslucent(fill) ? readable(label, [beneath], contrast) : best
  const end = isLight(label) ? '#000000' : '#ffffff'
  const shifted = (share: number) => places.map((place) => mix(place, end, share))
  let share = 0
  while (minContrast(label, shifted(share)) < contrast) share += 0.02
  return [recolour(fill, (colour) => mix(colour, end, share)), label]
}

const stored = /#([\da-f]{2})?([\da-f]{6})\b/gi

const isTranslucent = (fill: unknown) => /#(?!ff)[\da-f]{8}\b/i.test(JSON.stringify(fill))

const fillOf = ({ border: _, boxShadow: __, ...fill }: JsonRecord) => fill

/** The colours of a value, be it one colour, a gradient or a decoration, as they look on what lies beneath. */
export function coloursOf(value: unknown, beneath = '#000000'): string[] {
  const json = typeof value === 'string' ? value : JSON.stringify(Array.isArray(value) ? value : fillOf(record(value)))
  return Array.from(json.matchAll(stored), ([, opacity, colour = '']) => {
    const own = `#${colour.toLowerCase()}`
    return opacity ? mix(beneath, own, Number.parseInt(opacity, 16) / 255) : own
  })
}

/** A value with all its colours changed. */
export const recolour = <Value>(value: Value, change: (colour: string) => string): Value =>
  JSON.parse(
    JSON.stringify(value).replace(
      stored,
      (_, opacity = '', colour) => `#${opacity}${change(`#${colour.toLowerCase()}`).slice(1)}`
    )
  )

const coloursOr = (fallback: string, values: unknown[]): string[] => {
  const colours = values.flatMap((value) => coloursOf(value))
  return colours.length > 0 ? colours : [fallback]
}

/** What a page is drawn on, from its left edge to its right one. */
export const pageColours = ({ colorAppBgOne, colorAppBgTwo }: JsonRecord): string[] =>
  coloursOr('#26384d', [colorAppBgOne, colorAppBgTwo])

/** The background of dialogs. */
export const dialogColours = ({ warningDialogBg }: JsonRecord): string[] => coloursOr('#ffffff', [warningDialogBg])
