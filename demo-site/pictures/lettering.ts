import arena from './lettering/arena.json' with { type: 'json' }
import comic from './lettering/comic.json' with { type: 'json' }
import jolly from './lettering/jolly.json' with { type: 'json' }
import modern from './lettering/modern.json' with { type: 'json' }
import royal from './lettering/royal.json' with { type: 'json' }
import script from './lettering/script.json' with { type: 'json' }
import sign from './lettering/sign.json' with { type: 'json' }
import { round } from './shapes.ts'

// Texts in pictures are outlines: an SVG in an `<img>` cannot load fonts, and the text has to look the same on every
// phone.

interface Alphabet {
  capHeight: number
  space: number
  letters: Record<string, { width: number; shape: string }>
  /** How much closer two letters stand than their widths. */
  closer: Record<string, number>
}

const alphabets = { arena, comic, jolly, modern, royal, script, sign } satisfies Record<string, Alphabet>

export type Lettering = keyof typeof alphabets

interface Line {
  path: string
  width: number
  height: number
}

/** One line of text as an outline that starts at 0,0. Its coordinates are integers, and the caller scales it. */
export function line(text: string, lettering: Lettering): Line {
  const { capHeight, space, letters, closer }: Alphabet = alphabets[lettering]
  const words = lettering === 'modern' || lettering === 'script' ? text : text.toUpperCase()
  let width = 0
  let path = ''
  let before = ''
  for (const character of words) {
    const letter = letters[character]
    width += closer[before + character] ?? 0
    if (letter) path += `M${width} 0${letter.shape}`
    width += letter?.width ?? space
    before = character
  }
  return { path, width, height: capHeight }
}

interface Words {
  text: string
  lettering: Lettering
  /** The centre of the text and the space for it. */
  x: number
  y: number
  wide: number
  high: number
  fill: string
  line?: string
  /** The width of the outline. */
  edge?: number
  lines?: number
  align?: 'left' | 'middle'
}

/** Fills the space with one or several lines, each as large as possible. */
export function lettered({
  text,
  lettering,
  x,
  y,
  wide,
  high,
  fill,
  line: edgeColour,
  edge = 5,
  lines = 3,
  align = 'middle'
}: Words): string {
  const gap = 1.14
  const layouts = breaks(text.split(' '), lines).map((parts) => {
    const rows = parts.map((part) => line(part, lettering))
    const sizes = rows.map((row) => wide / row.width)
    // No line is more than twice as tall as another, or the smaller one is illegible.
    const largest = Math.min(...sizes) * 1.9
    const tall = sizes.map((size, index) => Math.min(size, largest) * (rows[index]?.height ?? 0))
    const shrink = Math.min(
      1,
      high / (tall.reduce((sum, height) => sum + height * gap, 0) - (tall.at(-1) ?? 0) * (gap - 1))
    )
    const heights = tall.map((height) => height * shrink)
    return {
      rows,
      heights,
      covers: heights.reduce((sum, height, index) => sum + height * height * ((rows[index]?.width ?? 0) / 140), 0)
    }
  })
  const best = layouts.toSorted((a, b) => b.covers - a.covers)[0]
  if (!best) return ''
  const total = best.heights.reduce((sum, height) => sum + height * gap, 0) - (best.heights.at(-1) ?? 0) * (gap - 1)
  let top = y - total / 2
  const placed = best.rows.map((row, index) => {
    const height = best.heights[index] ?? 0
    const size = height / row.height
    const left = align === 'left' ? x : x - (row.width * size) / 2
    const transform = `translate(${round(left)} ${round(top + height)})scale(${Math.round(size * 1000) / 1000})`
    top += height * gap
    return { row, size, transform }
  })
  if (!edgeColour)
    return placed
      .map(({ row, transform }) => `<path transform="${transform}" d="${row.path}" fill="${fill}"/>`)
      .join('')
  const edges = placed.map(
    ({ row, size, transform }, index) =>
      `<path id="t${index}" transform="${transform}" d="${row.path}" stroke-width="${Math.round((edge * 2) / size)}"/>`
  )
  const faces = placed.map((_, index) => `<use href="#t${index}" fill="${fill}"/>`)
  return `<g fill="${edgeColour}" stroke="${edgeColour}">${edges.join('')}</g><g transform="translate(0 ${-edge / 2.4})">${faces.join('')}</g>`
}

/** All ways to break the words into at most `lines` lines. */
function breaks(words: string[], lines: number): string[][] {
  if (words.length <= 1 || lines <= 1) return [[words.join(' ')]]
  const ways: string[][] = [[words.join(' ')]]
  for (let first = 1; first < words.length; first++) {
    for (const rest of breaks(words.slice(first), lines - 1)) ways.push([words.slice(0, first).join(' '), ...rest])
  }
  return ways
}
