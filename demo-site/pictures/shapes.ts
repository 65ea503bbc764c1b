/*
 * Supplies the SVG building blocks that the drawings share, each returned as a string to be joined
 * with others. Plain shapes take finished colours, while `ball`, `coin` and `gem` also take a
 * `Defs` for their gradients. `svg` wraps the joined markup and writes out the definitions, so it
 * has to be called after everything that uses the same `defs`.
 */
import { type Defs, deep, light } from './defs.ts'

// Basic shapes for all drawings. Motifs are drawn around 0,0 and reach about 100 in each direction.

/** A closed shape with an outline. */
export const shape = (path: string, fill: string, line: string, width = 8): string =>
  `<path d="${path}" fill="${fill}" stroke="${line}" stroke-width="${width}"/>`

/**
 * An opacity of 0 is left out like a missing one, and the shape is then opaque.
 */
export const patch = (path: string, fill: string, opacity?: number): string =>
  `<path d="${path}" fill="${fill}"${opacity ? ` opacity="${opacity}"` : ''}/>`

export const stroke = (path: string, colour: string, width: number, opacity?: number): string =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}"${opacity ? ` opacity="${opacity}"` : ''}/>`

/**
 * `rest` goes into the tag as written, so it must hold complete attributes, such as the result of
 * `outline`.
 */
export const circle = (x: number, y: number, radius: number, fill: string, rest = ''): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"${rest ? ` ${rest}` : ''}/>`

/**
 * Turns around its own centre, not around 0,0.
 */
export const ellipse = (x: number, y: number, wide: number, high: number, fill: string, turn = 0, rest = ''): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${wide}" ry="${high}" fill="${fill}"${
    turn ? ` transform="rotate(${turn} ${x} ${y})"` : ''
  }${rest ? ` ${rest}` : ''}/>`

export const outline = (line: string, width = 8): string => `stroke="${line}" stroke-width="${width}"`

/**
 * The scale applies first, then the turn, then the move: with `at(40, 43, 0.33, …)` the point
 * 100,0 lands at 73,43.
 */
export const at = (x: number, y: number, size: number, markup: string, turn = 0): string =>
  `<g transform="translate(${round(x)} ${round(y)})${turn ? `rotate(${round(turn)})` : ''}scale(${round(size)})">${markup}</g>`

/** Draws the right half again as its mirror image. */
export const mirrored = (markup: string): string => `${markup}<g transform="scale(-1 1)">${markup}</g>`

/**
 * Keeps two decimals, which shortens the markup.
 */
export const round = (value: number): number => Math.round(value * 100) / 100

/** A point on a circle. The angle is in degrees from the top. */
export function around(angle: number, radius: number): string {
  // Cosine and sine start at the right, so 90 degrees are taken off to start at the top: angle 0
  // with radius 48 gives `0 -48`.
  const radians = ((angle - 90) * Math.PI) / 180
  // Rounds to whole units, which is coarse for a small radius.
  return `${Math.round(Math.cos(radians) * radius)} ${Math.round(Math.sin(radians) * radius)}`
}

/** With many points, the star becomes a seal or a cog. */
export const starPath = (points: number, outer: number, inner: number, turn = 0): string =>
  `M${Array.from({ length: points * 2 }, (_, index) => around((index * 180) / points + turn, index % 2 ? inner : outer)).join('L')}z`

/**
 * Four relative curves run from the top over the right, bottom and left back to the top. Their
 * control points lie near the centre, which pulls the sides inwards.
 */
export const sparkle = (x: number, y: number, size: number, colour = '#fff'): string =>
  `<path d="M${round(x)} ${round(y - size)}q${round(size / 8)} ${round(size * 0.87)} ${size} ${size}q${round(-size * 0.87)} ${round(size / 8)} ${-size} ${size}q${round(-size / 8)} ${round(-size * 0.87)} ${-size} ${-size}q${round(size * 0.87)} ${round(-size / 8)} ${size} ${-size}" fill="${colour}"/>`

/**
 * The white highlight sits up and to the left, within the radius.
 */
export const ball = (defs: Defs, x: number, y: number, radius: number, colour: string): string =>
  circle(x, y, radius, defs.round(light(colour, 0.65), colour, deep(colour, 0.5)), outline(deep(colour, 0.8), 6)) +
  ellipse(x - radius * 0.32, y - radius * 0.5, round(radius * 0.34), round(radius * 0.18), '#fff', -28, 'opacity=".75"')

/**
 * `as const` fixes the length, so the list can be spread into arguments.
 */
export const gold = ['#fff3b0', '#ffc933', '#d97a06'] as const
export const goldLine = '#5b2503'

/**
 * `starPath` has no centre of its own, so a group moves the star to x,y. Line widths follow the
 * radius: 13 gives an outer line of 2.6.
 */
export const coin = (defs: Defs, x: number, y: number, radius: number): string =>
  circle(x, y, radius, defs.slant(...gold), outline(goldLine, radius / 5)) +
  `<circle cx="${x}" cy="${y}" r="${round(radius * 0.7)}" fill="${defs.slant('#e08a0a', '#ffd75e')}" stroke="#fff2b8" stroke-width="${round(radius / 12)}"/>` +
  `<g transform="translate(${x} ${y})">${patch(starPath(5, radius * 0.48, radius * 0.22), '#fff0ad')}</g>`

/** A cut gemstone, seen from the side. */
export function gem(defs: Defs, colour: string): string {
  const [bright, dark] = [light(colour, 0.6), deep(colour, 0.45)]
  // The full outline comes first and the facets cover it. They share the corners -34,-18, 34,-18
  // and 0,84, so moving one corner means changing each facet that touches it.
  return (
    shape('M-50-60H50L90-18 0 84-90-18z', defs.down(colour, dark), deep(colour, 0.8)) +
    patch('M-50-60-34-18H-90z', bright, 0.75) +
    patch('M-50-60H0L-34-18z', light(colour, 0.85)) +
    patch('M0-60 34-18H-34z', colour) +
    patch('M50-60H0L34-18z', light(colour, 0.45)) +
    patch('M50-60 90-18H34z', defs.down(colour, dark)) +
    patch('M-90-18H-34L0 84z', defs.down(colour, deep(colour, 0.3))) +
    patch('M-34-18H34L0 84z', defs.down(bright, colour)) +
    patch('M-50-60H50L46-55H-46z', '#fff', 0.8)
  )
}

/** Outlines are drawn below the fills (`paint-order`), so that they do not cover parts of a shape. */
export const svg = (wide: number, high: number, defs: Defs, markup: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${wide * 2}" height="${high * 2}" viewBox="0 0 ${wide} ${high}">${defs.definitions}<g stroke-linejoin="round" stroke-linecap="round" paint-order="stroke">${markup}</g></svg>`
