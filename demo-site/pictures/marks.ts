import { houseOf } from './houses.ts'
import { deep, Ink, light } from './ink.ts'
import { lettered } from './lettering.ts'
import { at, disc } from './shapes.ts'
import { svg } from './tiles.ts'

// Logos: a white mark on the colour of its house, which can be read on light and dark pages alike.

const ground = (ink: Ink, colour: string) => ink.slant(light(colour, 0.22), colour, deep(colour, 0.35))

export function drawRoundLogo(name: string): string {
  const ink = new Ink()
  const { colour, mark } = houseOf(name)
  return svg(100, 100, ink, disc(50, 50, 50, ground(ink, colour)) + at(50, 50, 0.58, mark))
}

/** Mark and name side by side. */
export function drawWideLogo(name: string, wide = 200, high = 64): string {
  const ink = new Ink()
  const house = houseOf(name)
  const size = high * 0.62
  const words = lettered({
    text: house.name,
    lettering: house.lettering,
    x: high * 0.95,
    y: high / 2,
    wide: wide - high * 1.15,
    high: high * 0.5,
    fill: '#fff',
    lines: 2,
    align: 'left'
  })
  const plate = `<rect width="${wide}" height="${high}" rx="${high * 0.2}" fill="${ground(ink, house.colour)}"/>`
  return svg(wide, high, ink, plate + at(high * 0.52, high / 2, size / 100, house.mark) + words)
}

/** The mark over the name, for boxes that are nearly square. */
export function drawStackedLogo(name: string, wide = 100, high = 70): string {
  const ink = new Ink()
  const house = houseOf(name)
  const words = lettered({
    text: house.name,
    lettering: house.lettering,
    x: wide / 2,
    y: high * 0.79,
    wide: wide * 0.84,
    high: high * 0.2,
    fill: '#fff',
    lines: 1
  })
  const plate = `<rect width="${wide}" height="${high}" rx="${high * 0.12}" fill="${ground(ink, house.colour)}"/>`
  return svg(wide, high, ink, plate + at(wide / 2, high * 0.37, high / 210, house.mark) + words)
}
