/*
 * Builds a lookup from a file name to the name, colour, mark and lettering of a brand. Each mark
 * is SVG markup drawn around 0,0 with the shape helpers, mostly in white. The rows become a record
 * once, when the module loads, and the aliases are then added as further keys to the same objects.
 * A name found in neither gives `undefined`, which the type makes callers handle.
 */
import type { Brand } from './brands.ts'
import type { Lettering } from './lettering.ts'
import { circle, patch, starPath, stroke } from './shapes.ts'

// Logos of banks, e-wallets, phone companies, cryptocurrencies and payment gateways. The drawings are our own.

const white = (path: string, opacity?: number) => patch(path, '#fff', opacity)
const drawn = (path: string, width = 9) => stroke(path, '#fff', width)

/**
 * The disc comes first, so `sign` lies on top of it and needs a colour other than white.
 */
const coinOf = (sign: string) => circle(0, 0, 46, '#fff') + sign
/**
 * Starts 8 units from the centre and turns around 0,0, so four leaves at 45, 135, 225 and 315
 * degrees form a diagonal cross.
 */
const leaf = (turn: number) => `<path d="M0-8Q-26-24 0-48 26-24 0-8z" fill="#fff" transform="rotate(${turn})"/>`

/**
 * `file` becomes the key of the record, so it must be unique: a later row would replace an earlier
 * one.
 */
type Row = [file: string, name: string, colour: string, mark: string, lettering?: Lettering]

/**
 * Holes in a white mark are painted in the brand colour, so a changed colour must also be changed
 * inside the mark. Rings end their arc at -.1 instead of 0, because SVG drops an arc whose start
 * and end are equal.
 */
const rows: Row[] = [
  ['bca', 'BCA', '#0b57b0', [45, 135, 225, 315].map(leaf).join('') + circle(0, 0, 9, '#fff')],
  ['bni', 'BNI', '#0b7f86', white('M-44 40V-40H-8L44 40H14L-16-6V40z') + white('M18-40H44V0z', 0.6)],
  ['mandiri', 'Mandiri', '#14387f', drawn('M-46 6Q-24-32 0-4T46-18', 13) + drawn('M-46 32Q-24-6 0 22T46 8', 6)],
  ['bri', 'BRI', '#1463b8', drawn('M-34-38H34V38H-34z', 12) + white('M-12-16H12V16H-12z')],
  ['cimb', 'CIMB Niaga', '#a3152c', white('M-46-30H14L46 0 14 30H-46L-14 0z')],
  [
    'danamon',
    'Danamon',
    '#e46c0a',
    circle(0, 0, 20, '#fff') + drawn('M-40-18A44 44 0 0 1 40-18M40 18A44 44 0 0 1-40 18', 11)
  ],
  ['dana', 'DANA', '#1283dd', circle(0, 0, 46, '#fff') + stroke('M-26 8Q-12-18 0 0T26-8', '#1283dd', 13)],
  ['ovo', 'OVO', '#50298f', drawn('M0-32A32 32 0 1 1-.1-32z', 17)],
  [
    'gopay',
    'GoPay',
    '#0494c4',
    white('M-42-24Q-42-34-32-34H26V-22H42V34H-32Q-42 34-42 24z') + circle(24, 8, 8, '#0494c4')
  ],
  ['telkomsel', 'Telkomsel', '#d4122e', white(starPath(6, 48, 19))],
  ['xl', 'XL', '#1d3f9e', drawn('M-34-34 34 34M34-34-34 34', 17)],
  ['usdt', 'USDT', '#159a76', coinOf(stroke('M-22-20H22M0-20V28', '#159a76', 11))],
  ['idrt', 'IDRT', '#c4182f', coinOf(stroke('M-14 26V-22H4Q20-22 20-8T4 6H-14M4 6 20 26', '#c4182f', 9))],
  [
    'qris',
    'QRIS',
    '#23262f',
    drawn('M-36-36H-10V-10H-36zM10-36H36V-10H10zM-36 10H-10V36H-36z', 8) +
      white('M8 8H20V20H8zM26 8H40V20H26zM14 26H28V40H14zM32 28H40V40H32z'),
    'arena'
  ],
  ['starspay', 'StarsPay', '#6a2ad8', white(starPath(5, 48, 21))],
  ['pay24u', 'Pay24u', '#0a7f5a', drawn('M0-38A38 38 0 1 1-.1-38zM0-20V2L16 14', 10)],
  ['flypay', 'FlyPay', '#0a7ac0', white('M-48 4 48-40 14 42-2 14z') + white('M-12 18-2 22-14 40z', 0.6)],
  ['zenpay88', 'ZenPay', '#0a8a8a', drawn('M-30-32H30L-30 32H30', 14)],
  [
    'jmpay',
    'DPAY',
    '#d0452a',
    white('M-36-40H-2Q42-40 42 0T-2 40H-36z') + patch('M-14-18H-2Q18-18 18 0T-2 18H-14z', '#d0452a')
  ],
  ['quickpay', 'QuickPay', '#d88a0a', white('M12-48-32 8H-4L-12 48 32-10H4z')],
  ['vaderpay', 'VaderPay', '#2b2f3a', white('M0-46 40-23V23L0 46-40 23V-23z') + patch('M-20-8H20L0 24z', '#2b2f3a')],
  ['coin2pay', 'Coin2Pay', '#b8780a', circle(-14, 0, 32, '#fff') + circle(20, 0, 28, '#fff', 'opacity=".55"')]
]

/** Some pages use the full name of the bank as the file name. */
const alike = { 'bank-mandiri': 'mandiri', 'cimb-niaga': 'cimb' }

/**
 * Fills in `modern` for rows without lettering.
 */
const known = Object.fromEntries(
  rows.map(([file, name, colour, mark, lettering = 'modern']): [string, Brand] => [
    file,
    { name, colour, mark, lettering }
  ])
)

/**
 * Aliases are spread last. `bank-mandiri` gives the very object of `mandiri`, not a copy.
 */
export const paymentBrands: Record<string, Brand | undefined> = {
  ...known,
  ...Object.fromEntries(Object.entries(alike).map(([file, other]) => [file, known[other]]))
}
