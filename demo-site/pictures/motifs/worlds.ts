/*
 * Builds pictures of buildings, vehicles, space and a few emblems as SVG markup around 0 0. Fills
 * are requested from the caller's `defs` while the string is put together, so the string and that
 * `defs` go into the same picture. Overlap does much of the work: ends of columns, fuses and cords
 * run a little under a part that is painted later. Tilted subjects are drawn straight and turned
 * as a group, so their coordinates are easiest to edit in the upright position.
 */
import { type Defs, deep, light } from '../defs.ts'
import {
  at,
  circle,
  ellipse,
  gem,
  gold,
  goldLine,
  mirrored,
  outline,
  patch,
  shape,
  sparkle,
  starPath,
  stroke
} from '../shapes.ts'

export function temple(defs: Defs): string {
  const stone = defs.across('#fffaf0', '#e8d8c0', '#a88a78')
  const line = '#3a2030'
  // A column narrows from 22 at the top to 18 at the foot: for x 0 it goes from -11..11 to -9..9.
  // It ends at y 54, 2 below the top of the steps, which are painted over it. `map` also passes
  // the index, so a second parameter here would receive that.
  const column = (x: number) =>
    shape(`M${x - 11}-24H${x + 11}L${x + 9} 54H${x - 9}z`, stone, line, 5) +
    stroke(`M${x - 3}-18V50M${x + 4}-18V50`, line, 2, 0.35)
  return (
    patch('M-62-24H62V56H-62z', defs.down('#ffd75e', '#e0701a', '#7a1a2a')) +
    [-66, -33, 0, 33, 66].map(column).join('') +
    shape('M0-92 98-38V-24H-98V-38z', defs.down('#fffaf0', '#d8c0a8'), line) +
    patch('M0-74 62-40H-62z', defs.down('#e09a4a', '#a8502a')) +
    `<g transform="translate(0-50)">${patch(starPath(8, 12, 5), '#fff0b0')}</g>` +
    shape('M-88 52H88L98 70H-98z', stone, line, 6) +
    shape('M-98 68H98L106 88H-106z', stone, line, 6)
  )
}

/**
 * The dark side reuses the apex and right corner of the whole triangle, so these points must move
 * together. The golden tip is painted over the joints and is wider than the slope beneath it: 32
 * against about 27 at y -46.
 */
export const pyramid = (defs: Defs): string =>
  shape('M0-90 100 74H-100z', defs.across('#ffe08a', '#f0a830'), '#4a2005') +
  patch('M0-90 100 74H24z', defs.down('#c9781f', '#7a3a10')) +
  stroke('M-68 24H6L58 24M-84 50H16L82 50M-50-6H2L42-6M-34-34H-2L22-34', '#4a2005', 3, 0.45) +
  shape('M0-100 32-46H-32z', defs.across('#fff6c0', '#ffc933', '#d97a06'), goldLine, 6) +
  ellipse(0, 14, 34, 19, '#fff6e0', 0, outline('#4a2005', 6)) +
  circle(0, 14, 15, defs.round('#a0fff0', '#12b0b8', '#045a6a')) +
  circle(0, 14, 7, '#0a1020') +
  circle(-5, 9, 4, '#fff') +
  stroke('M-38 0Q0-26 38 0M-10 34-18 54M18 32Q40 56 54 40 50 30 42 38', '#4a2005', 6)

/**
 * The face comes after the headdress and stripes to cover their inner ends. The eyes and brows are
 * written for the right side only and passed through `mirrored`. The chin curve bottoms out at y
 * 51, so the beard, which starts at 48 and is painted later, leaves no gap.
 */
export function pharaoh(defs: Defs): string {
  const line = '#2a1405'
  const face = defs.across('#d98a1a', '#ffe48a', '#ffd04a', '#b8650f')
  const stripe = '#1a4ad0'
  return (
    shape('M0-90Q60-88 68-34L88 62 44 88H-44L-88 62-68-34Q-60-88 0-90z', defs.down('#ffd75e', '#e0951a'), line) +
    mirrored(
      patch(
        'M44-68 60-54 66-36 48-44zM52-30 68-24 73-8 52-16zM52 0 76 10 80 26 52 14zM50 30 83 42 87 58 48 46z',
        stripe
      )
    ) +
    patch('M-44-70Q0-92 44-70L46-56Q0-76-46-56z', stripe) +
    shape('M0-58Q46-56 46-12 46 26 20 46 0 56-20 46-46 26-46-12-46-56 0-58z', face, line, 6) +
    mirrored(
      patch('M8-10Q24-24 42-8L52-6Q44 4 30 4 16 4 8-10z', '#1a1430') +
        ellipse(27, -7, 9, 5.5, '#fff') +
        circle(26, -7, 5, '#12102a') +
        stroke('M8-22Q26-36 44-22', stripe, 6)
    ) +
    stroke('M-5-10-8 14Q0 20 8 14L5-10', '#a8600f', 4, 0.7) +
    patch('M-16 28Q-8 22 0 25 8 22 16 28 0 40-16 28z', '#b8481a') +
    shape('M-9 48H9L12 92Q0 104-12 92z', defs.down('#2a6af0', '#12308a'), line, 6) +
    stroke('M-10 60H10M-11 72H11M-12 84H12', '#ffd75e', 4) +
    shape('M-9-66Q-16-100 0-104 16-100 9-66z', defs.down('#3ad0c0', '#0a7a80'), line, 6) +
    circle(0, -90, 4, '#ff3a3a')
  )
}

export function planet(defs: Defs, tone = '#e05af0'): string {
  const line = deep(tone, 0.85)
  // Three strokes on one path: the dark one shows 4.5 on either side of the sand-coloured one, and
  // a thin highlight runs along the middle.
  const ring = (path: string) => stroke(path, line, 24) + stroke(path, '#ffd98a', 15) + stroke(path, '#fff6d8', 4, 0.8)
  // The ring is painted in two parts, one before the globe and one after, so that it seems to pass
  // behind and then in front. Both contain the identical curve from -92 50 to 20 20, which makes
  // them join without a seam. Changing that stretch in one path means changing it in the other.
  return (
    ring('M-58-14Q-112 34-92 50-60 66 20 20') +
    circle(0, 0, 66, defs.round(light(tone, 0.7), tone, deep(tone, 0.65)), outline(line)) +
    patch('M-62-20Q-20-2 62-26 66-14 66-4 10 22-66 4-66-8-62-20z', light(tone, 0.6), 0.4) +
    patch('M-58 30Q0 44 60 22 54 40 44 48 0 60-44 48z', deep(tone, 0.5), 0.4) +
    circle(-26, -34, 11, light(tone, 0.7), 'opacity=".6"') +
    ring('M-92 50Q-60 66 20 20 104-30 94-52 84-64 46-46') +
    circle(78, 58, 15, defs.round('#fff', '#8ad8ff', '#2a5ab0'), outline('#0a1a3a', 5)) +
    sparkle(-76, -60, 18) +
    sparkle(66, -84, 12)
  )
}

/**
 * Drawn with the nose straight up and then turned 38 degrees. The flame starts at y 58, above the
 * hull's end at 62, so the later hull covers its top, as it does the inner edges of the fins.
 */
export const rocket = (defs: Defs): string =>
  `<g transform="rotate(38)">${
    shape('M-22 58Q-30 86 0 112 30 86 22 58z', defs.down('#fff6a0', '#ff9a1a', '#f0301a'), '#7a1a0a', 6) +
    mirrored(shape('M26 16Q62 34 58 78L22 60z', defs.down('#ff6a5a', '#c0142a'), '#3a0614')) +
    shape('M0-104Q48-58 36 28L24 62H-24L-36 28Q-48-58 0-104z', defs.across('#fff', '#e8ecff', '#9aa4d0'), '#1a1a3a') +
    patch('M0-104Q26-78 35-46H-35Q-26-78 0-104z', defs.across('#ff8a7a', '#f0243a', '#a00a24')) +
    circle(0, -16, 19, defs.round('#c0f6ff', '#1aa0f0', '#0a3a8a'), outline('#1a1a3a', 8)) +
    patch('M-12-22Q-8-30 0-31L-6-18z', '#fff', 0.8) +
    stroke('M-30 34H30', '#f0243a', 8) +
    patch('M-24-40Q-32 0-26 26L-18 26Q-24-6-16-40z', '#fff', 0.8)
  }</g>`

/**
 * The wing follows the fuselage, so it lies on the near side. The half transparent ellipse is the
 * spinning propeller, and the hub must come after it to stay solid.
 */
export const plane = (defs: Defs): string =>
  `<g transform="rotate(-20)">${
    shape('M-96-46-70-44-52-8-84-4z', defs.down('#ff6a5a', '#a80a24'), '#3a0614') +
    shape(
      'M-94-4Q-40-36 40-30 86-24 98 2 80 28 20 30-60 26-94-4z',
      defs.down('#ff8a7a', '#f0243a', '#8a0620'),
      '#3a0614'
    ) +
    patch('M-84-2Q-30-24 40-20 70-16 84-4 40-8 0-6-50-4-84-2z', '#fff', 0.5) +
    shape('M-14-30Q0-56 30-50 48-44 48-27z', defs.slant('#e0faff', '#4ab8f0'), '#0a2a4a', 6) +
    shape('M-30 4 40 0Q34 40-22 72L-44 70Q-24 40-30 4z', defs.down('#ffb0a0', '#e0182e'), '#3a0614') +
    circle(0, 26, 11, '#fff') +
    circle(0, 26, 6, '#1a6af0') +
    ellipse(99, 2, 7, 46, '#dfe6ff', 0, 'opacity=".55"') +
    circle(98, 2, 10, defs.round('#fff6c0', '#f0a81f', '#a05a08'), outline(goldLine, 5))
  }</g>`

/**
 * The fuse is stroked 14 and then 7 wide, a dark edge of 3.5. Its foot at 34 -46 lies under the
 * tilted cap, which is therefore painted later. The stars are moved by a group because `starPath`
 * gives a path around 0 0.
 */
export const bomb = (defs: Defs): string =>
  stroke('M34-46Q56-84 78-70', '#4a2a14', 14) +
  stroke('M34-46Q56-84 78-70', '#e0b07a', 7) +
  `<g transform="translate(82-70)">${patch(starPath(9, 30, 13), '#ff8a1a') + patch(starPath(9, 18, 8, 10), '#fff3a0')}</g>` +
  circle(-8, 18, 70, defs.round('#8a94c0', '#2f3352', '#0d0d1a'), outline('#080812')) +
  `<g transform="rotate(34 30-36)">${shape('M12-52H48V-28H12z', defs.across('#9aa4c8', '#3a3f5c'), '#080812', 6)}</g>` +
  ellipse(-36, -14, 20, 11, '#fff', -34, 'opacity=".7"')

/**
 * T continues a curve with the mirrored control point: 92 -50 reflected at 92 0 gives 92 50, so
 * the side stays smooth. Editing the first half of a side therefore bends its second half as well.
 * The gold caps are painted over the ends of cord and tassel.
 */
export const lantern = (defs: Defs): string =>
  stroke('M0-108V-78', '#5b2503', 8) +
  stroke('M0 66V78M-9 78V108M0 78V112M9 78V108', '#ffb81f', 5) +
  shape('M-30-66H30Q92-50 92 0T30 62H-30Q-92 50-92 0T-30-66z', defs.glow('#ffe08a', '#ff5a2a', '#c00a20'), '#4a0610') +
  stroke('M-22-62Q-56 0-22 60M22-62Q56 0 22 60M0-64V62', '#7a0818', 4, 0.7) +
  shape('M-36-80H36V-64H-36zM-36 58H36V72H-36z', defs.down(...gold), goldLine, 6) +
  circle(0, 0, 27, defs.slant(...gold), outline(goldLine, 4)) +
  patch('M-4-18H4V-11H16V-4H4V2H18V9H4V19H-4V9H-18V2H-4V-4H-16V-11H-4z', '#a8140a')

export const pagoda = (defs: Defs): string => {
  const roof = defs.down('#ff7a5a', '#c81a2a', '#7a0818')
  // `y` is the top of the walls, and `wide` is half the roof's width before the eaves add 10. For
  // y 54 and wide 84 the walls span -50.4 to 50.4 down to 84, and the roof peaks at 24. The door
  // keeps its width of 16 on any tier.
  const tier = (y: number, wide: number) =>
    shape(
      `M${-wide * 0.6} ${y}H${wide * 0.6}V${y + 30}H${-wide * 0.6}z`,
      defs.across('#ffe0a0', '#e09a4a', '#a85a20'),
      '#3a0a0a',
      5
    ) +
    patch(`M-8 ${y + 6}H8V${y + 30}H-8z`, '#5a1408') +
    shape(
      `M0 ${y - 30}Q${wide * 0.4} ${y - 6} ${wide + 10} ${y - 16}L${wide * 0.8} ${y + 6}H${-wide * 0.8}L${-wide - 10} ${y - 16}Q${-wide * 0.4} ${y - 6} 0 ${y - 30}z`,
      roof,
      '#3a0a0a',
      6
    ) +
    stroke(`M${-wide * 0.74} ${y + 1}H${wide * 0.74}`, '#ffcf4a', 4)
  // Tiers must go from the bottom up. The middle walls end at 2 + 30 = 32, below the lowest roof's
  // peak at 24, and have to cover that peak.
  return stroke('M0-106V-80', '#ffcf4a', 7) + tier(54, 84) + tier(2, 66) + tier(-48, 48)
}

/**
 * The balls sit on the star's tips, which are worked out by hand: 88 * cos 30 is about 76 and 88 *
 * sin 30 is 44. A different outer radius needs new positions for them.
 */
export const sheriff = (defs: Defs): string =>
  shape(starPath(6, 88, 46), defs.slant('#fff6c0', '#ffc233', '#b85a05', '#ffd75e'), goldLine) +
  mirrored(
    circle(76, -44, 12, defs.slant(...gold), outline(goldLine, 6)) +
      circle(76, 44, 12, defs.slant(...gold), outline(goldLine, 6))
  ) +
  circle(0, -88, 12, defs.slant(...gold), outline(goldLine, 6)) +
  circle(0, 88, 12, defs.slant(...gold), outline(goldLine, 6)) +
  circle(0, 0, 40, defs.slant('#e08a0a', '#ffe27a'), outline('#fff2b8', 4)) +
  patch(starPath(5, 28, 12), '#7a3505')

/**
 * The holes are listed for the right arm only, and are joined into one string before being
 * mirrored. The gem hangs in the opening between the arms.
 */
export const horseshoe = (defs: Defs): string =>
  shape(
    'M-40 86H-66Q-100-4-74-54-44-92 0-92 44-92 74-54 100-4 66 86H40Q66 0 46-34 26-58 0-58-26-58-46-34-66 0-40 86z',
    defs.across('#d97a06', '#fff0a0', '#ffc233', '#a85205'),
    goldLine
  ) +
  mirrored(
    [
      [22, -74],
      [56, -48],
      [72, -8],
      [67, 34],
      [56, 70]
    ]
      .map(([x = 0, y = 0]) => circle(x, y, 5, '#5b2503'))
      .join('')
  ) +
  at(0, 22, 0.4, gem(defs, '#1fc46a'))
