/*
 * Draws a flag of 90 by 60 from a country code, as equal bands with an optional circle on top. The
 * code is matched in lower case, because names made from paths begin with a capital. An unknown
 * code gives a plain grey flag.
 */
import { Defs } from './defs.ts'
import { circle, patch, svg } from './shapes.ts'

/** Stripes from top to bottom, or from left to right if `across` is set. Two flags have a circle in the middle. */
const flags: Record<string, { bands: string[]; across?: boolean; middle?: string }> = {
  id: { bands: ['#e0142c', '#fff'] },
  ar: { bands: ['#74acdf', '#fff', '#74acdf'], middle: '#f6b40e' },
  jp: { bands: ['#fff'], middle: '#bc002d' },
  nl: { bands: ['#ae1c28', '#fff', '#21468b'] },
  de: { bands: ['#000', '#d00', '#ffce00'] },
  co: { bands: ['#fcd116', '#fcd116', '#003893', '#ce1126'] },
  it: { bands: ['#009246', '#fff', '#ce2b37'], across: true },
  ci: { bands: ['#f77f00', '#fff', '#009e60'], across: true },
  fr: { bands: ['#0055a4', '#fff', '#ef4135'], across: true },
  ng: { bands: ['#008751', '#fff', '#008751'], across: true },
  be: { bands: ['#000', '#fae042', '#ed2939'], across: true },
  pe: { bands: ['#d91023', '#fff', '#d91023'], across: true },
  pl: { bands: ['#fff', '#dc143c'] },
  ie: { bands: ['#169b62', '#fff', '#ff883e'], across: true },
  at: { bands: ['#ed2939', '#fff', '#ed2939'] },
  hu: { bands: ['#cd2a3e', '#fff', '#436f4d'] }
}

export function drawFlag(code: string): string {
  const { bands, across, middle } = flags[code.toLowerCase()] ?? { bands: ['#8a94ac'] }
  // Every band gets the same share, so a wider stripe is a repeated colour: `co` lists yellow
  // twice, and its four bands of 15 make the upper 30 yellow.
  const drawn = bands.map((colour, index) => {
    const [from, to] = [index / bands.length, (index + 1) / bands.length]
    return across
      ? patch(`M${from * 90} 0H${to * 90}V60H${from * 90}z`, colour)
      : patch(`M0 ${from * 60}H90V${to * 60}H0z`, colour)
  })
  // Among several bands, the circle has a radius of 7 to fit inside a stripe of 20. On a single
  // band it grows to 18.
  const small = bands.length > 1
  return svg(90, 60, new Defs(), drawn.join('') + (middle ? circle(45, 30, small ? 7 : 18, middle) : ''))
}
