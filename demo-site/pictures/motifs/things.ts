/*
 * Builds pictures of objects, among them a train, a robot and a lamp, as strings of SVG markup.
 * The functions take their shaded fills from the caller's `defs`, so the result belongs in the
 * picture that is built with the same `defs`. Coordinates are centred on 0 0 and reach roughly 110
 * units each way, which lets a caller place and scale a drawing as one piece. Parts are painted in
 * the order they are joined, so moving a term changes what covers what.
 */
import { type Defs, deep, light } from '../defs.ts'
import {
  at,
  ball,
  circle,
  ellipse,
  gold,
  goldLine,
  mirrored,
  outline,
  patch,
  round,
  shape,
  sparkle,
  starPath,
  stroke
} from '../shapes.ts'

/**
 * The six small circles are written once at y -58 and turned about 0 0 in steps of 60 degrees.
 * Radius 58 is midway between the discs of 66 and 50, which keeps them on the coloured rim. `tone`
 * recolours the rim and the bar below it, but the outlines keep the fixed `line`.
 */
export function train(defs: Defs, tone = '#e0243a'): string {
  const line = '#1a0a1a'
  return (
    [
      [-8, -92, 20],
      [20, -104, 14],
      [-34, -100, 13]
    ]
      .map(([x = 0, y = 0, size = 1]) => circle(x, y, size, '#fff', 'opacity=".75"'))
      .join('') +
    shape('M-18-58-26-88H26L18-58z', defs.across('#8a5a14', '#ffe27a', '#8a5a14'), line, 7) +
    circle(0, 0, 66, defs.round(light(tone, 0.4), tone, deep(tone, 0.5)), outline(line)) +
    circle(0, 0, 50, defs.down('#3a3f5c', '#12131f'), outline('#ffc933', 7)) +
    circle(0, -8, 25, defs.glow('#fff', '#fff3a0', '#ffc52e'), outline('#8a5a14', 6)) +
    [0, 60, 120, 180, 240, 300]
      .map((turn) => `<circle cy="-58" r="3.5" fill="#ffe9a0" transform="rotate(${turn})"/>`)
      .join('') +
    shape('M-84 46H84V62H-84z', defs.down('#ff8a7a', tone), line, 6) +
    mirrored(circle(72, 54, 10, defs.round('#fff', '#ffe27a', '#c07a10'), outline(line, 5))) +
    shape('M-62 62H62L88 100H-88z', defs.down(...gold), line, 7) +
    stroke('M-38 66-54 96M-14 66-20 96M14 66 20 96M38 66 54 96', line, 6)
  )
}

/**
 * The sticks are the same path stroked twice, 13 wide and then 7, which leaves a dark edge of 3 on
 * both sides; the two path strings must stay equal. The body closes with a straight line at y -22,
 * and the wider ellipse painted later hides it.
 */
export const drum = (defs: Defs, tone = '#e0501a'): string =>
  stroke('M-70-92-20-46M70-92 20-46', '#4a2010', 13) +
  stroke('M-70-92-20-46M70-92 20-46', '#f0c07a', 7) +
  circle(-72, -94, 10, '#fff', outline('#4a2010', 5)) +
  circle(72, -94, 10, '#fff', outline('#4a2010', 5)) +
  shape(
    'M-78-22Q-74 72-46 84 0 100 46 84 74 72 78-22z',
    defs.across(deep(tone, 0.4), light(tone, 0.3), tone, deep(tone, 0.5)),
    deep(tone, 0.85)
  ) +
  stroke('M-74 0-44 74-20 10 0 84 20 10 44 74 74 0', '#ffe27a', 5) +
  ellipse(0, -24, 80, 26, defs.down('#fff', '#f5e0c0'), 0, outline(deep(tone, 0.85))) +
  ellipse(0, -24, 66, 19, '#fffaf0', 0, outline('#ffc233', 4)) +
  patch('M-40-26Q-20-38 10-38-10-30-24-18z', '#fff')

export function robot(defs: Defs, tone = '#1ab0e0'): string {
  const line = '#0a1a30'
  // Requested once and shared by the ears, the head and the base, so the three stay the same metal
  // for any `tone`.
  const steel = defs.down(light(tone, 0.65), tone, deep(tone, 0.5))
  return (
    stroke('M0-70V-92', line, 10) +
    ball(defs, 0, -96, 11, '#ff3d5a') +
    mirrored(shape('M62-24H84V20H62z', steel, line, 7)) +
    shape('M-50-72H50Q70-72 70-52V40Q70 62 50 62H-50Q-70 62-70 40V-52Q-70-72-50-72z', steel, line) +
    patch('M-56-54Q-56-62-46-62H20Q-20-56-50-26z', '#fff', 0.6) +
    shape('M-46-42H46Q54-42 54-34V4Q54 12 46 12H-46Q-54 12-54 4V-34Q-54-42-46-42z', '#0a1226', line, 5) +
    mirrored(circle(24, -15, 15, defs.glow('#fff', '#7affe0', '#12c0a0')) + circle(20, -20, 4, '#fff')) +
    stroke('M-30 36H30M-20 28V44M-6 28V44M8 28V44M22 28V44', line, 5) +
    shape('M-36 64H36L44 92H-44z', steel, line, 7) +
    circle(0, 78, 8, '#ffc52e', outline(line, 4))
  )
}

/**
 * The lava begins with the same rim curve as the cone, so the two must be changed together. Its
 * corners at x 44, y -22 lie just inside the slope, which is at about 44.6 there. The fountains
 * come before the cone, which then covers their lower ends.
 */
export const volcano = (defs: Defs): string =>
  circle(0, -62, 52, defs.glow('#fff3a0', '#ff8a1a/.8', '#ff3a1a/0')) +
  stroke('M-6-50Q-20-92-48-88M4-50Q10-104 38-96M0-50Q-4-96-8-108', '#ff6a1a', 11) +
  stroke('M-6-50Q-20-92-48-88M4-50Q10-104 38-96M0-50Q-4-96-8-108', '#ffe27a', 4.5) +
  shape('M-30-48Q0-36 30-48L104 84H-104z', defs.down('#8a5a8a', '#4a2a5a', '#241232'), '#12061a') +
  patch(
    'M-30-48Q0-36 30-48L44-22Q40 20 24 6 18-16 10-6 10 60-6 54-10 10-20 2-30 30-40 16L-44-22z',
    defs.down('#fff3a0', '#ffa01f', '#f0301a')
  ) +
  patch('M-104 84Q-60 64-20 80 30 62 104 84z', '#2f9a4a') +
  circle(-66, -70, 6, '#ff8a1a') +
  circle(64, -78, 8, '#ff8a1a') +
  circle(54, -44, 4, '#ffe27a')

/**
 * Shaft and prongs are drawn upright and leaned together by the group. The sparkles stay outside
 * it, so their positions are not turned.
 */
export const trident = (defs: Defs): string =>
  `<g transform="rotate(24)">${
    shape('M-7-30H7V106H-7z', defs.across(...gold), goldLine, 7) +
    shape(
      'M0-108 16-76H7V-40H33Q42-44 40-72H28L46-104 62-70H52Q58-24 22-20H-22Q-58-24-52-70H-62L-46-104-28-72H-40Q-42-44-33-40H-7V-76H-16z',
      defs.slant('#fff6c0', '#ffc233', '#c06a05'),
      goldLine,
      8
    ) +
    circle(0, -28, 15, defs.round('#d0fff8', '#12c0c8', '#04505a'), outline(goldLine, 5))
  }</g>` +
  sparkle(-50, -50, 18) +
  sparkle(66, -20, 14)

export const spices = (defs: Defs): string => {
  // The powder goes first because its flat base at y -10 has to disappear behind the bowl, whose
  // top edge is at -12.
  const bowl = (x: number, y: number, powder: string, size: number) =>
    at(
      x,
      y,
      size,
      shape(
        'M-44-10Q-26-56 0-58 26-56 44-10z',
        defs.round(light(powder, 0.5), powder, deep(powder, 0.35)),
        deep(powder, 0.8),
        6
      ) +
        shape('M-54-12H54Q50 36 20 40H-20Q-50 36-54-12z', defs.across('#8a4a14', '#ffd98a', '#a85a1a'), '#3a1608', 7) +
        stroke('M-46 4Q0 14 46 4', '#fff3c8', 4, 0.7)
    )
  // The front bowl must come last: its powder peaks at 44 - 58 * 1.1 = -19.8, well above the
  // bottoms of the back bowls at -18 + 40 * 0.9 = 18.
  return bowl(-46, -18, '#e0301a', 0.9) + bowl(46, -18, '#ffb01a', 0.9) + bowl(0, 44, '#3fa83a', 1.1)
}

/**
 * The handle is one path stroked 18 and then 9 wide, for a dark edge of 4.5. It precedes the body
 * so that both of its open ends are covered.
 */
export const lamp = (defs: Defs): string =>
  patch('M70-22Q104-60 74-84 54-100 70-114 30-104 46-74 64-52 54-24z', defs.down('#d0a0ff/.2', '#8a5af0', '#5ae0f0')) +
  `<path d="M-50 0Q-98-30-92 12-84 40-44 34" fill="none" stroke="#5b2503" stroke-width="18"/><path d="M-50 0Q-98-30-92 12-84 40-44 34" fill="none" stroke="#ffc233" stroke-width="9"/>` +
  shape(
    'M-60 0Q-20-26 20-8 54-8 84-30L88-18Q70 44 10 52H-20Q-58 46-60 0z',
    defs.slant('#fff0a0', '#ffc233', '#b85a05'),
    goldLine
  ) +
  shape('M-26-16Q-6-56 16-14z', defs.slant(...gold), goldLine, 6) +
  circle(-6, -44, 8, defs.slant(...gold), outline(goldLine, 5)) +
  shape('M-28 52H20L36 74H-44z', defs.slant(...gold), goldLine, 6) +
  patch('M-44 6Q-20-10 14 2-20 6-38 24z', '#fff', 0.7) +
  `<g transform="translate(2 24)">${patch(starPath(5, 13, 6), '#e0243a')}</g>`

export const plinko = (defs: Defs): string => {
  // Subtracting (count - 1) / 2 centres a row on x 0, so neighbouring rows are shifted by half a
  // gap. The first row of 2 lands at x -19 and 19, y -62; the last row of 5 runs from -76 to 76 at
  // y 34.
  const pegs = [2, 3, 4, 5].flatMap((count, row) =>
    Array.from({ length: count }, (_, index) => circle(round((index - (count - 1) / 2) * 38), row * 32 - 62, 6, '#fff'))
  )
  // The cups are 32 wide with gaps of 4, and the offset -88 centres exactly five of them, from -88
  // to 88. A sixth would end at 124, beyond the board's edge at 102.
  const cups = ['#f0243f', '#ffb81f', '#1fc46a', '#ffb81f', '#f0243f']
  return (
    shape(
      'M0-104Q10-104 16-94L102 76Q104 92 90 94H-90Q-104 92-102 76L-16-94Q-10-104 0-104z',
      defs.down('#6a4af0', '#2a1a8a'),
      '#100838'
    ) +
    pegs.join('') +
    cups
      .map((cup, index) => shape(`M${index * 36 - 88} 62H${index * 36 - 56}V86H${index * 36 - 88}z`, cup, '#100838', 4))
      .join('') +
    ball(defs, 22, -12, 14, '#ff3da8')
  )
}
