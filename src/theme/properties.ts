import { type JsonRecord, number, record, text } from '@/core/read.ts'

// Turns the values of a theme into CSS custom properties. A colour is a text, a list of colours an array. Among objects,
// a gradient has a "type", insets have "left" or "all", and all others are decorations.

type Properties = [name: string, value: string][]

const colour = /^#([0-9a-f]{2})?([0-9a-f]{6})$/i

/** A theme puts the opacity before the colour, CSS after it. */
function colourOf(value: unknown): string {
  const [, alpha = '', digits] = colour.exec(text(value)) ?? []
  if (!digits) throw new Error('no colour')
  return `#${digits}${alpha}`.toLowerCase()
}

interface Point {
  x: number
  y: number
}

const pointOf = (value: unknown, fallback: Point): Point => {
  const point = record(value)
  return value ? { x: number(point.x), y: number(point.y) } : fallback
}

const percent = (share: number) => `${Math.round(share * 10_000) / 100}%`

const tilings = ['clamp', 'repeated', 'mirror', 'decal']

function gradientOf(gradient: JsonRecord): string {
  const colours = (Array.isArray(gradient.colors) ? gradient.colors : []).map(colourOf)
  const [first, last] = [colours[0], colours.at(-1)]
  if (!first || !last) throw new Error('a gradient without colours')
  const tiling = tilings[number(gradient.tileMode)]
  const repeating = tiling === 'repeated' || tiling === 'mirror' ? 'repeating-' : ''
  const ramp = colours.length === 1 ? [first, first] : colours
  const mirrored = tiling === 'mirror' ? [...ramp, ...ramp.toReversed().slice(1)] : ramp
  // Forwards and backwards, a mirrored gradient is twice as long.
  const reach = tiling === 'mirror' ? 2 : 1

  if (gradient.type === 'radial') {
    const centre = pointOf(gradient.center, { x: 0, y: 0 })
    const radius = percent(number(gradient.radius, 0.5))
    const at = `${percent((1 + centre.x) / 2)} ${percent((1 + centre.y) / 2)}`
    const stops = mirrored.map((colour, index) => `${colour} ${percent((reach * index) / (mirrored.length - 1))}`)
    return `${repeating}radial-gradient(${radius} ${radius} at ${at}, ${stops.join(', ')})`
  }

  // A theme names two points in a box from -1 to 1. CSS needs an angle, and the place of each colour along it.
  const begin = pointOf(gradient.begin, { x: -1, y: 0 })
  const end = pointOf(gradient.end, { x: 1, y: 0 })
  const angle = Math.atan2(end.x - begin.x, begin.y - end.y)
  const [sine, cosine] = [Math.sin(angle), Math.cos(angle)]
  const along = ({ x, y }: Point) => 0.5 + (0.5 * (x * sine - y * cosine)) / (Math.abs(sine) + Math.abs(cosine))
  const [from, to] = [along(begin), along(end)]
  const stops = mirrored.map(
    (colour, index) => `${colour} ${percent(from + ((to - from) * reach * index) / (mirrored.length - 1))}`
  )
  return `${repeating}linear-gradient(${Math.round((angle * 18_000) / Math.PI) / 100}deg, ${stops.join(', ')})`
}

/** Empty for a path as long as the address of the site's files is unknown. */
function pictureOf(value: unknown, baseFileUrl: string): string {
  const path = text(value)
  const absolute = /^https?:/.test(path)
  return path === '' || !(absolute || baseFileUrl) ? '' : `url(${JSON.stringify(absolute ? path : baseFileUrl + path)})`
}

/** Always sets all four properties, so that no component combines its own border or radius with the theme's fill. */
function decorationOf(name: string, decoration: JsonRecord, baseFileUrl: string): Properties {
  const picture = pictureOf(decoration.image, baseFileUrl)
  const fill = [
    picture && `${picture} center / cover no-repeat`,
    decoration.gradient ? gradientOf(record(decoration.gradient)) : decoration.color ? colourOf(decoration.color) : ''
  ]
  const corners = [decoration.borderRadius ?? 0].flat().map((radius) => `${number(radius)}px`)
  const shadows = (Array.isArray(decoration.boxShadow) ? decoration.boxShadow : []).map((value) => {
    const shadow = record(value)
    const lengths = [shadow.offsetX, shadow.offsetY, shadow.blurRadius, shadow.spreadRadius]
    return `${lengths.map((length) => `${number(length)}px`).join(' ')} ${colourOf(shadow.color)}`
  })
  return [
    [name, fill.filter(Boolean).join(', ') || 'none'],
    [
      `${name}-border`,
      decoration.border
        ? `${number(decoration.borderWidth, 1)}px solid ${colourOf(decoration.border)}`
        : '0 solid transparent'
    ],
    [`${name}-radius`, decoration.shape === 1 ? '50%' : corners.join(' ')],
    // In a theme the last shadow is on top, in CSS the first one.
    [`${name}-shadow`, shadows.toReversed().join(', ') || 'none']
  ]
}

/** Only these keys have numbers and keywords. Under any other key such a value is damaged. */
const isPlain = (key: string) => /(Height|Width|Oppacity|Alignment)$/.test(key)

/** The properties of one value. A damaged value has none, so that the fallback in the style sheet applies. */
export function propertiesOf(key: string, value: unknown, baseFileUrl = ''): Properties {
  const name = `--${key}`
  try {
    if (typeof value === 'number') return isPlain(key) ? [[name, String(value)]] : []
    if (typeof value === 'string') {
      if (isPlain(key)) return [[name, value]]
      if (value.startsWith('#')) return [[name, colourOf(value)]]
      const picture = value.includes('/') && pictureOf(value, baseFileUrl)
      return picture ? [[name, picture]] : []
    }
    if (Array.isArray(value))
      return [[name, gradientOf({ colors: value, begin: { x: 0, y: -1 }, end: { x: 0, y: 1 } })]]
    if (typeof value !== 'object' || value === null) return []
    const json = record(value)
    if ('type' in json) return [[name, gradientOf(json)]]
    if ('left' in json || 'all' in json) {
      const sides = [json.top, json.right, json.bottom, json.left].map((side) => `${number(json.all ?? side)}px`)
      return [[name, sides.join(' ')]]
    }
    return decorationOf(name, json, baseFileUrl)
  } catch {
    return []
  }
}
