import { type JsonRecord, record } from '@/core/read.ts'

// Colours here are texts like "#1a2b3c". Looks store them with their opacity first, if they have one.

const parsed = new Map<string, { parts: number[]; light: number }>()

/** How much red, green and blue a colour has, up to 255 of each, and how light it looks. */
function measure(colour: string) {
  const known = parsed.get(colour)
  if (known) return known
  const parts = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))
  const [red = 0, green = 0, blue = 0] = parts.map((part) => {
    const share = part / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  const measured = { parts, light: 0.2126 * red + 0.7152 * green + 0.0722 * blue }
  parsed.set(colour, measured)
  return measured
}

export function contrastOf(one: string, other: string): number {
  const [a, b] = [measure(one).light, measure(other).light]
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05)
}

/** The contrast where it is lowest. */
export const leastContrast = (colour: string, grounds: string[]): number =>
  Math.min(...grounds.map((ground) => contrastOf(colour, ground)))

/** Greys, black and white have no hue to keep. */
export function hasHue(colour: string): boolean {
  const { parts } = measure(colour)
  return Math.max(...parts) - Math.min(...parts) >= 60
}

export const isLight = (colour = '#000000'): boolean => contrastOf(colour, '#000000') > contrastOf(colour, '#ffffff')

export function mix(colour: string, other: string, share: number): string {
  const others = measure(other).parts
  const parts = measure(colour).parts.map((part, index) => part + ((others[index] ?? 0) - part) * share)
  return `#${parts.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`
}

export const average = (colours: string[]): string =>
  colours.reduce((sum, colour, index) => mix(sum, colour, 1 / (index + 1)))

/** The same hue, only so much lighter or darker that it can be told from the grounds. */
export function standOut(colour: string, grounds: string[], contrast: number): string {
  for (let share = 0; share < 1; share += 0.04)
    for (const end of isLight(average(grounds)) ? ['#000000', '#ffffff'] : ['#ffffff', '#000000']) {
      const shifted = mix(colour, end, share)
      if (leastContrast(shifted, grounds) >= contrast) return shifted
    }
  return leastContrast('#ffffff', grounds) > leastContrast('#000000', grounds) ? '#ffffff' : '#000000'
}

/** What can be read on the grounds when nothing else is named: near black or white, with a breath of the ground's hue. */
export function inkOn(grounds: string[]): string {
  const ground = average(grounds)
  const end = leastContrast('#ffffff', grounds) >= leastContrast('#000000', grounds) ? '#ffffff' : '#000000'
  const tinted = mix(end, ground, 0.12)
  return leastContrast(tinted, grounds) >= 7 ? tinted : end
}

/** A text keeps its colour where it can be read, else its hue; one without a hue becomes what can be read. */
export function readable(colour: string | undefined, grounds: string[], contrast = 4.5): string {
  if (colour && leastContrast(colour, grounds) >= contrast) return colour
  return colour && hasHue(colour) ? standOut(colour, grounds, contrast) : inkOn(grounds)
}

/**
 * A button with its words, which are bold and stand in its middle. White on red, gold or orange is what a brand wants:
 * where that is nearly readable the fill gives way, in its hue. On yellow the words do.
 */
export function legible<Fill>(fill: Fill, label = '#ffffff', beneath?: string): [fill: Fill, label: string] {
  const middle = average(coloursOf(fill, beneath))
  const contrast = contrastOf(label, middle)
  if (contrast >= 3 || contrast < 1.85 || hasHue(label)) return [fill, readable(label, [middle], 3)]
  const needed = standOut(middle, [label], 3)
  const share = isLight(label) ? 1 - lightest(needed) / lightest(middle) : 0.2
  return [recolour(fill, (colour) => mix(colour, isLight(label) ? '#000000' : '#ffffff', share)), label]
}

const lightest = (colour: string): number => Math.max(...measure(colour).parts)

const stored = /#([\da-f]{2})?([\da-f]{6})\b/gi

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

/** What a page is drawn on, from its left edge to its right one. */
export const pageColours = ({ colorAppBgOne = '#26384D', colorAppBgTwo }: JsonRecord): string[] =>
  [colorAppBgOne, colorAppBgTwo].flatMap((colour) => coloursOf(colour))
