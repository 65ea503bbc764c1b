import { type JsonRecord, record } from '@/core/read.ts'
import type { Palette } from './variables.ts'

// In this file, colours are texts like "#1a2b3c". Themes put the opacity first: "#801a2b3c".

const measured = new Map<string, { rgb: number[]; luminance: number }>()

/** Red, green and blue from 0 to 255, and the relative luminance as WCAG defines it. */
function measure(colour: string) {
  const known = measured.get(colour)
  if (known) return known
  const rgb = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))
  const [red = 0, green = 0, blue = 0] = rgb.map((part) => {
    const share = part / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  })
  const measures = { rgb, luminance: 0.2126 * red + 0.7152 * green + 0.0722 * blue }
  measured.set(colour, measures)
  return measures
}

export function contrastOf(one: string, other: string): number {
  const [a, b] = [measure(one).luminance, measure(other).luminance]
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05)
}

export const minContrast = (colour: string, backgrounds: string[]): number =>
  Math.min(...backgrounds.map((background) => contrastOf(colour, background)))

/** False for black, white and greys, also for those with a slight tinge. */
export function hasHue(colour: string): boolean {
  const { rgb } = measure(colour)
  return Math.max(...rgb) - Math.min(...rgb) >= 60
}

/** In degrees, up to 180. */
function hueDistance(one: string, other: string): number {
  const [a, b] = [one, other].map((colour) => {
    const [red = 0, green = 0, blue = 0] = measure(colour).rgb
    return (Math.atan2(Math.sqrt(3) * (green - blue), 2 * red - green - blue) * 180) / Math.PI
  }) as [number, number]
  return 180 - Math.abs(180 - Math.abs(a - b))
}

export const isLight = (colour = '#000000'): boolean => contrastOf(colour, '#000000') > contrastOf(colour, '#ffffff')

export function mix(colour: string, other: string, share: number): string {
  const others = measure(other).rgb
  const rgb = measure(colour).rgb.map((part, index) => part + ((others[index] ?? 0) - part) * share)
  return `#${rgb.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`
}

export const average = (colours: string[]): string =>
  colours.reduce((sum, colour, index) => mix(sum, colour, 1 / (index + 1)))

/** Makes a colour lighter or darker until it has enough contrast to all backgrounds. The hue stays the same. */
export function ensureContrast(colour: string, backgrounds: string[], contrast: number): string {
  const ends = isLight(average(backgrounds)) ? ['#000000', '#ffffff'] : ['#ffffff', '#000000']
  for (let share = 0; share < 1; share += 0.04)
    for (const end of ends) {
      const shifted = mix(colour, end, share)
      if (minContrast(shifted, backgrounds) >= contrast) return shifted
    }
  return textColourOn(backgrounds)
}

/** Black or white, whichever has more contrast. It is tinted with the background if a contrast of 7 remains. */
export function textColourOn(backgrounds: string[]): string {
  const [white, black] = ['#ffffff', '#000000'].map((end) => minContrast(end, backgrounds))
  const end = (white ?? 0) >= (black ?? 0) ? '#ffffff' : '#000000'
  const tinted = mix(end, average(backgrounds), 0.12)
  return minContrast(tinted, backgrounds) >= 7 ? tinted : end
}

/** Makes a text readable: keeps its colour if possible, otherwise its hue. If that fails, the text is black or white. */
export function readable(colour: string | undefined, backgrounds: string[], contrast = 4.5): string {
  if (colour && minContrast(colour, backgrounds) >= contrast) return colour
  // On yellow and other bright colours, a text with just enough contrast looks muddy, so it gets more.
  const black = minContrast('#000000', backgrounds)
  const isBright = black > 6.5 && hasHue(average(backgrounds))
  const shifted = colour && ensureContrast(colour, backgrounds, isBright ? Math.max(contrast, black * 0.6) : contrast)
  if (!shifted || !hasHue(shifted)) return textColourOn(backgrounds)
  // Distant hues look dirty on each other, such as dark red on blue.
  const middle = average(backgrounds)
  const isDirty = hasHue(middle) && isLight(middle) && hueDistance(shifted, middle) > 75
  return isDirty ? textColourOn(backgrounds) : shifted
}

interface LabelOptions {
  /** The contrast that the label needs. */
  contrast?: number
  /** The part of a gradient that the label covers, from 0 for its middle to 1 for all of it. */
  reach?: number
  /** The colour behind a translucent fill. */
  beneath?: string
}

/**
 * Makes the label on a fill readable. If the label nearly is, as white on red or orange, the fill gets darker and keeps
 * its hue. Otherwise the label changes, and the fill only if a new label is not enough.
 */
export function readablePair<Fill>(
  fill: Fill,
  label = '#ffffff',
  { contrast = 3, reach = 0, beneath }: LabelOptions = {}
): [fill: Fill, label: string] {
  const colours = coloursOf(fill, beneath)
  const middle = average(colours)
  const backgrounds = reach > 0 ? colours.map((colour) => mix(middle, colour, reach)) : [middle]
  const current = minContrast(label, backgrounds)
  const isNearlyReadable = current < contrast && current >= contrast * 0.62 && hasHue(middle) && !hasHue(label)
  if (!isNearlyReadable) {
    const newLabel = readable(label, backgrounds, contrast)
    if (minContrast(newLabel, backgrounds) >= contrast) return [fill, newLabel]
    // On a gradient from dark to bright no label is readable everywhere, so the fill changes too. A translucent fill
    // shows mostly the colour beneath: the label is chosen for that.
    label = beneath && isTranslucent(fill) ? readable(label, [beneath], contrast) : newLabel
  }
  const end = isLight(label) ? '#000000' : '#ffffff'
  const shifted = (share: number) => backgrounds.map((background) => mix(background, end, share))
  let share = 0
  while (minContrast(label, shifted(share)) < contrast) share += 0.02
  return [recolour(fill, (colour) => mix(colour, end, share)), label]
}

const storedColour = /#([\da-f]{2})?([\da-f]{6})\b/gi

const isTranslucent = (fill: unknown) => /#(?!ff)[\da-f]{8}\b/i.test(JSON.stringify(fill))

const withoutBorder = ({ border: _, boxShadow: __, ...fill }: JsonRecord) => fill

/** The colours in a value of a theme: a colour, a gradient or a decoration. Translucent ones are mixed with `beneath`. */
export function coloursOf(value: unknown, beneath = '#000000'): string[] {
  const json =
    typeof value === 'string' ? value : JSON.stringify(Array.isArray(value) ? value : withoutBorder(record(value)))
  return Array.from(json.matchAll(storedColour), ([, opacity, colour = '']) => {
    const own = `#${colour.toLowerCase()}`
    return opacity ? mix(beneath, own, Number.parseInt(opacity, 16) / 255) : own
  })
}

export const recolour = <Value>(value: Value, change: (colour: string) => string): Value =>
  JSON.parse(
    JSON.stringify(value).replace(
      storedColour,
      (_, opacity = '', colour) => `#${opacity}${change(`#${colour.toLowerCase()}`).slice(1)}`
    )
  )

const coloursOr = (fallback: string, values: unknown[]): string[] => {
  const colours = values.flatMap((value) => coloursOf(value))
  return colours.length > 0 ? colours : [fallback]
}

/** The background of pages, from left to right. A picture over it has paler parts. */
export function pageColours({ colorAppBgOne, colorAppBgTwo, backgroundImage }: Palette): string[] {
  const colours = coloursOr('#26384d', [colorAppBgOne, colorAppBgTwo])
  return backgroundImage ? [...colours, mix(average(colours), '#ffffff', 0.25)] : colours
}

/** The background of dialogs. */
export const dialogColours = ({ warningDialogBg }: Palette): string[] => coloursOr('#ffffff', [warningDialogBg])
