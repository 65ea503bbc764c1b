/*
 * Builds pictures of gems, coins and other riches as SVG markup centred on 0 0. Small pieces are
 * drawn around their own origin and then set in place with `at`, which takes a position, a scale
 * and sometimes an angle. Fills come from the `defs` passed in, which has to be the one the
 * finished picture uses. Containers rely on paint order: their contents come first and the front
 * is laid over them.
 */
import { type Defs, deep, light } from '../defs.ts'
import {
  at,
  circle,
  coin,
  ellipse,
  gem,
  gold,
  goldLine,
  mirrored,
  outline,
  patch,
  shape,
  sparkle,
  stroke
} from '../shapes.ts'

export const jewel = (defs: Defs, tone = '#1aa8ff'): string =>
  at(0, 8, 1.02, gem(defs, tone)) + sparkle(-44, -36, 22) + sparkle(56, 20, 14)

export function jewels(defs: Defs): string {
  // The pale patches fill the space between the outer hexagon and the inner one, so a corner that
  // moves must move in its neighbours too. Strength falls from 0.8 at the upper left to a darkened
  // lower left. The right and lower right sides get no patch and show the base fill.
  const drop = (tone: string) =>
    shape('M0-76 44-40V40L0 76-44 40V-40z', defs.down(light(tone, 0.3), deep(tone, 0.3)), deep(tone, 0.8)) +
    patch('M0-76-44-40-24-28 0-46z', light(tone, 0.8)) +
    patch('M0-76 44-40 24-28 0-46z', light(tone, 0.5)) +
    patch('M0-46 24-28V28L0 46-24 28V-28z', defs.slant(light(tone, 0.7), tone)) +
    patch('M-44-40-24-28V28L-44 40z', light(tone, 0.35)) +
    patch('M0 76-44 40-24 28 0 46z', deep(tone, 0.25))
  return (
    at(-44, -22, 0.8, drop('#1fc46a'), -16) +
    at(46, -26, 0.8, drop('#b03af0'), 16) +
    at(0, 26, 0.92, gem(defs, '#ff2a55')) +
    sparkle(-28, 2, 20) +
    sparkle(58, -66, 16)
  )
}

/**
 * The band repeats the lower edge of the body, so both curves must change together. The studs
 * follow its bend: y is 60 - 46 / 12, about 56.2, at the ends and about 58.7 near the middle.
 */
export const crown = (defs: Defs): string =>
  shape(
    'M-72 62-92-38-44-2 0-78 44-2 92-38 72 62Q0 84-72 62z',
    defs.across('#e08a0a', '#fff0a0', '#ffc233', '#c06405'),
    goldLine
  ) +
  shape('M-72 62-76 36Q0 60 76 36L72 62Q0 84-72 62z', defs.across('#b85a05', '#ffe27a', '#b85a05'), goldLine, 5) +
  patch('M-80-20-44 12 0-58-20 30-66 24z', '#fff', 0.35) +
  circle(0, -82, 13, defs.round('#ffd0d0', '#f02040', '#7a0820'), outline(goldLine, 6)) +
  mirrored(circle(93, -42, 11, defs.round('#d0f4ff', '#1aa0f0', '#0a3a8a'), outline(goldLine, 6))) +
  ellipse(0, 16, 13, 19, defs.round('#c0ffd8', '#10b058', '#04502a'), 0, outline(goldLine, 5)) +
  mirrored(ellipse(44, 18, 8, 12, defs.round('#ffd0e8', '#e02a8a', '#6a0a40'), -8, outline(goldLine, 5))) +
  [-46, -16, 16, 46].map((x) => circle(x, 60 - Math.abs(x) / 12, 5, '#fff6d8')).join('')

export const coins = (defs: Defs): string => {
  const pile = (x: number, top: number, high: number) =>
    Array.from({ length: high }, (_, index) => {
      // Index 0 is the lowest coin and the last index lands on `top`, so the pile is painted
      // upwards and a coin's side overlaps the face below it. With top -14 and high 6, y runs from
      // 51 up to -14.
      const y = top + (high - 1 - index) * 13
      return (
        shape(
          `M${x - 34} ${y}V${y + 12}Q${x} ${y + 32} ${x + 34} ${y + 12}V${y}z`,
          defs.across('#c06a05', '#ffe27a', '#a85205'),
          goldLine,
          5
        ) + ellipse(x, y, 34, 12, defs.slant(...gold), 0, outline(goldLine, 5))
      )
    }).join('')
  return (
    pile(-40, -14, 6) +
    pile(38, 10, 4) +
    pile(0, 34, 4) +
    at(8, -46, 1, coin(defs, 0, 0, 40), 12) +
    sparkle(36, -74, 20) +
    sparkle(-58, -24, 14)
  )
}

export const chest = (defs: Defs): string => {
  const wood = defs.down('#c9773a', '#8a421c', '#4a1c0e')
  const line = '#2a0d08'
  const metal = defs.down('#fff0a0', '#f0a81f', '#a85a08')
  // Lid and dark inside come first, then the coins and gems, then the front. Coins at y -34 and
  // -22 with radius 21 reach down to -13 and -1, and the box from -14 and the metal strip from -24
  // to -4 cut them off, so they seem to lie inside.
  return (
    shape('M-86-22Q-88-92-30-94H30Q88-92 86-22z', wood, line) +
    patch('M-70-24Q-70-76-28-78H28Q70-76 70-24z', '#2a0d08') +
    [-48, -22, 4, 30, 52].map((x, index) => coin(defs, x, index % 2 ? -34 : -22, 21)).join('') +
    at(-14, -46, 0.28, gem(defs, '#f0204a'), -14) +
    at(34, -48, 0.26, gem(defs, '#1aa8ff'), 18) +
    at(-52, -44, 0.24, gem(defs, '#20c060')) +
    shape('M-90-14H90L82 78H-82z', wood, line) +
    stroke('M-86 16H86M-84 46H84', line, 3, 0.5) +
    mirrored(shape('M50-18H74L68 80H48z', metal, line, 5)) +
    shape('M-94-24H94V-4H-94z', metal, line, 6) +
    shape('M-20-28H20V16Q0 36-20 16z', metal, line, 6) +
    circle(0, -4, 6, line) +
    patch('M-3-4H3L5 14H-5z', line) +
    sparkle(-60, -64, 16) +
    sparkle(58, -66, 20)
  )
}

/**
 * The lower coins end at -32 + 22 = -10, the bottom edge of the rim. Body and rim are painted
 * after the coins and hide their lower parts.
 */
export const pot = (defs: Defs): string =>
  [-46, -18, 12, 42].map((x, index) => coin(defs, x, index % 2 ? -52 : -40, 24)).join('') +
  coin(defs, -30, -32, 22) +
  coin(defs, 28, -32, 22) +
  shape('M-72-22Q-104 80 0 84 104 80 72-22z', defs.round('#7a86a8', '#2f344e', '#12131f'), '#0a0a14') +
  shape('M-82-34H82Q90-16 78-10H-78Q-90-16-82-34z', defs.down('#8a94b8', '#3a3f5c'), '#0a0a14') +
  patch('M-62 4Q-70 40-44 62-54 30-48 4z', '#fff', 0.3) +
  at(0, 32, 0.36, cloverMark) +
  sparkle(-58, -70, 16) +
  sparkle(52, -76, 22)

/**
 * One leaf pointing up from 0 0, repeated at quarter turns. It needs no `defs`, so one constant
 * serves every call. `pot` stands above it but reads it only when called, so `pot` must not run
 * while this module is still loading.
 */
const cloverMark = [0, 90, 180, 270]
  .map(
    (turn) =>
      `<path d="M0 0Q-52-22-40-62-20-88 0-64 20-88 40-62 52-22 0 0z" fill="#49d45a" stroke="#0a5a2a" stroke-width="8" transform="rotate(${turn})"/>`
  )
  .join('')

export const ingot = (defs: Defs): string => {
  // The bar is plain text drawn around 0 0, so one string and its fills serve three placements.
  // The upper bar is placed last, to rest on the other two.
  const bar =
    shape(
      'M-78-16Q-54 0-40-10-30-48 0-48 30-48 40-10 54 0 78-16 84 34 44 44H-44Q-84 34-78-16z',
      defs.down(...gold),
      goldLine
    ) +
    ellipse(0, -12, 38, 15, defs.down('#d97a06', '#ffe27a'), 0, outline(goldLine, 4)) +
    patch('M-62 6Q-50 30-34 34-50 18-52 4z', '#fff', 0.7)
  return (
    at(-44, 44, 0.72, bar, -4) +
    at(46, 44, 0.72, bar, 4) +
    at(0, -12, 0.95, bar) +
    sparkle(-32, -62, 18) +
    sparkle(54, -44, 24)
  )
}

/**
 * The coins are raised 40 as a group, and their lower parts vanish behind the envelope, whose top
 * is at -52. The flap's curve is lowest at y 0, halfway between its ends at -22 and its control
 * point at 22, and the seal at y 2 sits on that spot.
 */
export const envelope = (defs: Defs): string =>
  at(0, -40, 1, coin(defs, -34, -18, 26) + coin(defs, 32, -20, 26) + coin(defs, 0, -34, 30)) +
  shape('M-62-52H62V92H-62z', defs.down('#ff5a4a', '#d8142a', '#96081e'), '#4a0610') +
  shape('M-62-52H62V-22Q0 22-62-22z', defs.down('#ff7a5a', '#e82032'), '#4a0610', 6) +
  circle(0, 2, 24, defs.slant(...gold), outline(goldLine, 5)) +
  patch('M-10-10H10V-4H3V12H10V18H-10V12H-3V-4H-10z', '#a8280a') +
  stroke('M-46 78Q-30 56-14 70T18 70 46 78', '#ffd23d', 4, 0.8)
