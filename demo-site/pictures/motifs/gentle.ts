/*
 * Draws friendlier, rounder animal heads, again as SVG strings centred on 0 0. Ears go down first,
 * the head covers their lower or inner parts, and the features follow. Features in pairs are
 * written for the right side and mirrored, and those on the middle line are added once. The last
 * argument of circle and ellipse carries extra attributes, either from outline or written out as
 * an opacity; for ellipse a turn, often 0, has to come before it.
 */
import type { Defs } from '../defs.ts'
import { circle, ellipse, goldLine, mirrored, outline, patch, shape, stroke } from '../shapes.ts'
import { eye } from './faces.ts'

/**
 * The eye patches lean by 24 degrees and mirroring makes the other one lean the opposite way. The
 * nose is outside mirrored, so its small highlight appears on the left alone.
 */
export function panda(defs: Defs): string {
  const line = '#1a1626'
  // One gradient serves both the ears and the eye patches.
  const dark = defs.round('#5a5470', '#2b2638', '#15111f')
  return (
    mirrored(circle(60, -54, 27, dark, outline(line))) +
    ellipse(0, 4, 88, 74, defs.round('#fff', '#f4f1ff', '#b9b3d6'), 0, outline(line)) +
    mirrored(
      ellipse(37, 2, 21, 27, dark, 24) +
        circle(33, 2, 12, '#3b2418') +
        circle(33, 2, 9, '#0d0810') +
        circle(29, -3, 5, '#fff') +
        ellipse(56, 34, 13, 8, '#ff9db4', 0, 'opacity=".6"')
    ) +
    ellipse(0, 26, 13, 9, line) +
    ellipse(-4, 23, 5, 2.5, '#fff', 0, 'opacity=".7"') +
    patch('M-18 40Q0 50 18 40 14 62 0 62-14 62-18 40z', '#7a1530') +
    patch('M-9 55Q0 48 9 55 6 62 0 62-6 62-9 55z', '#ff7d95') +
    stroke('M0 34V42M-20 39Q-10 48 0 42 10 48 20 39', line, 4)
  )
}

/**
 * The ears sit behind the head, and the pale face is laid on top as two halves meeting at x 0,
 * without an outline that would draw a line down the middle. The teeth stop 4 units short of the
 * mouth at each side, 32 against 36, which leaves a dark rim. The headband gradient has the same
 * colour at both ends, so its shine falls in the middle.
 */
export function monkey(defs: Defs): string {
  const fur = defs.down('#d98a3d', '#9a4f1c', '#5e2a0e')
  const face = defs.round('#ffe9c8', '#ffcf9a', '#e09a5c')
  const line = '#34130a'
  return (
    mirrored(circle(76, -2, 23, fur, outline(line)) + circle(76, -2, 13, face)) +
    shape('M0-80Q74-78 76-4 72 76 0 80-72 76-76-4-74-78 0-80z', fur, line) +
    mirrored(patch('M0-30Q16-52 42-46 66-34 56-2 70 24 50 48 30 70 0 70z', face)) +
    mirrored(eye(defs, 25, -8, 15, '#b8641a') + stroke('M12-34Q28-44 42-32', line, 6)) +
    mirrored(ellipse(6, 18, 3.5, 5, line, 30)) +
    patch('M-36 32Q0 44 36 32 30 62 0 64-30 62-36 32z', '#7a1a22') +
    patch('M-32 34Q0 44 32 34L29 43Q0 50-29 43z', '#fff') +
    shape('M-70-50Q0-78 70-50L72-34Q0-62-72-34z', defs.across('#c97a0c', '#ffe27a', '#c97a0c'), '#5b2503', 5) +
    circle(0, -60, 11, defs.round('#ffb8b0', '#e81e3c', '#7a0820'), outline('#5b2503', 5))
  )
}

/**
 * The tail is first because it passes behind the head. The orange patch lies on the left only,
 * which is why it is outside mirrored, and it must precede the closed eyes, or it would cover the
 * left one. The collar and then the bell go over the chin.
 */
export function cat(defs: Defs): string {
  const fur = defs.round('#fff', '#fff5e8', '#d8b9a0')
  const line = '#4a1a12'
  return (
    shape('M70 30Q100-10 82-56 60-78 46-52 60-20 34 16z', fur, line) +
    mirrored(patch('M50-52Q62-66 74-54L66-44z', '#ffb0a8')) +
    mirrored(shape('M14-62 50-94Q68-66 64-34z', fur, line) + patch('M34-62 50-80Q58-62 56-46z', '#ff8f8a')) +
    ellipse(0, -4, 72, 60, fur, 0, outline(line)) +
    patch('M-70-14Q-66-56-18-62-10-36-36-22-54-12-70-14z', '#ffa63d', 0.9) +
    mirrored(
      stroke('M18-8Q32-24 46-8', line, 7) +
        ellipse(48, 14, 11, 7, '#ff9d9d', 0, 'opacity=".7"') +
        stroke('M52 2 78-4M52 10 78 12', line, 3, 0.7)
    ) +
    patch('M-8 6H8L0 15z', '#e8506a') +
    stroke('M-16 22Q-6 30 0 18 6 30 16 22', line, 5) +
    shape('M-56 38Q0 66 56 38L52 56Q0 82-52 56z', defs.down('#ff5a4a', '#c01024'), '#5a0814', 6) +
    circle(0, 70, 19, defs.round('#fff6c0', '#ffc52e', '#c06a05'), outline('#5b2503', 6)) +
    stroke('M-16 68H16M0 74V86', '#7a3a05', 4)
  )
}

/**
 * The ears come first so that the head overlaps their base: its top is at 20 - 62 = -42 and the
 * ears end at -36. Each eye has two highlights, a large white one above and a small violet one
 * below. The teeth are a single white block, split in two by the line at x 0.
 */
export function rabbit(defs: Defs): string {
  const fur = defs.round('#fff', '#f4f0ff', '#b8b0dc')
  const line = '#2a2050'
  return (
    mirrored(
      shape('M6-36Q4-104 34-112 60-104 46-36z', fur, line) + patch('M18-42Q16-92 32-98 46-90 36-42z', '#ff9ec0')
    ) +
    ellipse(0, 20, 72, 62, fur, 0, outline(line)) +
    mirrored(
      ellipse(30, 8, 13, 17, '#1a1230') +
        circle(26, 1, 5.5, '#fff') +
        circle(33, 14, 3, '#8a7ae0') +
        ellipse(48, 32, 12, 8, '#ff9ec0', 0, 'opacity=".7"')
    ) +
    patch('M-9 26Q0 20 9 26L0 36z', '#ff6a94') +
    stroke('M0 36V42M-16 42Q-8 52 0 42 8 52 16 42', line, 5) +
    patch('M-8 50H8V64H-8z', '#fff') +
    stroke('M-8 50V63H8V50M0 50V62', line, 3.5) +
    patch('M-50-8Q-36-34-10-38-34-22-42 4z', '#fff', 0.8)
  )
}

/**
 * Head and trunk form one path because the trunk curls to the right at its end, which mirroring
 * could not give. Ears and tusks are painted before it so that their inner edges disappear behind
 * the face.
 */
export function elephant(defs: Defs): string {
  // Fills the ears as well as the head, so the two match. The creases on the trunk are half
  // transparent strokes in the outline colour, at about y 48, 62 and 78.
  const skin = defs.down('#b8c8f0', '#7a8cc8', '#43508a')
  const line = '#141a3a'
  return (
    mirrored(
      shape('M34-50Q66-84 98-54 108-6 74 34 50 30 38 10z', skin, line) +
        patch('M46-40Q68-66 86-46 92-10 70 18 56 12 48 0z', '#f5a0c0', 0.75) +
        shape('M22 30Q46 44 56 78 40 74 18 52z', defs.down('#fff', '#f0dcb8'), line, 6)
    ) +
    shape(
      'M0-74Q56-72 54-16 50 24 24 36L20 74Q24 90 40 84 46 102 20 102-12 98-18 70L-24 36Q-50 24-54-16-56-72 0-74z',
      skin,
      line
    ) +
    stroke('M-14 48Q0 54 16 48M-14 62Q2 68 18 62M-8 78Q4 80 16 76', line, 4, 0.5) +
    mirrored(ellipse(28, -2, 7, 9, '#100c20') + circle(26, -5, 3, '#fff') + stroke('M16-18Q28-26 40-16', line, 5)) +
    shape('M-46-46Q0-92 46-46 30-24 0-6-30-24-46-46z', defs.down('#ff5a8a', '#a80a5a'), '#3a0620', 6) +
    stroke('M-36-44Q0-78 36-44 22-28 0-14-22-28-36-44z', '#ffd23d', 4) +
    circle(0, -42, 11, defs.round('#d0f4ff', '#1aa0f0', '#0a3a8a'), outline(goldLine, 5))
  )
}
