/*
 * Gives each brand name the text, colour, mark and lettering from which the logos are composed.
 * brandOf turns the name into a key and looks first among the entries here, then among the payment
 * brands, and otherwise picks the parts from short lists with random numbers seeded by the name.
 * So an unknown name still gets a logo, and the same name gets the same one again. Marks are SVG
 * fragments without a position, which the caller scales and places.
 */
import { seededRandom } from '../seededRandom.ts'
import type { Lettering } from './lettering.ts'
import { paymentBrands } from './paymentBrands.ts'
import { at, circle, patch, stroke } from './shapes.ts'

// The invented game studios, with a logo for each.

export interface Brand {
  name: string
  /**
   * Has to be #rrggbb: the gradients behind the logos are mixed from its three pairs of digits,
   * and a short form such as #fff has no third pair to read.
   */
  colour: string
  /** A white drawing around 0,0 that reaches 50 in each direction. */
  mark: string
  /**
   * Only "modern" and "script" keep small letters. The others show the name in capitals.
   */
  lettering: Lettering
}

/**
 * White has to be spelled `#fff`. On a white card, drawWideLogo swaps colours by searching the
 * mark's text: `#fff` becomes the brand's colour and six-digit colours become white. `#ffffff`
 * would match after four characters and leave a stray "fff" behind the new colour.
 */
const white = (path: string, opacity?: number) => patch(path, '#fff', opacity)
const drawn = (path: string, width = 9) => stroke(path, '#fff', width)

const moon = white('M10-44A44 44 0 1 0 44 14 36 36 0 0 1 10-44z')
const flame = white('M4-50Q34-18 30 12 26 46 0 48-30 44-32 12-30-8-16-20-14-4-4-2-10-30 4-50z')
const spade = white('M0-48Q54-4 46 18 28 38 8 20L16 46H-16L-8 20Q-28 38-46 18-54-4 0-48z')

/**
 * Five copies of one petal, turned around 0,0 in steps of 360 / 5 = 72 degrees. Each starts 6
 * units from the centre, which leaves a small gap there.
 */
const petals = [0, 72, 144, 216, 288]
  .map((turn) => `<path d="M0-6Q-20-26 0-48 20-26 0-6z" fill="#fff" transform="rotate(${turn})"/>`)
  .join('')

/**
 * The shackle ends at y = -6 and the body begins at -8, so they overlap and no gap shows between
 * them.
 */
const padlock = drawn('M-20-6V-24Q-18-42 0-42T20-24V-6', 9) + white('M-34-8H34V40H-34z')

/**
 * Keys have to look like the result of fileOf, in lower case with hyphens for spaces, or they are
 * never found. `googleAuth-150x150.png` arrives as "GoogleAuth 150x150" and becomes
 * `googleauth-150x150`. An entry here wins over a payment brand with the same key.
 */
const studios: Record<string, Brand> = {
  'lumina-play': {
    name: 'Lumina Play',
    colour: '#6a2af0',
    lettering: 'modern',
    mark:
      white('M-14-24 26 0-14 24z') +
      drawn('M0-50V-42M0 42V50M-50 0H-42M42 0H50M-35-35-30-30M35-35 30-30M-35 35-30 30M35 35 30 30', 7)
  },
  sugarbyte: {
    name: 'Sugarbyte',
    colour: '#f0388a',
    lettering: 'jolly',
    mark: drawn('M30-18A36 36 0 1 0 34 14', 18) + white('M14-14H28V0H14zM30-34H42V-22H30z')
  },
  'jade-orbit': {
    name: 'Jade Orbit',
    colour: '#0a9a6a',
    lettering: 'sign',
    mark:
      circle(0, 0, 22, '#fff') +
      `<ellipse rx="48" ry="17" fill="none" stroke="#fff" stroke-width="6" transform="rotate(-28)"/>`
  },
  archipelago: {
    name: 'Archipelago',
    colour: '#0a7ac0',
    lettering: 'script',
    mark:
      white('M-44 10-16-34 6 2 18-16 44 10z') + drawn('M-46 26Q-30 14-14 26T18 26 46 26M-30 42Q-16 32 0 42T30 42', 7)
  },
  'ember-forge': { name: 'Ember Forge', colour: '#e0401a', lettering: 'royal', mark: flame },
  'blue-harpoon': {
    name: 'Blue Harpoon',
    colour: '#1a4ae0',
    lettering: 'comic',
    mark: white('M0-50 20-18H-20z') + drawn('M0-20V46M-32-18Q-34 14 0 14 34 14 32-18', 8)
  },
  'velvet-table': { name: 'Velvet Table', colour: '#8a0a3a', lettering: 'royal', mark: spade },
  'nine-lanterns': {
    name: 'Nine Lanterns',
    colour: '#c8142a',
    lettering: 'royal',
    mark: [-30, 0, 30]
      .flatMap((x) =>
        [-30, 0, 30].map((y) =>
          white(
            `M${x - 5} ${y - 12}H${x + 5}Q${x + 17} ${y} ${x + 5} ${y + 12}H${x - 5}Q${x - 17} ${y} ${x - 5} ${y - 12}z`
          )
        )
      )
      .join('')
  },
  'copper-kite': {
    name: 'Copper Kite',
    colour: '#b85a1a',
    lettering: 'sign',
    mark:
      white('M6-50 36-14 0 26-24-20z') +
      stroke('M6-50 0 26M-24-20 36-14', '#b85a1a', 4) +
      drawn('M0 26Q-24 30-14 42T-34 50', 5)
  },
  'tin-parrot': {
    name: 'Tin Parrot',
    colour: '#1f9a3a',
    lettering: 'comic',
    mark: white('M-20 46Q-44-44 10-46 46-44 44-4L30 12Q26-4 12-4 4 22 10 46z') + circle(14, -22, 6, '#1f9a3a')
  },
  moonharbour: {
    name: 'Moonharbour',
    colour: '#2a3a8a',
    lettering: 'arena',
    mark: at(0, -6, 0.86, moon) + drawn('M-46 44Q-30 32-14 44T18 44 46 44', 7)
  },
  'kopi-reels': {
    name: 'Kopi Reels',
    colour: '#7a3f1a',
    lettering: 'jolly',
    mark:
      white('M-36-8H26V18Q22 44-5 44-32 44-36 18z') +
      drawn('M28 0Q48 0 44 16 38 28 24 26', 7) +
      drawn('M-18-22Q-26-32-18-42M0-22Q-8-32 0-42M18-22Q10-32 18-42', 6)
  },
  'googleauth-150x150': { name: 'Authenticator', colour: '#2a6af0', lettering: 'modern', mark: padlock },
  'authy-150x150': { name: 'Authenticator', colour: '#d0243a', lettering: 'modern', mark: padlock },
  'cepat-pay': {
    name: 'Cepat Pay',
    colour: '#d0142e',
    lettering: 'arena',
    mark: white('M-44-34H-4L30 0-4 34H-44L-10 0z')
  },
  'bank-nusa': {
    name: 'Bank Nusa',
    colour: '#0a5ac8',
    lettering: 'modern',
    mark: white('M-44 40V-8L-14-40V8L16-24V8L44-20V40z')
  },
  'bank-samudra': {
    name: 'Bank Samudra',
    colour: '#0a8aa0',
    lettering: 'modern',
    mark: drawn('M-44-20Q-22-40 0-20T44-20M-44 4Q-22-16 0 4T44 4M-44 28Q-22 8 0 28T44 28', 10)
  },
  'bank-melati': { name: 'Bank Melati', colour: '#0a8a4a', lettering: 'modern', mark: petals },
  'dompet-kilat': {
    name: 'Dompet Kilat',
    colour: '#5a2ad8',
    lettering: 'jolly',
    mark: white('M12-48-32 8H-4L-12 48 32-10H4z')
  },
  'qr-cepat': {
    name: 'QR Cepat',
    colour: '#d0142e',
    lettering: 'arena',
    mark:
      drawn('M-36-36H-10V-10H-36zM10-36H36V-10H10zM-36 10H-10V36H-36z', 8) +
      white('M8 8H20V20H8zM26 8H40V20H26zM14 26H28V40H14zM32 28H40V40H32z')
  },
  'pulsa-kita': {
    name: 'Pulsa Kita',
    colour: '#e0600a',
    lettering: 'jolly',
    mark: white('M-40 16H-24V40H-40zM-16 0H0V40H-16zM8-18H24V40H8zM32-38H48V40H32z')
  }
}

/** Logos for studios without one of their own. */
const simple = [
  white('M0-46 46 0 0 46-46 0z') + patch('M0-20 20 0 0 20-20 0z', '#0003'),
  drawn('M-30-30H30V30H-30z', 14),
  white('M-40 36V-4L0-40 40-4V36H18V8H-18V36z'),
  circle(-14, 0, 32, '#fff') + circle(18, 0, 30, '#fff', 'opacity=".55"'),
  white('M0-46 40-23V23L0 46-40 23V-23z') + patch('M0-24 21-12V12L0 24-21 12V-12z', '#0004'),
  drawn('M-34 34V-34L0 6 34-34V34', 15),
  white('M0-48Q44-40 42-4 36 34 0 48-36 34-42-4-44-40 0-48z'),
  drawn('M-40 14Q-20-34 0 0T40-14', 16),
  white('M-42-36H-14V36H-42zM-6-12H22V36H-6zM28-40H42V36H28z'),
  flame,
  moon
]
/**
 * Adding, removing or reordering entries changes the colours of brands without an entry of their
 * own, because pick depends on the length and order of the list.
 */
const tones = [
  '#0a5ac8',
  '#c8142a',
  '#0a8a5a',
  '#e06a0a',
  '#5a2ac8',
  '#0a8aa8',
  '#a81a6a',
  '#1a3a6a',
  '#2f8a1a',
  '#c0247a'
]
/**
 * "modern" fills three of the six places, so that it comes up more often than the others.
 */
const letterings: Lettering[] = ['modern', 'modern', 'arena', 'sign', 'jolly', 'modern']
/**
 * Expects a list with entries and a random number from 0 up to but not including 1; the cast hides
 * an index outside the list. With ten tones, 0.5 gives index 5.
 */
const pick = <T>(from: T[], seed: string): T => from[Math.floor(seededRandom(seed) * from.length)] as T

const fileOf = (name: string) => name.toLowerCase().replaceAll(' ', '-')

/**
 * Each part has its own ending on the seed. With the bare name, one random number would choose all
 * three, and a colour would be tied to certain marks. The seed keeps the capitals of the name,
 * although the lookup ignores them.
 */
export const brandOf = (name: string): Brand =>
  studios[fileOf(name)] ??
  paymentBrands[fileOf(name)] ?? {
    name,
    colour: pick(tones, `${name}colour`),
    mark: pick(simple, `${name}mark`),
    lettering: pick(letterings, `${name}letters`)
  }
