/*
 * Draws birds and a butterfly as SVG strings, back to front: tails and wings first, then bodies,
 * with beaks and eyes near the end. Gradients come from the Defs passed in, and their returned
 * values are placed straight into the fills. The birds that look sideways are drawn whole, whereas
 * the frontal ones mirror their wings or eyes about x 0. Where a tone is accepted, lighter and
 * darker shades are worked out from it, so one argument recolours much of the picture.
 */
import { type Defs, deep, light } from '../defs.ts'
import { circle, mirrored, outline, patch, shape, stroke } from '../shapes.ts'

/**
 * The bird faces right, with its beak reaching x 92, so nothing here is mirrored. The comb
 * precedes the head, which hides its lower edge. The eye is three discs of radius 14, 8 and 3, and
 * the pupil sits 4 units right of the white to look along the beak.
 */
export function rooster(defs: Defs): string {
  const line = '#3a0a0a'
  return (
    shape(
      'M-34-18Q-40 20-84 52L-58 54-74 82-42 74-40 98-10 82 6 98 22 78 50 90 46 62 66 60Q40 20 42-14z',
      defs.down('#ffb52e', '#f0601a', '#a8180f'),
      line
    ) +
    patch('M-30 0Q-24 40-52 66L-26 54-22 80-2 56 14 78 18 50 40 62Q26 30 34 0z', '#ffd75e', 0.75) +
    shape(
      'M-44-36Q-62-64-42-70-46-96-20-86-6-110 8-86 32-100 34-74 52-62 38-40z',
      defs.down('#ff6a5a', '#e0142c', '#8a0a1e'),
      line
    ) +
    shape(
      'M-42-26Q-40-62 0-62 42-60 44-20 42 12 8 16-36 16-42-26z',
      defs.round('#fff3d8', '#ffb84a', '#e06a1a'),
      line
    ) +
    shape('M30-30Q64-34 92-10 60 2 34 0z', defs.down('#ffe98a', '#f0960f'), line, 7) +
    stroke('M36-13Q62-14 86-9', '#8a3a05', 4) +
    shape('M22 0Q44 4 42 32 30 50 18 32 10 14 22 0z', defs.down('#ff5a5a', '#b80c28'), line, 7) +
    circle(8, -26, 14, '#fff', outline(line, 6)) +
    circle(12, -25, 8, '#1a0a0a') +
    circle(9, -29, 3, '#fff') +
    stroke('M-8-44Q10-52 26-38', line, 7)
  )
}

/**
 * Wings start at x 10 and the body, about 24 units wide on either side, is painted afterwards to
 * cover where they join. The tone colours the middle of the wings, the lower end of the body and
 * crest, and the outlines.
 */
export function eagle(defs: Defs, tone = '#ff6a1a'): string {
  const wing = defs.slant('#fff0a0', tone, deep(tone, 0.55))
  const line = deep(tone, 0.85)
  return (
    mirrored(
      shape('M10-20Q40-64 98-90 102-66 88-54 104-44 84-26 96-10 72-2 80 18 56 18 56 36 36 30L12 40z', wing, line) +
        stroke('M30-20Q58-46 86-62M34-4Q58-16 80-30M34 12Q52 6 68-4', '#fff3b8', 4, 0.7) +
        shape('M4 50 34 74 22 76 30 96 0 82z', wing, line, 6)
    ) +
    shape('M0-60Q26-56 24-24 36 20 0 64-36 20-24-24-26-56 0-60z', defs.down('#fff2b0', '#ffb02e', tone), line, 7) +
    patch('M-10-58-20-84-4-70 0-98 6-70 20-84 10-58z', defs.down('#ffe45a', tone)) +
    mirrored(patch('M4-38 20-46 16-32z', line) + circle(11, -38, 2.5, '#fff')) +
    shape('M-8-34Q0-40 8-34L0-12z', defs.down('#fff0a0', '#e08a0a'), line, 5) +
    stroke('M-12 4Q0 14 12 4M-13 20Q0 30 13 20M-8 36Q0 42 8 36', '#c2480c', 4, 0.8)
  )
}

/**
 * Each eye ring has radius 33 around x 32, so it reaches x -1 and the two just overlap in the
 * middle. The beak must stay last because it covers that meeting point. Moving the eyes outwards
 * would open a gap there.
 */
export function owl(defs: Defs, tone = '#7a4ae0'): string {
  const feathers = defs.down(light(tone, 0.4), tone, deep(tone, 0.5))
  const line = deep(tone, 0.85)
  return (
    shape(
      'M-70-86Q-40-78-20-70 0-74 20-70 40-78 70-86 82-40 78 10 66 86 0 92-66 86-78 10-82-40-70-86z',
      feathers,
      line
    ) +
    patch('M-44 20Q0 6 44 20 48 70 0 84-48 70-44 20z', light(tone, 0.75)) +
    stroke('M-28 36Q-20 46-12 36M-8 36Q0 46 8 36M12 36Q20 46 28 36M-18 54Q-10 64-2 54M2 54Q10 64 18 54', tone, 5) +
    mirrored(
      circle(32, -22, 33, light(tone, 0.85), outline(line, 6)) +
        circle(32, -22, 22, defs.round('#fff6a0', '#ffb81f', '#e0700a'), outline('#3a1a05', 4)) +
        circle(32, -22, 12, '#140a1a') +
        circle(26, -29, 6, '#fff')
    ) +
    shape('M-10-10Q0-18 10-10L0 16z', defs.down('#ffe98a', '#f08a0f'), line, 6)
  )
}

/**
 * Another bird facing right, drawn whole. The wing lies over the body, and the dark beak comes
 * after the pale cheek so that its root overlaps it.
 */
export function parrot(defs: Defs): string {
  const line = '#2a0818'
  return (
    shape('M-46 60-70 104-40 92-30 106-10 64z', defs.down('#1a8af0', '#0a3a9a'), line, 7) +
    shape('M-8-92Q58-92 62-30 66 60 0 88-62 70-60-10-58-84-8-92z', defs.slant('#ff8a5a', '#f0243a', '#8a0624'), line) +
    shape('M-58-4Q-70 56-20 84 4 70 4 28 0-8-24-18-46-20-58-4z', defs.down('#ffd23d', '#3fc45a', '#1a6af0'), line, 7) +
    stroke('M-46 24Q-34 34-20 26M-40 48Q-26 56-10 46', '#fff', 4, 0.6) +
    patch('M-2-64Q48-70 52-32 44-2 14-6-12-18-2-64z', '#fff6e8') +
    shape('M40-58Q92-56 88-2 82 18 72 20 70-2 44-10 34-34 40-58z', defs.slant('#5a5f7a', '#1a1c30'), '#07070f', 7) +
    patch('M50-48Q72-46 78-24 64-36 48-36z', '#fff', 0.5) +
    circle(18, -38, 12, '#ffd23d', outline(line, 5)) +
    circle(20, -38, 7, '#12060f') +
    circle(17, -42, 3, '#fff') +
    stroke('M14-18 30-14M10-12 24-8', '#f0243a', 3)
  )
}

/**
 * The wings begin at x 4, which leaves a strip of 8 units between the two sides. The body is added
 * after mirrored to fill that strip and cover the inner wing edges. The lower wings stay pink
 * whatever the tone, though their outline follows it.
 */
export const butterfly = (defs: Defs, tone = '#3d6af0'): string =>
  mirrored(
    shape(
      'M4-10Q40-96 96-76 110-20 56 2 14 12 4-10z',
      defs.slant(light(tone, 0.7), tone, deep(tone, 0.5)),
      deep(tone, 0.85)
    ) +
      shape('M4 0Q60 0 80 34 78 80 44 78 12 60 4 0z', defs.slant('#ffb0e8', '#e03ab8', '#6a0a6a'), deep(tone, 0.85)) +
      circle(66, -46, 12, '#ffe27a') +
      circle(46, 44, 9, '#ffe27a') +
      stroke('M18-14Q44-52 78-60M16 8Q34 30 44 60', '#fff', 4, 0.6) +
      stroke('M3-34Q10-66 30-74', deep(tone, 0.85), 5)
  ) + shape('M0-40Q12-30 8 20 6 50 0 60-6 50-8 20-12-30 0-40z', defs.across('#8a5a3a', '#3a1a14'), deep(tone, 0.85), 5)
