/*
 * Draws sports gear, a racing car, a horse and a trophy as SVG markup strings centred on the
 * origin. Each is a chain of pieces from back to front, as SVG paints later markup over earlier.
 * Repeated parts are drawn once and turned or mirrored, and the gleams are half transparent white
 * laid over the finished colours. A tone argument, where there is one, drives the main colour and
 * its outline.
 */
import { type Defs, deep, light } from '../defs.ts'
import { around, ball, circle, ellipse, mirrored, outline, patch, shape, stroke } from '../shapes.ts'

export function football(defs: Defs): string {
  // Five steps of 72 degrees, 0 to 288, used both for the corners of the middle pentagon and for
  // the turned seams, which keeps the two lined up.
  const spot = Array.from({ length: 5 }, (_, index) => index * 72)
  const pentagon = `M${spot.map((turn) => around(turn, 28)).join('L')}z`
  // Each turned group draws one seam and one dark patch at the top of the ball. The seam starts at
  // radius 28, the same number given to around for the pentagon, so change both together. The
  // patch's outer curve peaks at y -85.5, just within the ball's radius of 86.
  return (
    circle(0, 0, 86, defs.round('#fff', '#f4f6ff', '#9aa2c8'), outline('#12142a')) +
    patch(pentagon, '#1a1c38') +
    spot
      .map(
        (turn) =>
          `<g transform="rotate(${turn})">${stroke('M0-28V-54M0-54-26-66M0-54 26-66', '#1a1c38', 5) + patch('M-27-66Q0-58 27-66L20-83Q0-88-20-83z', '#1a1c38')}</g>`
      )
      .join('') +
    ellipse(-34, -46, 20, 10, '#fff', -36, 'opacity=".85"')
  )
}

/**
 * The curved seams end at (60, 60) and its reflections, about 85 from the centre, so they reach
 * the edge of the ball without sticking out past 86.
 */
export const basketball = (defs: Defs): string =>
  circle(0, 0, 86, defs.round('#ffc07a', '#f57a1a', '#a83a08'), outline('#2a0e05')) +
  stroke('M-86 0H86M0-86V86M-60-60Q-16 0-60 60M60-60Q16 0 60 60', '#2a0e05', 6) +
  ellipse(-36, -48, 20, 11, '#fff', -36, 'opacity=".65"')

/**
 * The whole glove is drawn upright and tilted by its group. The fist covers the top of the cuff,
 * and the thumb covers part of the fist, so the order matters. The cuff stripes come last.
 */
export const glove = (defs: Defs): string =>
  `<g transform="rotate(-12)">${
    shape('M-30 44H42L38 94H-26z', defs.across('#fff', '#ffe8e0', '#c8a0a0'), '#3a0610') +
    shape(
      'M-40 50Q-76 8-66-36-52-88 10-86 74-82 74-24 72 24 48 50z',
      defs.round('#ff9a8a', '#f0243a', '#8a0620'),
      '#3a0610'
    ) +
    shape(
      'M-60-12Q-92-22-88 10-80 40-40 40-12 38-14 14-22-4-60-12z',
      defs.round('#ff9a8a', '#f0243a', '#a00a24'),
      '#3a0610',
      6
    ) +
    stroke('M18-84Q28-54 16-30M46-74Q52-50 42-28', '#7a0818', 4, 0.6) +
    patch('M-46-42Q-34-70-4-74-30-58-36-36z', '#fff', 0.65) +
    stroke('M-20 62H32M-18 78H30', '#f0243a', 5)
  }</g>`

/**
 * The wheels span y 30 to 82 and the body painted over them ends at 58, so only the lower 24 units
 * show. The first white stripe runs on beneath the body, which hides it from about y -6. A second
 * stripe from -5 picks it up again on the bonnet, which makes it look continuous.
 */
export const racer = (defs: Defs, tone = '#f0243a'): string =>
  shape('M-78 2-66-44Q-60-54-44-54H44Q60-54 66-44L78 2z', defs.down(light(tone, 0.4), tone), deep(tone, 0.85)) +
  patch('M-62-4-54-38Q-50-44-42-44H42Q50-44 54-38L62-4z', defs.slant('#d8f6ff', '#3a8ad0', '#12305a')) +
  patch('M-40-42H-8L-30-6H-56z', '#fff', 0.4) +
  patch('M-12-54H12L16 44H-16z', '#fff', 0.9) +
  mirrored(shape('M54 30H88V74Q86 82 76 82H64Q54 82 54 74z', '#1a1a2a', '#08080f', 5)) +
  shape(
    'M-92 8Q-92-4-78-6H78Q92-4 92 8L96 46Q94 58 82 58H-82Q-94 58-96 46z',
    defs.down(light(tone, 0.35), tone, deep(tone, 0.5)),
    deep(tone, 0.85)
  ) +
  patch('M-15-5H15L17 30H-17z', '#fff', 0.9) +
  patch('M-50 30H50L42 50H-42z', '#14142a') +
  mirrored(shape('M50 8 86 2 84 24 56 24z', defs.down('#fff', '#ffe88a'), deep(tone, 0.85), 5)) +
  shape('M-84-70H84V-58H-84z', defs.down('#3a3f5c', '#14142a'), '#08080f', 4)

/**
 * The mane lies behind the neck, with two loose strands stroked over it afterwards. The three
 * straps of the bridle all start at (30, -2), and the gold disc drawn last at that point hides
 * where they meet.
 */
export function horse(defs: Defs): string {
  const coat = defs.slant('#e0a060', '#9a4f20', '#4a1e0c')
  const line = '#260d06'
  return (
    shape('M-14-84Q-70-70-84 0-92 50-84 92H-48Q-30 30 6-40z', defs.down('#ffd98a', '#c8701a', '#7a3008'), line) +
    shape(
      'M-22-62-18-102 8-74Q40-64 54-36L90 16Q96 40 74 46 60 48 50 34L18 14Q10 46 34 92H-56Q-58 10-22-62z',
      coat,
      line
    ) +
    patch('M14-58 26-52 78 20 66 22z', '#fff6e0', 0.9) +
    stroke('M-26-50Q-62-10-62 80M-18-40Q-50 0-48 86', '#c8701a', 7) +
    ellipse(22, -36, 8, 9, '#140805', 0, outline(line, 3)) +
    circle(20, -39, 3, '#fff') +
    ellipse(80, 26, 4, 6, line, -30) +
    stroke('M66 38Q74 34 82 38', line, 4) +
    stroke('M30-2 60-22M30-2 6 12M30-2 46 32', '#e0142c', 6) +
    circle(30, -2, 6, '#ffd23d', outline(line, 3))
  )
}

/**
 * The four buttons surround (54, -1), 18 away sideways and 17 up and down. Neighbours are about 25
 * apart, more than twice their radius of 10, so they do not touch.
 */
export const gamepad = (defs: Defs, tone = '#6a4af0'): string =>
  shape(
    'M-52-50H52Q96-44 100 40 98 74 76 74 60 72 42 40H-42Q-60 72-76 74-98 74-100 40-96-44-52-50z',
    defs.down(light(tone, 0.5), tone, deep(tone, 0.5)),
    deep(tone, 0.85)
  ) +
  patch('M-56-40H56Q76-34 82-10 60-24 0-24T-82-10Q-76-34-56-40z', '#fff', 0.3) +
  shape('M-62-24H-46V-10H-32V6H-46V20H-62V6H-76V-10H-62z', '#1a1430', '#0a0818', 3) +
  ball(defs, 54, -18, 10, '#ffc52e') +
  ball(defs, 72, -1, 10, '#f0243f') +
  ball(defs, 54, 16, 10, '#1fc46a') +
  ball(defs, 36, -1, 10, '#1a9af0') +
  patch('M-14-6H-4V0H-14zM4-6H14V0H4z', '#fff', 0.8)

export const trophy = (defs: Defs): string => {
  // Shared by stem, cup and name plate so that they read as one metal. The handles use flat
  // colours instead.
  const metal = defs.across('#d97a06', '#fff0a0', '#ffc233', '#a85205')
  // The handles are stroked at 22 and 12, for a border of 5, and come first so that the cup hides
  // their inner ends. The rim ellipse sits on the cup's straight top edge at y -84 with the same
  // half width of 60; a wider cup needs a wider rim.
  return (
    mirrored(
      `<path d="M50-62Q96-70 92-34 86 2 40 10" fill="none" stroke="#5b2503" stroke-width="22"/><path d="M50-62Q96-70 92-34 86 2 40 10" fill="none" stroke="#ffc233" stroke-width="12"/>`
    ) +
    shape('M-12 26H12L18 62H-18z', metal, '#5b2503') +
    shape('M-60-84H60Q64 28 0 36-64 28-60-84z', metal, '#5b2503') +
    ellipse(0, -84, 60, 10, defs.down('#c06405', '#ffe27a'), 0, outline('#5b2503', 5)) +
    patch('M-46-66Q-44-6-20 14-30-20-30-66z', '#fff', 0.6) +
    patch('M0-54 8-36 28-34 13-20 17 0 0-10-17 0-13-20-28-34-8-36z', '#fff6d0') +
    shape('M-44 62H44L50 90H-50z', defs.down('#8a4a2a', '#3a160c'), '#1f0a05') +
    shape('M-24 68H24V82H-24z', metal, '#5b2503', 3)
  )
}
