/*
 * Draws prizes as SVG markup centred on the origin, using gradients obtained from defs and pieces
 * from the shapes helpers. Back parts are joined first because SVG paints later markup on top.
 * Words on a prize come from lettered, which is given a centre position and a box, so a label
 * placed outside a moved group has to be moved by hand with its object.
 */
import type { Defs } from '../defs.ts'
import { lettered } from '../lettering.ts'
import {
  at,
  circle,
  ellipse,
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

// The prizes and items of the rewards centre.

const silver = ['#ffffff', '#c3cede', '#73829c'] as const
/**
 * Plays the same part for silver that goldLine plays for gold, which lets largeCoin pick tones and
 * outline as a pair.
 */
const silverLine = '#2f3a50'

export const largeCoin = (defs: Defs, metal: 'gold' | 'silver'): string => {
  // Both palettes supply bright, middle and dark in that order, and the next line relies on it.
  const [tones, line] = metal === 'gold' ? [gold, goldLine] : [silver, silverLine]
  const [bright, middle, dark] = tones
  // The inner disc uses the same tones in reverse, dark to bright, so it looks pressed into the
  // rim. The white gleam follows arcs of radius 81 and 66, straddling the inner disc's edge at 72.
  return (
    circle(0, 0, 92, defs.slant(...tones), outline(line)) +
    circle(0, 0, 72, defs.slant(dark, middle, bright), outline(bright, 5)) +
    shape(starPath(5, 46, 21), defs.down(bright, middle), line, 7) +
    patch('M-62-52A81 81 0 0 1-8-80L-16-68A66 66 0 0 0-52-40z', '#fff', 0.8) +
    sparkle(62, -58, 20)
  )
}

/**
 * The stand goes first, and the case covers its top by 2 units. The hills stop exactly at the
 * screen's edges, x -90 and 90 and y 46, because nothing clips them; a resized screen needs both
 * paths changed.
 */
export const television = (defs: Defs): string =>
  shape('M-34 56H34L46 84H-46z', defs.down('#5a6488', '#252a42'), '#0b0d18', 7) +
  shape('M-100-70Q-100-78-92-78H92Q100-78 100-70V50Q100 58 92 58H-92Q-100 58-100 50z', '#1a1d30', '#0b0d18') +
  patch('M-90-68H90V46H-90z', defs.slant('#ff8a3a', '#f03a8a', '#5a3af0', '#1ab0e0')) +
  patch('M-90 46V14Q-50-22-14 10 20-40 56-6L90 20V46z', '#1a0a4a', 0.55) +
  circle(46, -34, 15, '#ffe27a') +
  patch('M-90-68H-10L-78 46H-90z', '#fff', 0.16)

/**
 * In the steam paths, T reflects the previous control point: the first one bends left towards x
 * -36, then right towards -16, which makes the wave. The lid precedes the body, whose top edge
 * closes the joint.
 */
export const riceCooker = (defs: Defs): string =>
  stroke('M-26-92Q-36-80-26-70T-26-50M4-100Q-6-88 4-78T4-58', '#fff', 7, 0.75) +
  shape('M-74-26Q-70-62 0-62T74-26z', defs.down('#fff', '#d5deee'), '#2a3350') +
  shape('M-16-62Q-16-74 0-74T16-62z', '#e8243c', '#2a3350', 6) +
  shape('M-82-24H82Q88 60 60 82H-60Q-88 60-82-24z', defs.across('#c6d0e4', '#fff', '#eef2fa', '#b4c0d8'), '#2a3350') +
  patch('M-82-24H82V-10H-83z', '#e8243c') +
  shape('M-34 10H34Q40 10 40 16V52Q40 58 34 58H-34Q-40 58-40 52V16Q-40 10-34 10z', '#2a3350', '#2a3350', 2) +
  circle(-18, 34, 9, '#1fd07a') +
  circle(14, 34, 9, '#ffb81f') +
  mirrored(shape('M80 0Q102 0 100 26L84 28z', '#e8243c', '#2a3350', 6))

/**
 * Drawn at the origin at full size so that goldBars can place and scale copies. The top face and
 * front share the edge at y -10.
 */
const bar = (defs: Defs): string =>
  shape('M-50-10-38-34H38L50-10z', defs.across('#fff6c0', '#ffe27a'), goldLine, 6) +
  shape('M-50-10H50L58 32H-58z', defs.slant(...gold), goldLine, 6) +
  patch('M-40 0H40L44 22H-44z', defs.slant('#e08a0a', '#ffd75e'), 0.7)

/**
 * The upper bar comes after the lower two and overlaps them by about 2 units. The label is not
 * inside its group: the front face is centred at y 11, and 11 * 1.05 - 8 gives about 3.6, hence y
 * 4.
 */
export const goldBars = (defs: Defs): string =>
  at(-46, 54, 0.9, bar(defs)) +
  at(48, 54, 0.9, bar(defs)) +
  at(0, -8, 1.05, bar(defs)) +
  lettered({ text: '5 g', lettering: 'sign', x: 0, y: 4, wide: 40, high: 16, fill: '#8a4a05', lines: 1 }) +
  sparkle(52, -46, 22) +
  sparkle(-70, 18, 14)

/**
 * The handle's ends at y -30 lie below the bag's top edge at -44, so the bag must be painted after
 * them. Strokes of 20 and 8 on one path give the handle a border of 6.
 */
export const shoppingBag = (defs: Defs): string =>
  stroke('M-34-30V-52Q-34-92 0-92T34-52V-30', '#5b2503', 20) +
  stroke('M-34-30V-52Q-34-92 0-92T34-52V-30', '#ffe27a', 8) +
  shape('M-72-44H72L84 88H-84z', defs.slant('#ff8ab0', '#f03a8a', '#a80a5a'), '#4a0428') +
  patch('M-72-44H-20L-34 88H-84z', '#fff', 0.16) +
  lettered({ text: 'Rp', lettering: 'jolly', x: 0, y: 26, wide: 88, high: 46, fill: '#fff', line: '#7a0444', lines: 1 })

/**
 * All three faces meet at (0, 2), so that corner appears in every face path. The tape bends where
 * it crosses the front right edge, at (52, -25) and (36, -17), and would seem to float if either
 * face moved.
 */
export const parcel = (defs: Defs): string =>
  shape('M0-84 88-42 0 2-88-42z', defs.slant('#f0c48a', '#d99a55'), '#4a2a10') +
  shape('M-88-42 0 2V92L-88 46z', defs.down('#d99a55', '#b8742f'), '#4a2a10') +
  shape('M88-42 0 2V92L88 46z', defs.down('#c08040', '#8f5520'), '#4a2a10') +
  patch('M-52-59-36-67 52-25V8L36 16V-17z', '#ffe9c4', 0.9) +
  patch('M-72 6-34 25V52L-72 33z', '#fff') +
  stroke('M-66 18-42 30M-66 27-50 35', '#4a2a10', 3)

/** The button in the middle of the wheel. */
export const spinButton = (defs: Defs): string =>
  circle(0, 0, 98, defs.slant(...gold), outline(goldLine)) +
  circle(0, 0, 80, defs.round('#ff9a7a', '#e8243c', '#8a0620'), outline('#fff3b0', 6)) +
  ellipse(-26, -48, 30, 13, '#fff', -24, 'opacity=".45"') +
  lettered({
    text: 'Spin',
    lettering: 'jolly',
    x: 0,
    y: 4,
    wide: 124,
    high: 52,
    fill: '#fff',
    line: '#5a0414',
    edge: 6,
    lines: 1
  })
