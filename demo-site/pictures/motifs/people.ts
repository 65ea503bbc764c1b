/*
 * Draws the head and shoulders of a card dealer as a string of SVG markup, choosing colours and
 * hair style from a small table. Pieces are joined from back to front, since SVG paints later
 * markup over earlier. Gradients are requested from defs while the string is built, and their
 * results serve directly as fills.
 */
import { type Defs, deep, light } from '../defs.ts'
import { at, circle, ellipse, goldLine, mirrored, outline, patch, shape, stroke } from '../shapes.ts'

/**
 * Rows are read by position as skin, hair, dress and style, so the column order must match the
 * destructuring in dealer.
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

/** Each number gives a different person. */
export function dealer(defs: Defs, who = 0): string {
  // Numbers beyond the table start over: 8 % 7 is 1, the second row. Callers should pass whole
  // numbers from 0.
  const [skin = '', hair = '', dress = '', style] = dealers[who % dealers.length] ?? []
  const long = style === 'long'
  // Outlines come from the hair colour rather than a fixed black, so recolouring the hair also
  // changes the edges of face and clothes.
  const line = deep(hair, 0.5)
  const lips = long ? '#d0203c' : deep(skin, 0.3)
  const behind = 'M0-104Q62-104 60-40 66 10 52 44 30 56 0 52-30 56-52 44-66 10-60-40-62-104 0-104z'
  // Both fringes are painted after the face and cover its top, which is why the face path can be
  // the same for everyone.
  const fringe = long
    ? 'M-42-18Q-50-84 0-90 50-84 42-18 36-50 8-66-6-48-30-42-40-36-42-18z'
    : 'M-42-26Q-56-92-8-98 48-104 44-28 38-40 36-54 10-48-30-62-38-44-42-26z'
  // Back hair must precede the neck, and the shirt front must follow the jacket it lies on. Brows
  // are 3.5 thick for long hair and 5.5 for short.
  return (
    (long ? shape(behind, defs.down(light(hair, 0.25), hair), line, 6) : '') +
    shape('M-15 14H15V44Q60 48 82 70L92 112H-92L-82 70Q-60 48-15 44z', skin, line, 5) +
    shape(
      long
        ? 'M-50 54-24 74 0 92 24 74 50 54Q74 60 82 72L92 112H-92L-82 72Q-74 60-50 54z'
        : 'M-18 42 0 62 18 42Q70 50 84 70L94 112H-94L-84 70Q-70 50-18 42z',
      defs.down(light(dress, 0.15), dress, deep(dress, 0.4)),
      line,
      5
    ) +
    (long ? '' : patch('M-16 44 0 62 16 44 12 112H-12z', '#fff')) +
    at(0, long ? 0 : -26, 1, shape('M0 88-22 76V104L0 94 22 104V76z', defs.down('#ffe27a', '#d9900f'), goldLine, 4)) +
    patch('M-15 20H15V34Q0 46-15 34z', deep(skin, 0.3), 0.5) +
    shape(
      'M0-78Q40-78 39-34 37 4 12 22 0 30-12 22-37 4-39-34-40-78 0-78z',
      defs.down(light(skin, 0.3), skin),
      line,
      4
    ) +
    patch(fringe, defs.down(light(hair, 0.3), hair)) +
    mirrored(
      patch('M7-27Q17-38 30-29 28-19 18-19 10-20 7-27z', '#fff') +
        circle(18, -26, 6, '#2a1a14') +
        circle(16, -29, 2, '#fff') +
        stroke(long ? 'M6-28Q17-40 32-30L35-34' : 'M7-29Q17-37 30-30', line, 3.5) +
        stroke('M8-42Q18-50 31-43', deep(hair, 0.2), long ? 3.5 : 5.5) +
        ellipse(25, -8, 8, 5, '#ff7a7a', 0, 'opacity=".35"') +
        (long ? circle(41, -6, 5, '#ffd23d', outline(goldLine, 2)) : '')
    ) +
    stroke('M-3-12Q0-8 4-12', deep(skin, 0.45), 3) +
    patch('M-13 2Q-6-2 0 1 6-2 13 2 8 13 0 13-8 13-13 2z', lips) +
    patch('M-9 3Q0 6 9 3L6 6Q0 8-6 6z', '#fff')
  )
}
