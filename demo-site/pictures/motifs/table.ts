/*
 * Draws cards, chips, dice, wheels and tiles as SVG markup strings. Private helpers such as card,
 * chip and numbered draw one object, and the exported motifs arrange copies with at, which takes a
 * position, a scale and sometimes a turn. Copies further back come first because SVG paints later
 * markup on top. Several paths have angles or radii worked into their numbers, so counts and sizes
 * there cannot be changed alone.
 */
import { type Defs, deep, light } from '../defs.ts'
import { at, ball, circle, ellipse, gold, goldLine, outline, patch, round, shape, stroke } from '../shapes.ts'

/**
 * Closed outlines around the origin, so that they can be scaled in place. card uses them at 0.72
 * and 0.26, and chip uses the spade at .5.
 */
export const suits = {
  heart: 'M0 40Q-50 4-44-22-34-48 0-24 34-48 44-22 50 4 0 40z',
  spade: 'M0-44Q50-4 42 18 26 36 6 18L14 42H-14L-6 18Q-26 36-42 18-50-4 0-44z',
  diamond: 'M0-48 34 0 0 48-34 0z',
  club: 'M0-46Q30-46 20-14 52-18 42 14 22 32 6 14L14 42H-14L-6 14Q-22 32-42 14-52-18-20-14-30-46 0-46z'
}

/**
 * The inner triangle of the A runs the opposite way round from its outline, which leaves it as a
 * hole under SVG's default fill rule.
 */
const ranks = {
  A: 'M-16 18-6-18H6L16 18H8L6 9H-6L-8 18zM-3 2H3L0-9z',
  K: 'M-14-18H-6V-4L6-18H16L2-1 16 18H6L-6 3V18H-14z'
}

/**
 * The types limit rank and suit to keys that have a path. The two ranks sit at opposite points,
 * (-30, -46) and (30, 46), and the second is turned by 180 degrees, so the card reads the same
 * from either end.
 */
const card = (defs: Defs, rank: keyof typeof ranks, suit: keyof typeof suits, colour: string): string =>
  shape(
    'M-42-70Q-50-70-50-62V62Q-50 70-42 70H42Q50 70 50 62V-62Q50-70 42-70z',
    defs.slant('#fff', '#fff', '#d5d2ea'),
    '#241436',
    7
  ) +
  at(-30, -46, 0.8, patch(ranks[rank], colour)) +
  at(-30, -22, 0.26, patch(suits[suit], colour)) +
  at(30, 46, 0.8, patch(ranks[rank], colour), 180) +
  at(4, 8, 0.72, patch(suits[suit], colour))

export const cards = (defs: Defs): string =>
  at(-40, 4, 0.98, card(defs, 'K', 'spade', '#1d1430'), -18) + at(30, 6, 1.05, card(defs, 'A', 'heart', '#e01a34'), 12)

/**
 * The white marks are a dashed circle. Its length is 2 * pi * 42, about 264, and one dash with its
 * gap takes 33, so exactly eight marks fit; another radius needs other dashes. The spade is halved
 * by adding a transform to its tag: replace changes only the first '/>' and relies on patch
 * returning a single self-closing element.
 */
const chip = (defs: Defs, tone: string): string =>
  circle(0, 0, 50, defs.round(light(tone, 0.3), tone, deep(tone, 0.35)), outline(deep(tone, 0.8), 6)) +
  `<circle r="42" fill="none" stroke="#fff" stroke-width="13" stroke-dasharray="16.5 16.5"/>` +
  circle(0, 0, 32, deep(tone, 0.25), outline('#fff', 3)) +
  patch(suits.spade, '#fff', 0.95).replace('/>', ' transform="scale(.5)"/>')

export const chips = (defs: Defs): string =>
  at(-44, -28, 0.9, chip(defs, '#1a6af0'), 10) +
  at(44, -30, 0.95, chip(defs, '#12a050'), -18) +
  at(0, 32, 1.14, chip(defs, '#e0182e'), 16)

/**
 * Scales multiply when groups are nested: the ace is 1.05 within cards and 0.86 here, so about 0.9
 * in the result. The chips follow and lie over the lower edge of the cards.
 */
export const cardsAndChips = (defs: Defs): string =>
  at(0, -18, 0.86, cards(defs)) +
  at(-54, 56, 0.68, chip(defs, '#e0182e'), 10) +
  at(52, 58, 0.74, chip(defs, '#12a050'), -14) +
  at(0, 70, 0.6, chip(defs, '#f0a010'))

export function dice(defs: Defs, tone = '#f02038'): string {
  const line = deep(tone, 0.85)
  // The first hexagon gives the outline and the three faces then cover it, all meeting at (0, -4).
  // The pips must come after the faces. The single pip on top is built in, whereas those on the
  // sides are passed in.
  const die = (pips: string) =>
    shape('M0-62 58-32V32L0 64-58 32V-32z', tone, line) +
    patch('M0-62 58-32 0-4-58-32z', defs.down(light(tone, 0.6), light(tone, 0.2))) +
    patch('M-58-32 0-4V64L-58 32z', defs.slant(light(tone, 0.1), tone)) +
    patch('M58-32 0-4V64L58 32z', defs.down(deep(tone, 0.3), deep(tone, 0.55))) +
    stroke('M-54-31 0-4 54-31M0-4V58', '#fff', 3, 0.6) +
    ellipse(0, -33, 15, 8, '#fff') +
    pips
  // The pips are ellipses tilted by -24 degrees to follow the slant of the left face. The last one
  // is the midpoint of the other two, keeping the three in line.
  const left = [
    [-42, -8],
    [-16, 36],
    [-29, 14]
  ].map(([x = 0, y = 0]) => ellipse(x, y, 7, 9.5, '#fff', -24))
  const right = [
    [16, 12],
    [42, 0],
    [16, 38],
    [42, 24]
  ].map(([x = 0, y = 0]) => ellipse(x, y, 7, 9.5, '#fff', 24))
  // Both dice show the same faces and differ only in place, size and tilt. The larger one is last
  // and therefore in front.
  return (
    at(40, -26, 0.88, die([...left, ...right].join('')), 18) + at(-30, 28, 1.04, die([...left, ...right].join('')), -10)
  )
}

export const roulette = (defs: Defs): string => {
  // One wedge is turned twelve times by 30 degrees. Its corners lie 15 degrees to either side of
  // the top at radius 75: 75 * sin 15 is 19.4 and 75 * cos 15 is 72.4. Index 0 is green, and red
  // and black alternate after it.
  const pockets = Array.from({ length: 12 }, (_, index) => {
    const colour = index === 0 ? '#12a050' : index % 2 ? '#e0182e' : '#1a1420'
    return `<path d="M0 0-19.4-72.4A75 75 0 0 1 19.4-72.4z" fill="${colour}" transform="rotate(${index * 30})"/>`
  })
  // The hub of radius 46 hides the wedge points. The little ball lies 58 from the centre with a
  // radius of 9, so it covers 49 to 67 and stays within the pockets.
  return (
    circle(0, 0, 96, defs.round('#e09a5a', '#8a4218', '#42160a'), outline('#220a06')) +
    circle(0, 0, 80, defs.slant(...gold), outline(goldLine, 3)) +
    pockets.join('') +
    circle(0, 0, 46, defs.round('#d98a4a', '#8a3d18', '#4a1a0c'), outline('#ffd75e', 5)) +
    [0, 90, 180, 270]
      .map(
        (turn) =>
          `<path d="M-4 0V-34Q0-40 4-34V0z" fill="${defs.down('#fff3b0', '#e09a1a')}" transform="rotate(${turn})"/>`
      )
      .join('') +
    circle(0, 0, 13, defs.round('#fff6c0', '#f0a81f', '#a05a08'), outline(goldLine, 3)) +
    circle(40, -42, 9, defs.round('#fff', '#fff', '#b0a8c8'), outline('#1a1020', 3)) +
    stroke('M-64-52Q-40-82-4-84', '#fff', 6, 0.5)
  )
}

/**
 * The wheel is centred on (0, 6), so that point appears in the wedge path, the rotation and the
 * lamps. Wedges have radius 76 and half an angle of 22.5 degrees: 76 * sin 22.5 is 29.1, and 6 -
 * 76 * cos 22.5 is -64.2. Eight colours times 45 degrees fill the circle, so another colour needs
 * a new step and path. The pointer comes last because its tip at y -58 reaches over the wheel's
 * top at -70.
 */
export function wheel(defs: Defs): string {
  const colours = ['#ff3d5a', '#ffb81f', '#22b8f0', '#8a3df0', '#1fc46a', '#ff7a1a', '#ff3da8', '#3d6af0']
  return (
    circle(0, 6, 92, defs.slant(...gold), outline(goldLine)) +
    colours
      .map(
        (colour, index) =>
          `<path d="M0 6-29.1-64.2A76 76 0 0 1 29.1-64.2z" fill="${colour}" stroke="#fff3c8" stroke-width="3" transform="rotate(${index * 45} 0 6)"/>`
      )
      .join('') +
    Array.from({ length: 16 }, (_, index) => {
      // Sixteen lamps at steps of pi / 8, counted from the top. At index 4 the sine is 1 and the
      // cosine 0, giving (84, 6), the rightmost one. Radius 84 is midway between the wedges at 76
      // and the rim at 92.
      const turn = (index * Math.PI) / 8
      return circle(round(Math.sin(turn) * 84), round(6 - Math.cos(turn) * 84), 4.5, index % 2 ? '#fff' : '#ff5a3a')
    }).join('') +
    circle(0, 6, 24, defs.round('#fff6c0', '#f0a81f', '#a05a08'), outline(goldLine, 5)) +
    `<g transform="translate(0 6)scale(.36)">${patch('M0-50 14-16 50-14 22 8 32 44 0 24-32 44-22 8-50-14-14-16z', '#fff')}</g>` +
    shape('M-20-104H20L0-58z', defs.down('#ff8a7a', '#e0142c'), '#4a0610', 6) +
    patch('M-66-34Q-50-62-20-70-46-40-50-10z', '#fff', 0.25)
  )
}

/**
 * White disc and digit both follow the ball's size. The digit paths reach 19 from their centre;
 * for size 54 the scale is about 1.04, so they reach about 20 within a disc of about 28.
 */
const numbered = (defs: Defs, x: number, y: number, size: number, tone: string, digit: string): string =>
  ball(defs, x, y, size, tone) + circle(x, y, round(size * 0.52), '#fff') + at(x, y, size / 52, patch(digit, '#1d1430'))

/**
 * The two loops inside the eight run against the direction of its outline, so they stay open as
 * holes under the default fill rule.
 */
const digits = {
  eight:
    'M0-19Q13-18 12-9 11-3 7-1 14 3 13 10 11 19 0 19-11 19-13 10-14 3-7-1-11-3-12-9-13-18 0-19zM0-12Q-4-12-4-8 0-3 4-8 4-12 0-12zM0 3Q-6 5-5 9 0 14 5 9 6 5 0 3z',
  seven: 'M-12-18H12V-11Q2 2 1 18H-8Q-6 2 3-10H-12z',
  three: 'M-12-18H11V-11L4-4Q14 0 12 9 8 19-2 19-8 19-13 15L-10 8Q-2 12 2 9 4 4-6 3V-3L1-11H-12z'
}

/**
 * The largest ball is last, since it overlaps the lower parts of the other two.
 */
export const lotteryBalls = (defs: Defs): string =>
  numbered(defs, -44, -32, 44, '#ffb81f', digits.three) +
  numbered(defs, 46, -26, 44, '#1a9af0', digits.seven) +
  numbered(defs, 0, 36, 54, '#f0243f', digits.eight)

export function mahjong(defs: Defs): string {
  // The green back has the same outline as the face but lies 14 lower, so a strip of it shows
  // below as the tile's thickness. The face spans y -54 to 44, which puts its centre at -5.
  const tile = (mark: string) =>
    shape(
      'M-34-40Q-42-40-42-32V50Q-42 58-34 58H34Q42 58 42 50V-32Q42-40 34-40z',
      defs.down('#3ad07a', '#0a7a40'),
      '#04301c',
      7
    ) +
    shape(
      'M-34-54Q-42-54-42-46V36Q-42 44-34 44H34Q42 44 42 36V-46Q42-54 34-54z',
      defs.slant('#fff', '#fff8e8', '#e0d4bc'),
      '#04301c',
      4
    ) +
    mark
  // The marks are centred on y -5 to suit the face: the rows of dots at -30, -5 and 20 are even
  // about it. The upright tile is last because it overlaps the tilted ones.
  return (
    at(
      -46,
      -14,
      0.92,
      tile(patch('M-5-40H5V-24H26V6H5V32H-5V6H-26V-24H-5zM-16-15V-3H-5V-15zM5-15V-3H16V-15z', '#e01a34')),
      -14
    ) +
    at(
      46,
      -16,
      0.92,
      tile([-30, -5, 20].map((y) => circle(-12, y, 9, '#1a6ad0') + circle(12, y, 9, '#12a050')).join('')),
      14
    ) +
    at(
      0,
      30,
      1.06,
      tile(
        circle(0, -5, 28, '#12a050') +
          circle(0, -5, 20, '#fff') +
          circle(0, -5, 14, '#e01a34') +
          patch('M0-15 3-8 10-5 3-2 0 5-3-2-10-5-3-8z', '#fff')
      )
    )
  )
}

export const domino = (defs: Defs): string => {
  // Pips are typed as pairs, so x and y need no defaults when unpacked. The line at y 0 splits the
  // tile, and negative y puts a pip in the upper half.
  const tile = (pips: [number, number][]) =>
    shape(
      'M-30-74Q-38-74-38-66V66Q-38 74-30 74H30Q38 74 38 66V-66Q38-74 30-74z',
      defs.slant('#fffdf4', '#f4e8d0', '#c8b08a'),
      '#2a1408'
    ) +
    stroke('M-26 0H26', '#8a6a44', 5) +
    pips.map(([x, y]) => circle(x, y, 8, '#c01a2a')).join('')
  // Each half has rows 18, 36 and 54 from the dividing line and columns at -16, 0 and 16. The left
  // tile shows three over four and the right one six over three.
  return (
    at(
      -38,
      2,
      1,
      tile([
        [-16, -54],
        [16, -18],
        [0, -36],
        [-16, 18],
        [16, 18],
        [-16, 54],
        [16, 54]
      ]),
      -16
    ) +
    at(
      40,
      2,
      1,
      tile([
        [-16, -54],
        [16, -54],
        [-16, -36],
        [16, -36],
        [-16, -18],
        [16, -18],
        [-16, 18],
        [0, 36],
        [16, 54]
      ]),
      14
    )
  )
}
