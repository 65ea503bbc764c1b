/*
 * Draws fruit, sweets and lucky signs as layered SVG strings around 0 0. Repeated parts such as
 * slices, seeds, grapes and lobes come from small lists or an index, turned or moved into place
 * and joined without a separator. Gradients are requested from Defs while the string is being
 * built, and the last piece added ends up on top. Stems get their dark edge by stroking one path
 * twice, wide and dark first, then narrow and bright.
 */
import { type Defs, deep, light } from '../defs.ts'
import { at, ball, circle, ellipse, mirrored, outline, patch, round, shape, stroke } from '../shapes.ts'

/**
 * The stalk end is at 0 0, so the position given to at is where the leaf joins its stem, and a
 * turn swings it about that point.
 */
const leaf = (defs: Defs): string =>
  shape('M0 0Q14-34 56-30 46 6 0 0z', defs.slant('#c8f56a', '#3fae2a', '#156b2a'), '#0c3a1a', 6) +
  stroke('M6-3Q24-18 44-24', '#eaffb0', 3, 0.8)

/**
 * Both stems end inside the cherries, which are painted later and hide the ends. The strokes of 14
 * and 7 leave a dark edge of 3.5 on each side.
 */
export const cherries = (defs: Defs): string =>
  stroke('M-40 26Q-24-40 26-80M40 34Q46-24 26-80', '#143a12', 14) +
  stroke('M-40 26Q-24-40 26-80M40 34Q46-24 26-80', '#62b52a', 7) +
  at(22, -76, 1.25, leaf(defs), 12) +
  ball(defs, 44, 46, 39, '#e0112b') +
  ball(defs, -44, 36, 44, '#f01c35')

export function citrus(defs: Defs, tone = '#ff9a1a'): string {
  // Eight copies at 45 degree steps, from 0 to 315, fill the circle. They refer to the path by its
  // id, so that id and the href have to change together.
  const slices = Array.from({ length: 8 }, (_, index) => `<use href="#slice" transform="rotate(${index * 45})"/>`)
  return (
    at(46, -64, 1.1, leaf(defs), -20) +
    circle(26, -14, 62, defs.round(light(tone, 0.5), tone, deep(tone, 0.4)), outline(deep(tone, 0.8))) +
    ellipse(46, -46, 20, 10, '#fff', 32, 'opacity=".6"') +
    at(
      -22,
      24,
      1,
      circle(0, 0, 62, defs.round(light(tone, 0.3), tone), outline(deep(tone, 0.8))) +
        circle(0, 0, 53, '#fff6d8') +
        `<path id="slice" d="M0-5 15-42Q0-55-15-42z" fill="${defs.down(light(tone, 0.15), light(tone, 0.55))}" stroke="${light(tone, 0.4)}" stroke-width="3"/>` +
        slices.join('')
    )
  )
}

/**
 * Rind, pale layer and flesh are three nested shapes, largest first. The defaults in the seed list
 * satisfy the type checker; each pair has both numbers.
 */
export const watermelon = (defs: Defs): string =>
  shape('M-96-40Q-70 84 22 86 84 80 98 32z', defs.slant('#8bea4e', '#1f9a3a', '#0b5a2a'), '#06301a') +
  patch('M-86-36Q-60 68 24 72 72 68 88 29z', '#eaffc8') +
  patch('M-77-33Q-52 56 26 60 62 56 78 26z', defs.down('#ff8a8a', '#f5273f', '#d01030')) +
  [
    [-44, -6],
    [-14, 2],
    [16, 14],
    [44, 26],
    [-24, 28],
    [8, 38]
  ]
    .map(([x = 0, y = 0]) => ellipse(x, y, 4.5, 8, '#2a0a12', 24))
    .join('') +
  patch('M-70-29 68 20 62 25-66-22z', '#fff', 0.5)

/**
 * Ten grapes in rows of four, three, two and one, listed from the top so that lower ones overlap
 * those above. The negative scale flips the second leaf to the other side.
 */
export const grapes = (defs: Defs, tone = '#8a2be0'): string =>
  stroke('M0-56Q4-80 20-94', '#3a2a10', 12) +
  at(4, -62, 1.1, leaf(defs), -4) +
  at(-4, -60, -0.9, leaf(defs), 20) +
  [
    [-50, -34],
    [50, -34],
    [-17, -40],
    [17, -40],
    [-34, -4],
    [34, -4],
    [0, -6],
    [-18, 28],
    [18, 28],
    [0, 62]
  ]
    .map(([x = 0, y = 0]) => ball(defs, x, y, 23, tone))
    .join('')

/**
 * The swirl arms turn about 0 -22, the centre of the disc, and would drift off it if only one of
 * the two were moved. Even indexes take the tone and odd ones yellow, giving three of each.
 */
export const lollipop = (defs: Defs, tone = '#ff3d8b'): string =>
  stroke('M0 10V98', '#7a3a6a', 18) +
  stroke('M0 10V98', '#fff', 11) +
  circle(0, -22, 70, defs.round('#fff', light(tone, 0.55), tone), outline(deep(tone, 0.8))) +
  Array.from(
    { length: 6 },
    (_, index) =>
      `<path d="M0-22Q34-36 30-84 10-94-10-91 6-50 0-22z" fill="${index % 2 ? '#ffd23d' : tone}" transform="rotate(${index * 60} 0-22)"/>`
  ).join('') +
  ellipse(-26, -58, 22, 11, '#fff', -34, 'opacity=".8"') +
  shape('M0 56Q-40 30-44 58-40 84 0 62 40 84 44 58 40 30 0 56z', defs.down('#7af0ff', '#1a9ae0'), '#0a3a6a', 6)

export function candies(defs: Defs): string {
  // One sweet around 0 0. The wrapper ends start at x 34, inside the ball of radius 40, so the
  // ball painted after them covers the joins.
  const sweet = (tone: string) =>
    mirrored(shape('M34 0 66-26Q60 0 66 26z', defs.across(tone, light(tone, 0.5)), deep(tone, 0.8), 6)) +
    ball(defs, 0, 0, 40, tone) +
    stroke('M-22-30Q4 0-14 36M12-37Q30 0 16 36', '#fff', 7, 0.55)
  return (
    at(-26, -46, 0.9, sweet('#8a3df0'), -24) +
    at(40, -10, 0.85, sweet('#18b8e8'), 30) +
    at(-12, 46, 1.05, sweet('#ff3d7a'), -10)
  )
}

/**
 * The same outline is used twice, first filled with a wide yellow border, then as a thin dark line
 * along the middle of that border. Edit both copies together.
 */
export const seven = (defs: Defs): string =>
  shape(
    'M-72-84Q-40-72 0-80T76-84L78-46Q24 8 18 88L-42 92Q-36 10 24-38-8-30-30-36-46-38-50-18L-78-22z',
    defs.down('#ff9a6a', '#f01a2e', '#8a0620'),
    '#ffd75e',
    20
  ) +
  stroke(
    'M-72-84Q-40-72 0-80T76-84L78-46Q24 8 18 88L-42 92Q-36 10 24-38-8-30-30-36-46-38-50-18L-78-22z',
    '#6a0a14',
    4
  ) +
  patch('M-64-74Q-36-64 0-70T66-74L67-60Q30-52 0-56T-58-42z', '#fff', 0.5)

/**
 * The clapper spans y 50 to 90 and is painted first, so the bell, which ends at 66, leaves only
 * its lower part showing.
 */
export const bell = (defs: Defs): string =>
  circle(0, 70, 20, defs.round('#fff3b0', '#f0a01a', '#a04a05'), outline('#4a1c04')) +
  shape(
    'M0-94Q12-94 12-80 58-66 60-10 62 34 86 54V66H-86V54Q-62 34-60-10-58-66-12-80-12-94 0-94z',
    defs.across('#d9800a', '#fff0a0', '#ffb81f', '#b85a05'),
    '#4a1c04'
  ) +
  stroke('M-70 50H70', '#7a3505', 5, 0.7) +
  patch('M-34-50Q-20-66-8-68-32-40-34 30L-48 36Q-44-20-34-50z', '#fff', 0.65)

export const clover = (defs: Defs): string => {
  // Built once, pointing up from 0 0, and reused at four quarter turns, so the four lobes share
  // one gradient.
  const lobe = shape(
    'M0 0Q-52-22-40-62-20-88 0-64 20-88 40-62 52-22 0 0z',
    defs.down('#b8ff6a', '#2fb53a', '#0a6a35'),
    '#06381c'
  )
  return (
    stroke('M0 0Q6 60 40 96', '#06381c', 18) +
    stroke('M0 0Q6 60 40 96', '#3fb53a', 9) +
    [0, 90, 180, 270].map((turn) => `<g transform="rotate(${turn})">${lobe}</g>`).join('') +
    [0, 90, 180, 270]
      .map((turn) => `<path d="M0-8V-48" stroke="#d8ff9a" stroke-width="5" opacity=".7" transform="rotate(${turn})"/>`)
      .join('') +
    ellipse(-20, -62, 10, 6, '#fff', -30, `opacity="${round(0.6)}"`)
  )
}
