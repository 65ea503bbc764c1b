import { brandOf } from './brands.ts'
import { Defs, deep, light } from './defs.ts'
import { lettered } from './lettering.ts'
import { at, circle, gold, patch, shape, starPath, svg } from './shapes.ts'

// Logos have a background of their own, so that they are legible on light and dark pages.

const background = (defs: Defs, colour: string) => defs.slant(light(colour, 0.22), colour, deep(colour, 0.35))

export function drawRoundLogo(name: string): string {
  const defs = new Defs()
  const { colour, mark } = brandOf(name)
  return svg(100, 100, defs, circle(50, 50, 50, background(defs, colour)) + at(50, 50, 0.58, mark))
}

/**
 * The logo next to the name: white on the brand's colour, or in the brand's colour on a white card, as payment methods
 * have it.
 */
export function drawWideLogo(name: string, card = false): string {
  const defs = new Defs()
  const { name: known, colour, mark, lettering } = brandOf(name)
  const fill = card ? deep(colour, 0.15) : '#fff'
  const words = lettered({ text: known, lettering, x: 61, y: 32, wide: 126, high: 32, fill, lines: 2, align: 'left' })
  const box = `<rect width="200" height="64" rx="12" fill="${card ? '#fff' : background(defs, colour)}"/>`
  // On a white card, the logo swaps its colours: white parts get the brand's colour and the gaps become white.
  const shown = card ? mark.replace(/#fff|#[\da-f]{6}/g, (tone) => (tone === '#fff' ? fill : '#fff')) : mark
  return svg(200, 64, defs, box + at(33, 32, 0.4, shown) + words)
}

/** The logo above the name, for nearly square boxes. */
export function drawStackedLogo(name: string): string {
  const defs = new Defs()
  const brand = brandOf(name)
  const words = lettered({
    text: brand.name,
    lettering: brand.lettering,
    x: 50,
    y: 55,
    wide: 84,
    high: 14,
    fill: '#fff',
    lines: 1
  })
  const box = `<rect width="100" height="70" rx="8" fill="${background(defs, brand.colour)}"/>`
  return svg(100, 70, defs, box + at(50, 26, 0.33, brand.mark) + words)
}

/** The outline keeps the gold legible on a white bar. */
export function drawSiteLogo(): string {
  const defs = new Defs()
  const star =
    shape(starPath(5, 84, 40), defs.slant(...gold), '#4a1c04', 26) + patch('M0-84 24-30 0 0-24-30z', '#fff', 0.45)
  const name = lettered({
    text: 'DemoPlay',
    lettering: 'modern',
    x: 58,
    y: 31,
    wide: 176,
    high: 30,
    fill: defs.down('#fff3b0', '#ffc233', '#e8860f'),
    line: '#4a1c04',
    edge: 2.6,
    lines: 1,
    align: 'left'
  })
  return svg(240, 60, defs, at(29, 31, 0.27, star, 8) + name)
}
