/*
 * Builds an SVG picture in the look of a scannable square code. A number drawn from the path and
 * the cell's position decides which cells of a 29 by 29 grid are dark, and three ringed squares
 * fill the reserved corners.
 */
import { share } from '../share.ts'
import { Ink } from './ink.ts'
import { patch } from './shapes.ts'
import { svg } from './tiles.ts'

const size = 29

/** Looks like a code to scan, and holds nothing. */
export function drawPayCode(path: string): string {
  const corners = [
    [0, 0],
    [size - 7, 0],
    [0, size - 7]
  ]
  // Reserves one more cell around each 7-cell square: for `left` 22, columns 21 to 29 stay empty.
  const inCorner = (x: number, y: number) =>
    corners.some(([left = 0, top = 0]) => x >= left - 1 && x <= left + 7 && y >= top - 1 && y <= top + 7)
  const cells = Array.from({ length: size * size }, (_, place) => [place % size, Math.floor(place / size)] as const)
  const dark = cells
    .filter(([x, y]) => !inCorner(x, y) && share(path, `${x},${y}`) < 0.48)
    .map(([x, y]) => `M${x} ${y}h1v1h-1z`)
  const finders = corners.map(([x, y]) => `M${x} ${y}h7v7h-7zm1 1v5h5v-5zm1 1h3v3h-3z`)
  const code = `<path transform="translate(3 3)" fill="#12142a" fill-rule="evenodd" shape-rendering="crispEdges" d="${dark.join('')}${finders.join('')}"/>`
  return svg(size + 6, size + 6, new Ink(), patch(`M0 0H${size + 6}V${size + 6}H0z`, '#fff') + code).replace(
    /width="\d+" height="\d+"/,
    'width="280" height="280"'
  )
}
