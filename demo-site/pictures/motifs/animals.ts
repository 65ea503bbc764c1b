/*
 * Builds front-facing animal heads as strings of SVG elements laid out around the point 0 0, with
 * y growing downwards. A head first asks the shared Defs for its gradients, uses the returned
 * values as fills, then joins its layers with +. SVG paints in that order, so a later piece covers
 * an earlier one and the order of the terms is part of the drawing. Paired pieces go through
 * mirrored, while noses, mouths and one-sided highlights are added outside it.
 */
import { type Defs, deep, light } from '../defs.ts'
import { circle, ellipse, mirrored, patch, shape, stroke } from '../shapes.ts'
import { eye, glare, muzzle } from './faces.ts'

// Heads seen from the front. One half is drawn and mirrored.

export function tiger(defs: Defs): string {
  // Fur and markings sit in two mirrored calls so that both halves of the fur lie beneath all of
  // the markings. The fur half starts at x -1, one unit past the middle, so the halves overlap
  // instead of leaving a gap. The mouth, tongue and teeth come before the pale cheeks, which hide
  // the flat tops of the upper teeth at y 34.
  const fur = defs.down('#ffc04a', '#f27a12', '#c2450a')
  // Serves as outline and also as fill for the stripes, brows and whisker dots, so changing it
  // recolours them together.
  const line = '#3a1206'
  return (
    mirrored(
      shape('M34-62Q52-92 78-76 90-52 70-32z', fur, line) +
        patch('M48-60Q60-76 72-68 76-54 66-42z', '#ffd9c2') +
        shape('M-1-78Q40-82 64-44L90-14 74-10 94 20 72 20 80 46 56 42Q40 80-1 88', fur, line)
    ) +
    mirrored(
      patch('M0 14Q40-2 60 18L68 38 52 36Q38 72 0 82z', '#fff3df') +
        patch('M6-76 12-46 20-74zM26-72 28-50 42-62zM90-14 56-8 74-10zM92 18 60 12 72 20zM60-40 52-26 72-28z', line) +
        glare(defs, '#ffe23a') +
        patch('M10-22Q32-42 62-34 36-34 12-14z', line)
    ) +
    patch('M-30 36Q0 26 30 36 28 72 0 76-28 72-30 36z', '#5c0a1a') +
    patch('M-16 64Q0 50 16 64 8 74 0 74-8 74-16 64z', '#f0607a') +
    mirrored(patch('M10 34H24L18 56zM12 74 18 58 22 68z', '#fff')) +
    mirrored(patch('M0 12Q26 8 36 28 30 42 0 36z', '#fff')) +
    patch('M-16 6Q0 0 16 6 14 20 0 26-14 20-16 6z', '#e8607c') +
    mirrored(circle(20, 26, 2, line) + circle(27, 22, 2, line))
  )
}

/**
 * The mane is spiky because bare number pairs after an M are straight lines in SVG. Ears come
 * before the face, which covers their inner edges. The face is one full outline, so no seam runs
 * down it, and muzzle is called outside mirrored because it mirrors its own fur.
 */
export function lion(defs: Defs): string {
  const mane = defs.glow('#ff9d2e', '#c4520e', '#7a2408')
  const face = defs.down('#ffe08a', '#f7a932', '#d9761a')
  const line = '#3d1405'
  return (
    mirrored(
      shape(
        'M-1-98 18-84 34-96 44-76 64-82 66-60 88-58 82-36 100-24 88-8 100 12 82 22 88 44 68 48 66 70 46 68 36 88 18 80-1 98',
        mane,
        line
      )
    ) +
    mirrored(
      patch('M-1-84 20-60 40-70 46-46 70-44 64-20 82-4 64 12 72 34 50 40 46 62 24 62-1 84', '#ffb347', 0.45) +
        shape('M38-42Q58-62 66-44 68-28 52-22z', face, line, 6)
    ) +
    shape('M0-56Q46-56 54-10 52 40 24 62 0 76-24 62-52 40-54-10-46-56 0-56z', face, line, 6) +
    mirrored(glare(defs, '#59e0c0') + patch('M8-20Q30-40 58-30 34-30 12-12z', '#8a3a0c')) +
    patch('M-12-50Q0-56 12-50L15 8H-15z', '#fff0b8', 0.55) +
    muzzle('#fff3da', '#6b2114') +
    stroke('M0 28V40M-22 46Q-10 54 0 42 10 54 22 46', '#6b2114', 4) +
    patch('M-20 50Q0 60 20 50 14 68 0 70-14 68-20 50z', '#b8600f')
  )
}

export function fox(defs: Defs, tone = '#ff7a1f'): string {
  // Fur, outline and inner ears are mixed from the tone, which is what lets another animal reuse
  // the drawing. Eyes, muzzle and nose keep fixed colours.
  const fur = defs.down(light(tone, 0.35), tone, deep(tone, 0.35))
  const line = deep(tone, 0.82)
  return (
    mirrored(
      shape('M18-50Q46-100 74-94 84-54 66-24z', fur, line) +
        patch('M38-50Q54-80 68-82 72-56 60-34z', deep(tone, 0.65)) +
        shape('M-1-52Q42-56 66-22L96 14 76 18 84 38 58 40Q28 62-1 86', fur, line)
    ) +
    mirrored(
      patch('M0 84Q6 34 30 14 56 4 84 16L72 20 78 35 54 37Q28 60 0 84z', '#fff6ea') +
        eye(defs, 33, -2, 14, '#ffd24a') +
        stroke('M16-10Q32-24 52-10', line, 6)
    ) +
    patch('M0-50Q16-30 0 10-16-30 0-50z', light(tone, 0.6), 0.7) +
    patch('M-13 60Q0 52 13 60 10 76 0 82-10 76-13 60z', '#241019') +
    patch('M-8 61Q0 57 6 61L-3 65z', '#fff', 0.6)
  )
}

/**
 * The same head in blue, yellow eyes and pale muzzle included.
 */
export const wolf = (defs: Defs): string => fox(defs, '#5f7fc4')

/**
 * Horns and ears are painted first so that the head covers their inner ends. The nose ring is an
 * open path and needs fill none, since SVG would otherwise fill it with black across the muzzle.
 */
export function buffalo(defs: Defs): string {
  const hide = defs.down('#a55a2e', '#6b2f17', '#32120c')
  const horn = defs.down('#fff7dc', '#e0b878', '#8a5a30')
  const line = '#220a08'
  return (
    mirrored(
      shape('M22-50Q62-40 74-64 78-82 64-98 104-76 96-38 78-6 24-20z', horn, line) +
        stroke('M40-36Q72-30 84-60', '#fff', 5, 0.7) +
        shape('M40-22 86-8Q78 18 46 8z', hide, line)
    ) +
    shape('M0-68Q42-66 50-24 52 6 34 36L32 70Q18 92 0 92-18 92-32 70L-34 36Q-52 6-50-24-42-66 0-68z', hide, line) +
    patch(
      'M-44-46Q-40-78-18-74-8-92 6-76 26-90 28-70 46-70 44-44 34-34 28-20 20-30 14-16 4-28 0-6-6-28-14-14-18-28-28-18-30-32-40-34-44-46z',
      defs.down('#5a2413', '#2a0d09')
    ) +
    mirrored(glare(defs, '#ff5a1f') + patch('M10-16Q30-34 54-24 34-28 14-8z', line)) +
    patch('M-30 44Q0 30 30 44L29 70Q16 88 0 88-16 88-29 70z', '#3a1712') +
    mirrored(ellipse(14, 60, 7, 9, '#120505', 20)) +
    `<path d="M-11 72Q-16 94 0 95 16 94 11 72" fill="none" stroke="${defs.down('#ffe58a', '#d98a10')}" stroke-width="7"/>`
  )
}

/**
 * Teeth follow the mouth and tongue but precede the snout, which overlaps the roots of the upper
 * ones near y 42. The horn gradient is used twice, as the fill of the horns and as the stroke of
 * the whiskers.
 */
export function dragon(defs: Defs, tone = '#19b35a'): string {
  const scales = defs.down(light(tone, 0.45), tone, deep(tone, 0.55))
  const horn = defs.down('#fffbe0', '#ffcf5a', '#b86a10')
  const line = deep(tone, 0.85)
  const fire = defs.down('#ffe45a', '#ff7a1a', '#c81a1a')
  return (
    mirrored(
      shape('M30-40Q62-52 56-98 104-62 70-16z', horn, '#4a2005', 7) +
        stroke('M52-42Q74-58 68-80', '#fff', 5, 0.7) +
        shape('M48-14 102-26 82-2 104 14 78 18 92 42 64 38 68 64 38 50z', fire, '#5a0a10', 7)
    ) +
    shape(
      'M0-76 14-56 34-62 38-42Q62-26 58 0L46 24Q52 50 36 68 18 84 0 84-18 84-36 68-52 50-46 24L-58 0Q-62-26-38-42L-34-62-14-56z',
      scales,
      line
    ) +
    mirrored(
      glare(defs, '#ffdc2e') +
        shape('M8-22Q30-48 64-34L50-24Q30-28 12-8z', light(tone, 0.35), line, 5) +
        patch('M0-52 12-34 0-6z', light(tone, 0.7), 0.6)
    ) +
    patch('M-38 48Q0 30 38 48 34 76 0 78-34 76-38 48z', '#5c0818') +
    patch('M-14 72Q0 52 14 72 6 78 0 78-6 78-14 72z', '#ff6a7a') +
    mirrored(patch('M8 42 14 60 20 44zM26 46 29 60 35 48zM12 76 17 64 22 73z', '#fff')) +
    mirrored(shape('M-1 8Q34 2 46 24 44 44 20 42 8 40-1 44', scales, line, 5)) +
    patch('M-30 14Q0 2 30 14 0 12-30 14z', '#fff', 0.45) +
    mirrored(
      ellipse(20, 24, 7, 5, line, 20) +
        `<path d="M36 36Q70 44 64 70 60 84 76 90" fill="none" stroke="${horn}" stroke-width="6"/>`
    )
  )
}
