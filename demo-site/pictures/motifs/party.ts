/*
 * Builds small pictures as strings of SVG markup, drawn around the origin with y growing
 * downwards. SVG paints in string order, so a later piece covers an earlier one and the order of
 * the joins is part of each drawing. Methods of the ink argument supply the gradients, and their
 * results are passed on as fills. Parts given to mirrored are written for the right side only, at
 * positive x. Motifs with a tone argument derive shades from it through light and deep, so one
 * colour restyles them.
 */
import { deep, type Ink, light } from '../ink.ts'
import {
  at,
  ball,
  disc,
  gold,
  goldLine,
  mirrored,
  outline,
  oval,
  patch,
  round,
  shape,
  sparkle,
  starPath,
  stroke
} from '../shapes.ts'

/**
 * The ears come first so that the head, whose top is at 20 - 62 = -42, overlaps their inner bases
 * at y -36. The mouth line starts at y 36, exactly at the lower tip of the nose, so the two must
 * move together. The white tooth patch has no edge of its own; the stroke after it draws both the
 * border and the gap.
 */
export function rabbit(ink: Ink): string {
  const fur = ink.round('#fff', '#f4f0ff', '#b8b0dc')
  const line = '#2a2050'
  return (
    mirrored(
      shape('M6-36Q4-104 34-112 60-104 46-36z', fur, line) + patch('M18-42Q16-92 32-98 46-90 36-42z', '#ff9ec0')
    ) +
    oval(0, 20, 72, 62, fur, 0, outline(line)) +
    mirrored(
      oval(30, 8, 13, 17, '#1a1230') +
        disc(26, 1, 5.5, '#fff') +
        disc(33, 14, 3, '#8a7ae0') +
        oval(48, 32, 12, 8, '#ff9ec0', 0, 'opacity=".7"')
    ) +
    patch('M-9 26Q0 20 9 26L0 36z', '#ff6a94') +
    stroke('M0 36V42M-16 42Q-8 52 0 42 8 52 16 42', line, 5) +
    patch('M-8 50H8V64H-8z', '#fff') +
    stroke('M-8 50V63H8V50M0 50V62', line, 3.5) +
    patch('M-50-8Q-36-34-10-38-34-22-42 4z', '#fff', 0.8)
  )
}

/**
 * Ears and tusks are painted before the head, which hides their roots. Head and trunk form one
 * closed path, so no outline cuts across where they join. The creases and the headpiece have to
 * follow that path or it would cover them.
 */
export function elephant(ink: Ink): string {
  const skin = ink.down('#b8c8f0', '#7a8cc8', '#43508a')
  const line = '#141a3a'
  return (
    mirrored(
      shape('M34-50Q66-84 98-54 108-6 74 34 50 30 38 10z', skin, line) +
        patch('M46-40Q68-66 86-46 92-10 70 18 56 12 48 0z', '#f5a0c0', 0.75) +
        shape('M22 30Q46 44 56 78 40 74 18 52z', ink.down('#fff', '#f0dcb8'), line, 6)
    ) +
    shape(
      'M0-74Q56-72 54-16 50 24 24 36L20 74Q24 90 40 84 46 102 20 102-12 98-18 70L-24 36Q-50 24-54-16-56-72 0-74z',
      skin,
      line
    ) +
    stroke('M-14 48Q0 54 16 48M-14 62Q2 68 18 62M-8 78Q4 80 16 76', line, 4, 0.5) +
    mirrored(oval(28, -2, 7, 9, '#100c20') + disc(26, -5, 3, '#fff') + stroke('M16-18Q28-26 40-16', line, 5)) +
    shape('M-46-46Q0-92 46-46 30-24 0-6-30-24-46-46z', ink.down('#ff5a8a', '#a80a5a'), '#3a0620', 6) +
    stroke('M-36-44Q0-78 36-44 22-28 0-14-22-28-36-44z', '#ffd23d', 4) +
    disc(0, -42, 11, ink.round('#d0f4ff', '#1aa0f0', '#0a3a8a'), outline(goldLine, 5))
  )
}

/**
 * This is a side view, so nothing is mirrored. Tail, body, wing, face and beak go from back to
 * front. The eye depends on its order too: ring, pupil, then glint, each smaller than the one
 * before.
 */
export function parrot(ink: Ink): string {
  const line = '#2a0818'
  return (
    shape('M-46 60-70 104-40 92-30 106-10 64z', ink.down('#1a8af0', '#0a3a9a'), line, 7) +
    shape('M-8-92Q58-92 62-30 66 60 0 88-62 70-60-10-58-84-8-92z', ink.slant('#ff8a5a', '#f0243a', '#8a0624'), line) +
    shape('M-58-4Q-70 56-20 84 4 70 4 28 0-8-24-18-46-20-58-4z', ink.down('#ffd23d', '#3fc45a', '#1a6af0'), line, 7) +
    stroke('M-46 24Q-34 34-20 26M-40 48Q-26 56-10 46', '#fff', 4, 0.6) +
    patch('M-2-64Q48-70 52-32 44-2 14-6-12-18-2-64z', '#fff6e8') +
    shape('M40-58Q92-56 88-2 82 18 72 20 70-2 44-10 34-34 40-58z', ink.slant('#5a5f7a', '#1a1c30'), '#07070f', 7) +
    patch('M50-48Q72-46 78-24 64-36 48-36z', '#fff', 0.5) +
    disc(18, -38, 12, '#ffd23d', outline(line, 5)) +
    disc(20, -38, 7, '#12060f') +
    disc(17, -42, 3, '#fff') +
    stroke('M14-18 30-14M10-12 24-8', '#f0243a', 3)
  )
}

/**
 * The smoke rows each hold three numbers, so the defaults in the callback only satisfy the type
 * checker. The six rivets are one circle at y -58 turned in steps of 60 degrees: at 60 it lands
 * near (50, -29). That radius lies on the coloured rim, between the dark disc of 50 and the edge
 * at 66. The turns are about the origin, so the boiler has to stay centred there.
 */
export function train(ink: Ink, tone = '#e0243a'): string {
  const line = '#1a0a1a'
  return (
    [
      [-8, -92, 20],
      [20, -104, 14],
      [-34, -100, 13]
    ]
      .map(([x = 0, y = 0, size = 1]) => disc(x, y, size, '#fff', 'opacity=".75"'))
      .join('') +
    shape('M-18-58-26-88H26L18-58z', ink.across('#8a5a14', '#ffe27a', '#8a5a14'), line, 7) +
    disc(0, 0, 66, ink.round(light(tone, 0.4), tone, deep(tone, 0.5)), outline(line)) +
    disc(0, 0, 50, ink.down('#3a3f5c', '#12131f'), outline('#ffc933', 7)) +
    disc(0, -8, 25, ink.glow('#fff', '#fff3a0', '#ffc52e'), outline('#8a5a14', 6)) +
    [0, 60, 120, 180, 240, 300]
      .map((turn) => `<circle cy="-58" r="3.5" fill="#ffe9a0" transform="rotate(${turn})"/>`)
      .join('') +
    shape('M-84 46H84V62H-84z', ink.down('#ff8a7a', tone), line, 6) +
    mirrored(disc(72, 54, 10, ink.round('#fff', '#ffe27a', '#c07a10'), outline(line, 5))) +
    shape('M-62 62H62L88 100H-88z', ink.down(...gold), line, 7) +
    stroke('M-38 66-54 96M-14 66-20 96M14 66 20 96M38 66 54 96', line, 6)
  )
}

/**
 * Each stick is the same path stroked twice, 13 wide in brown and then 7 wide in tan, which leaves
 * a border of 3 on either side. The two path strings must stay equal. The drumhead is painted
 * after the sticks and covers their lower ends.
 */
export const drum = (ink: Ink, tone = '#e0501a'): string =>
  stroke('M-70-92-20-46M70-92 20-46', '#4a2010', 13) +
  stroke('M-70-92-20-46M70-92 20-46', '#f0c07a', 7) +
  disc(-72, -94, 10, '#fff', outline('#4a2010', 5)) +
  disc(72, -94, 10, '#fff', outline('#4a2010', 5)) +
  shape(
    'M-78-22Q-74 72-46 84 0 100 46 84 74 72 78-22z',
    ink.across(deep(tone, 0.4), light(tone, 0.3), tone, deep(tone, 0.5)),
    deep(tone, 0.85)
  ) +
  stroke('M-74 0-44 74-20 10 0 84 20 10 44 74 74 0', '#ffe27a', 5) +
  oval(0, -24, 80, 26, ink.down('#fff', '#f5e0c0'), 0, outline(deep(tone, 0.85))) +
  oval(0, -24, 66, 19, '#fffaf0', 0, outline('#ffc233', 4)) +
  patch('M-40-26Q-20-38 10-38-10-30-24-18z', '#fff')

export function robot(ink: Ink, tone = '#1ab0e0'): string {
  const line = '#0a1a30'
  // One fill, made once, is shared by the side pieces, the head and the neck, so a change of shade
  // here reaches all of them.
  const steel = ink.down(light(tone, 0.65), tone, deep(tone, 0.5))
  return (
    stroke('M0-70V-92', line, 10) +
    ball(ink, 0, -96, 11, '#ff3d5a') +
    mirrored(shape('M62-24H84V20H62z', steel, line, 7)) +
    shape('M-50-72H50Q70-72 70-52V40Q70 62 50 62H-50Q-70 62-70 40V-52Q-70-72-50-72z', steel, line) +
    patch('M-56-54Q-56-62-46-62H20Q-20-56-50-26z', '#fff', 0.6) +
    shape('M-46-42H46Q54-42 54-34V4Q54 12 46 12H-46Q-54 12-54 4V-34Q-54-42-46-42z', '#0a1226', line, 5) +
    mirrored(disc(24, -15, 15, ink.glow('#fff', '#7affe0', '#12c0a0')) + disc(20, -20, 4, '#fff')) +
    stroke('M-30 36H30M-20 28V44M-6 28V44M8 28V44M22 28V44', line, 5) +
    shape('M-36 64H36L44 92H-44z', steel, line, 7) +
    disc(0, 78, 8, '#ffc52e', outline(line, 4))
  )
}

/**
 * The eruption is one path stroked in orange at 11 and again in yellow at 4.5, giving a bright
 * core. The lava patch repeats the crater curve of the cone and then follows its slopes: at x 44
 * the cone's edge is at about y -23 and the lava's corner at -22, just inside. Reshaping the cone
 * therefore means reshaping the lava as well.
 */
export const volcano = (ink: Ink): string =>
  disc(0, -62, 52, ink.glow('#fff3a0', '#ff8a1a/.8', '#ff3a1a/0')) +
  stroke('M-6-50Q-20-92-48-88M4-50Q10-104 38-96M0-50Q-4-96-8-108', '#ff6a1a', 11) +
  stroke('M-6-50Q-20-92-48-88M4-50Q10-104 38-96M0-50Q-4-96-8-108', '#ffe27a', 4.5) +
  shape('M-30-48Q0-36 30-48L104 84H-104z', ink.down('#8a5a8a', '#4a2a5a', '#241232'), '#12061a') +
  patch(
    'M-30-48Q0-36 30-48L44-22Q40 20 24 6 18-16 10-6 10 60-6 54-10 10-20 2-30 30-40 16L-44-22z',
    ink.down('#fff3a0', '#ffa01f', '#f0301a')
  ) +
  patch('M-104 84Q-60 64-20 80 30 62 104 84z', '#2f9a4a') +
  disc(-66, -70, 6, '#ff8a1a') +
  disc(64, -78, 8, '#ff8a1a') +
  disc(54, -44, 4, '#ffe27a')

/**
 * Only the weapon is inside the rotated group. The sparkles stay outside it, so their positions
 * are plain picture coordinates and do not swing round when the angle changes. The round jewel
 * comes last to cover the joint of shaft and prongs.
 */
export const trident = (ink: Ink): string =>
  `<g transform="rotate(24)">${
    shape('M-7-30H7V106H-7z', ink.across(...gold), goldLine, 7) +
    shape(
      'M0-108 16-76H7V-40H33Q42-44 40-72H28L46-104 62-70H52Q58-24 22-20H-22Q-58-24-52-70H-62L-46-104-28-72H-40Q-42-44-33-40H-7V-76H-16z',
      ink.slant('#fff6c0', '#ffc233', '#c06a05'),
      goldLine,
      8
    ) +
    disc(0, -28, 15, ink.round('#d0fff8', '#12c0c8', '#04505a'), outline(goldLine, 5))
  }</g>` +
  sparkle(-50, -50, 18) +
  sparkle(66, -20, 14)

/**
 * Columns are skin, hair, dress and hair style, read by position in dealer. A row can be added
 * freely, but inserting or removing one changes which person the existing numbers give.
 */
const dealers = [
  ['#ffd9b8', '#2a1420', '#d01438', 'long'],
  ['#d8935f', '#120c1a', '#1a4ac0', 'short'],
  ['#f5c296', '#8a3a1a', '#0a7a58', 'long'],
  ['#f0b88a', '#1a1020', '#14142a', 'short'],
  ['#e0a070', '#2a1420', '#6a1ab0', 'long'],
  ['#ffd9b8', '#d8962a', '#c01a6a', 'long'],
  ['#c07a4a', '#140c14', '#e0801a', 'long']
]

/** Somebody who deals the cards; each number is somebody else. */
export function dealer(ink: Ink, who = 0): string {
  // The remainder wraps numbers past the end: with seven rows, 7 gives the first person again and
  // 9 the third. It expects a whole number from 0 up. The fallbacks give the destructured values
  // usable types when indexing may yield undefined.
  const [skin = '', hair = '', dress = '', style] = dealers[who % dealers.length] ?? []
  // Everything that differs between the two kinds of figure hangs on this flag: back hair,
  // clothes, fringe, lashes, brows, lips and earrings. Any style other than 'long' takes the short
  // branch.
  const long = style === 'long'
  const line = deep(hair, 0.5)
  const lips = long ? '#d0203c' : deep(skin, 0.3)
  // This outline reaches down to about y 56, past the chin, so it has to be painted before the
  // neck and face. Only long hair uses it.
  const behind = 'M0-104Q62-104 60-40 66 10 52 44 30 56 0 52-30 56-52 44-66 10-60-40-62-104 0-104z'
  const fringe = long
    ? 'M-42-18Q-50-84 0-90 50-84 42-18 36-50 8-66-6-48-30-42-40-36-42-18z'
    : 'M-42-26Q-56-92-8-98 48-104 44-28 38-40 36-54 10-48-30-62-38-44-42-26z'
  // The layers run from back hair through shoulders, clothes, neck shadow and face to the fringe
  // and features. The bow is drawn for a low neckline at y 76 to 104; short-haired dealers get it
  // 26 higher, at 50 to 78, where their collar meets.
  return (
    (long ? shape(behind, ink.down(light(hair, 0.25), hair), line, 6) : '') +
    shape('M-15 14H15V44Q60 48 82 70L92 112H-92L-82 70Q-60 48-15 44z', skin, line, 5) +
    shape(
      long
        ? 'M-50 54-24 74 0 92 24 74 50 54Q74 60 82 72L92 112H-92L-82 72Q-74 60-50 54z'
        : 'M-18 42 0 62 18 42Q70 50 84 70L94 112H-94L-84 70Q-70 50-18 42z',
      ink.down(light(dress, 0.15), dress, deep(dress, 0.4)),
      line,
      5
    ) +
    (long ? '' : patch('M-16 44 0 62 16 44 12 112H-12z', '#fff')) +
    at(0, long ? 0 : -26, 1, shape('M0 88-22 76V104L0 94 22 104V76z', ink.down('#ffe27a', '#d9900f'), goldLine, 4)) +
    patch('M-15 20H15V34Q0 46-15 34z', deep(skin, 0.3), 0.5) +
    shape('M0-78Q40-78 39-34 37 4 12 22 0 30-12 22-37 4-39-34-40-78 0-78z', ink.down(light(skin, 0.3), skin), line, 4) +
    patch(fringe, ink.down(light(hair, 0.3), hair)) +
    mirrored(
      patch('M7-27Q17-38 30-29 28-19 18-19 10-20 7-27z', '#fff') +
        disc(18, -26, 6, '#2a1a14') +
        disc(16, -29, 2, '#fff') +
        stroke(long ? 'M6-28Q17-40 32-30L35-34' : 'M7-29Q17-37 30-30', line, 3.5) +
        stroke('M8-42Q18-50 31-43', deep(hair, 0.2), long ? 3.5 : 5.5) +
        oval(25, -8, 8, 5, '#ff7a7a', 0, 'opacity=".35"') +
        (long ? disc(41, -6, 5, '#ffd23d', outline(goldLine, 2)) : '')
    ) +
    stroke('M-3-12Q0-8 4-12', deep(skin, 0.45), 3) +
    patch('M-13 2Q-6-2 0 1 6-2 13 2 8 13 0 13-8 13-13 2z', lips) +
    patch('M-9 3Q0 6 9 3L6 6Q0 8-6 6z', '#fff')
  )
}

export const spices = (ink: Ink): string => {
  // Draws one bowl around the origin and lets at place and scale it. The powder's base at y -10
  // dips just below the bowl's top edge at -12, so the bowl painted over it leaves no gap.
  const bowl = (x: number, y: number, powder: string, size: number) =>
    at(
      x,
      y,
      size,
      shape(
        'M-44-10Q-26-56 0-58 26-56 44-10z',
        ink.round(light(powder, 0.5), powder, deep(powder, 0.35)),
        deep(powder, 0.8),
        6
      ) +
        shape('M-54-12H54Q50 36 20 40H-20Q-50 36-54-12z', ink.across('#8a4a14', '#ffd98a', '#a85a1a'), '#3a1608', 7) +
        stroke('M-46 4Q0 14 46 4', '#fff3c8', 4, 0.7)
    )
  // The front bowl is last because it overlaps the others: its powder rises to about y -20, while
  // the back bowls reach down to 18.
  return bowl(-46, -18, '#e0301a', 0.9) + bowl(46, -18, '#ffb01a', 0.9) + bowl(0, 44, '#3fa83a', 1.1)
}

/**
 * The handle is stroked at 18 and again at 9, leaving a dark edge of 4.5 on both sides; its two
 * path strings must match. The body follows and hides the ends. starPath takes no position, so a
 * translated group carries the star onto the body.
 */
export const lamp = (ink: Ink): string =>
  patch('M70-22Q104-60 74-84 54-100 70-114 30-104 46-74 64-52 54-24z', ink.down('#d0a0ff/.2', '#8a5af0', '#5ae0f0')) +
  `<path d="M-50 0Q-98-30-92 12-84 40-44 34" fill="none" stroke="#5b2503" stroke-width="18"/><path d="M-50 0Q-98-30-92 12-84 40-44 34" fill="none" stroke="#ffc233" stroke-width="9"/>` +
  shape(
    'M-60 0Q-20-26 20-8 54-8 84-30L88-18Q70 44 10 52H-20Q-58 46-60 0z',
    ink.slant('#fff0a0', '#ffc233', '#b85a05'),
    goldLine
  ) +
  shape('M-26-16Q-6-56 16-14z', ink.slant(...gold), goldLine, 6) +
  disc(-6, -44, 8, ink.slant(...gold), outline(goldLine, 5)) +
  shape('M-28 52H20L36 74H-44z', ink.slant(...gold), goldLine, 6) +
  patch('M-44 6Q-20-10 14 2-20 6-38 24z', '#fff', 0.7) +
  `<g transform="translate(2 24)">${patch(starPath(5, 13, 6), '#e0243a')}</g>`

/**
 * The wings start at x 3 or 4, leaving a gap in the middle once mirrored. The body, about 8 wide
 * on either side, is painted last to close it.
 */
export const butterfly = (ink: Ink, tone = '#3d6af0'): string =>
  mirrored(
    shape(
      'M4-10Q40-96 96-76 110-20 56 2 14 12 4-10z',
      ink.slant(light(tone, 0.7), tone, deep(tone, 0.5)),
      deep(tone, 0.85)
    ) +
      shape('M4 0Q60 0 80 34 78 80 44 78 12 60 4 0z', ink.slant('#ffb0e8', '#e03ab8', '#6a0a6a'), deep(tone, 0.85)) +
      disc(66, -46, 12, '#ffe27a') +
      disc(46, 44, 9, '#ffe27a') +
      stroke('M18-14Q44-52 78-60M16 8Q34 30 44 60', '#fff', 4, 0.6) +
      stroke('M3-34Q10-66 30-74', deep(tone, 0.85), 5)
  ) + shape('M0-40Q12-30 8 20 6 50 0 60-6 50-8 20-12-30 0-40z', ink.across('#8a5a3a', '#3a1a14'), deep(tone, 0.85), 5)

export const plinko = (ink: Ink): string => {
  // Subtracting half of count - 1 centres each row. Three pegs give places -1, 0 and 1, so x is
  // -38, 0 and 38 at y -30; the two pegs above sit at -19 and 19. Rows thus interlock by half a
  // step.
  const pegs = [2, 3, 4, 5].flatMap((count, row) =>
    Array.from({ length: count }, (_, place) => disc(round((place - (count - 1) / 2) * 38), row * 32 - 62, 6, '#fff'))
  )
  // The five cups are 32 wide at steps of 36, running from x -88 to 88 with gaps of 4. Adding a
  // colour here would push a cup off the board unless the step changes too.
  const cups = ['#f0243f', '#ffb81f', '#1fc46a', '#ffb81f', '#f0243f']
  return (
    shape(
      'M0-104Q10-104 16-94L102 76Q104 92 90 94H-90Q-104 92-102 76L-16-94Q-10-104 0-104z',
      ink.down('#6a4af0', '#2a1a8a'),
      '#100838'
    ) +
    pegs.join('') +
    cups
      .map((cup, place) => shape(`M${place * 36 - 88} 62H${place * 36 - 56}V86H${place * 36 - 88}z`, cup, '#100838', 4))
      .join('') +
    ball(ink, 22, -12, 14, '#ff3da8')
  )
}
