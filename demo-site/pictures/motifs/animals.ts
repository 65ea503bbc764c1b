import { deep, type Ink, light } from '../ink.ts'
import { disc, mirrored, outline, oval, patch, shape, stroke } from '../shapes.ts'

// Heads seen from the front, so one half is drawn and the other mirrored.

const eye = (ink: Ink, x: number, y: number, size: number, colour: string): string =>
  oval(x, y, size, size * 1.1, ink.down(deep(colour, 0.5), colour, light(colour, 0.6)), 0, outline('#1a0a18', 4)) +
  oval(x, y, size * 0.45, size * 0.75, '#12060f') +
  disc(x - size * 0.3, y - size * 0.4, size * 0.32, '#fff')

const glare = (ink: Ink, colour: string): string =>
  shape('M14-8Q30-26 56-24 54-4 34-2 20-2 14-8z', ink.down(light(colour, 0.8), colour), '#1a0a18', 6) +
  oval(35, -13, 5, 10, '#12060f') +
  disc(31, -17, 3, '#fff')

const muzzle = (fur: string, nose: string): string =>
  `${mirrored(patch('M0 12Q26 8 38 30 34 54 0 50z', fur))}${patch('M-15 10Q0 4 15 10 14 24 0 28-14 24-15 10z', nose)}${patch('M-9 11Q0 8 7 11L-4 14z', '#fff', 0.5)}`

export function tiger(ink: Ink): string {
  const fur = ink.down('#ffc04a', '#f27a12', '#c2450a')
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
        glare(ink, '#ffe23a') +
        patch('M10-22Q32-42 62-34 36-34 12-14z', line)
    ) +
    patch('M-30 36Q0 26 30 36 28 72 0 76-28 72-30 36z', '#5c0a1a') +
    patch('M-16 64Q0 50 16 64 8 74 0 74-8 74-16 64z', '#f0607a') +
    mirrored(patch('M10 34H24L18 56zM12 74 18 58 22 68z', '#fff')) +
    mirrored(patch('M0 12Q26 8 36 28 30 42 0 36z', '#fff')) +
    patch('M-16 6Q0 0 16 6 14 20 0 26-14 20-16 6z', '#e8607c') +
    mirrored(disc(20, 26, 2, line) + disc(27, 22, 2, line))
  )
}

export function lion(ink: Ink): string {
  const mane = ink.glow('#ff9d2e', '#c4520e', '#7a2408')
  const face = ink.down('#ffe08a', '#f7a932', '#d9761a')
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
    mirrored(glare(ink, '#59e0c0') + patch('M8-20Q30-40 58-30 34-30 12-12z', '#8a3a0c')) +
    patch('M-12-50Q0-56 12-50L15 8H-15z', '#fff0b8', 0.55) +
    muzzle('#fff3da', '#6b2114') +
    stroke('M0 28V40M-22 46Q-10 54 0 42 10 54 22 46', '#6b2114', 4) +
    patch('M-20 50Q0 60 20 50 14 68 0 70-14 68-20 50z', '#b8600f')
  )
}

export function fox(ink: Ink, tone = '#ff7a1f'): string {
  const fur = ink.down(light(tone, 0.35), tone, deep(tone, 0.35))
  const line = deep(tone, 0.82)
  return (
    mirrored(
      shape('M18-50Q46-100 74-94 84-54 66-24z', fur, line) +
        patch('M38-50Q54-80 68-82 72-56 60-34z', deep(tone, 0.65)) +
        shape('M-1-52Q42-56 66-22L96 14 76 18 84 38 58 40Q28 62-1 86', fur, line)
    ) +
    mirrored(
      patch('M0 84Q6 34 30 14 56 4 84 16L72 20 78 35 54 37Q28 60 0 84z', '#fff6ea') +
        eye(ink, 33, -2, 14, '#ffd24a') +
        stroke('M16-10Q32-24 52-10', line, 6)
    ) +
    patch('M0-50Q16-30 0 10-16-30 0-50z', light(tone, 0.6), 0.7) +
    patch('M-13 60Q0 52 13 60 10 76 0 82-10 76-13 60z', '#241019') +
    patch('M-8 61Q0 57 6 61L-3 65z', '#fff', 0.6)
  )
}

export const wolf = (ink: Ink): string => fox(ink, '#5f7fc4')

export function panda(ink: Ink): string {
  const line = '#1a1626'
  const dark = ink.round('#5a5470', '#2b2638', '#15111f')
  return (
    mirrored(disc(60, -54, 27, dark, outline(line))) +
    oval(0, 4, 88, 74, ink.round('#fff', '#f4f1ff', '#b9b3d6'), 0, outline(line)) +
    mirrored(
      oval(37, 2, 21, 27, dark, 24) +
        disc(33, 2, 12, '#3b2418') +
        disc(33, 2, 9, '#0d0810') +
        disc(29, -3, 5, '#fff') +
        oval(56, 34, 13, 8, '#ff9db4', 0, 'opacity=".6"')
    ) +
    oval(0, 26, 13, 9, line) +
    oval(-4, 23, 5, 2.5, '#fff', 0, 'opacity=".7"') +
    patch('M-18 40Q0 50 18 40 14 62 0 62-14 62-18 40z', '#7a1530') +
    patch('M-9 55Q0 48 9 55 6 62 0 62-6 62-9 55z', '#ff7d95') +
    stroke('M0 34V42M-20 39Q-10 48 0 42 10 48 20 39', line, 4)
  )
}

export function buffalo(ink: Ink): string {
  const hide = ink.down('#a55a2e', '#6b2f17', '#32120c')
  const horn = ink.down('#fff7dc', '#e0b878', '#8a5a30')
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
      ink.down('#5a2413', '#2a0d09')
    ) +
    mirrored(glare(ink, '#ff5a1f') + patch('M10-16Q30-34 54-24 34-28 14-8z', line)) +
    patch('M-30 44Q0 30 30 44L29 70Q16 88 0 88-16 88-29 70z', '#3a1712') +
    mirrored(oval(14, 60, 7, 9, '#120505', 20)) +
    `<path d="M-11 72Q-16 94 0 95 16 94 11 72" fill="none" stroke="${ink.down('#ffe58a', '#d98a10')}" stroke-width="7"/>`
  )
}

export function monkey(ink: Ink): string {
  const fur = ink.down('#d98a3d', '#9a4f1c', '#5e2a0e')
  const face = ink.round('#ffe9c8', '#ffcf9a', '#e09a5c')
  const line = '#34130a'
  return (
    mirrored(disc(76, -2, 23, fur, outline(line)) + disc(76, -2, 13, face)) +
    shape('M0-80Q74-78 76-4 72 76 0 80-72 76-76-4-74-78 0-80z', fur, line) +
    mirrored(patch('M0-30Q16-52 42-46 66-34 56-2 70 24 50 48 30 70 0 70z', face)) +
    mirrored(eye(ink, 25, -8, 15, '#b8641a') + stroke('M12-34Q28-44 42-32', line, 6)) +
    mirrored(oval(6, 18, 3.5, 5, line, 30)) +
    patch('M-36 32Q0 44 36 32 30 62 0 64-30 62-36 32z', '#7a1a22') +
    patch('M-32 34Q0 44 32 34L29 43Q0 50-29 43z', '#fff') +
    shape('M-70-50Q0-78 70-50L72-34Q0-62-72-34z', ink.across('#c97a0c', '#ffe27a', '#c97a0c'), '#5b2503', 5) +
    disc(0, -60, 11, ink.round('#ffb8b0', '#e81e3c', '#7a0820'), outline('#5b2503', 5))
  )
}

export function cat(ink: Ink): string {
  const fur = ink.round('#fff', '#fff5e8', '#d8b9a0')
  const line = '#4a1a12'
  return (
    shape('M70 30Q100-10 82-56 60-78 46-52 60-20 34 16z', fur, line) +
    mirrored(patch('M50-52Q62-66 74-54L66-44z', '#ffb0a8')) +
    mirrored(shape('M14-62 50-94Q68-66 64-34z', fur, line) + patch('M34-62 50-80Q58-62 56-46z', '#ff8f8a')) +
    oval(0, -4, 72, 60, fur, 0, outline(line)) +
    patch('M-70-14Q-66-56-18-62-10-36-36-22-54-12-70-14z', '#ffa63d', 0.9) +
    mirrored(
      stroke('M18-8Q32-24 46-8', line, 7) +
        oval(48, 14, 11, 7, '#ff9d9d', 0, 'opacity=".7"') +
        stroke('M52 2 78-4M52 10 78 12', line, 3, 0.7)
    ) +
    patch('M-8 6H8L0 15z', '#e8506a') +
    stroke('M-16 22Q-6 30 0 18 6 30 16 22', line, 5) +
    shape('M-56 38Q0 66 56 38L52 56Q0 82-52 56z', ink.down('#ff5a4a', '#c01024'), '#5a0814', 6) +
    disc(0, 70, 19, ink.round('#fff6c0', '#ffc52e', '#c06a05'), outline('#5b2503', 6)) +
    stroke('M-16 68H16M0 74V86', '#7a3a05', 4)
  )
}

export function rooster(ink: Ink): string {
  const line = '#3a0a0a'
  return (
    shape(
      'M-34-18Q-40 20-84 52L-58 54-74 82-42 74-40 98-10 82 6 98 22 78 50 90 46 62 66 60Q40 20 42-14z',
      ink.down('#ffb52e', '#f0601a', '#a8180f'),
      line
    ) +
    patch('M-30 0Q-24 40-52 66L-26 54-22 80-2 56 14 78 18 50 40 62Q26 30 34 0z', '#ffd75e', 0.75) +
    shape(
      'M-44-36Q-62-64-42-70-46-96-20-86-6-110 8-86 32-100 34-74 52-62 38-40z',
      ink.down('#ff6a5a', '#e0142c', '#8a0a1e'),
      line
    ) +
    shape('M-42-26Q-40-62 0-62 42-60 44-20 42 12 8 16-36 16-42-26z', ink.round('#fff3d8', '#ffb84a', '#e06a1a'), line) +
    shape('M30-30Q64-34 92-10 60 2 34 0z', ink.down('#ffe98a', '#f0960f'), line, 7) +
    stroke('M36-13Q62-14 86-9', '#8a3a05', 4) +
    shape('M22 0Q44 4 42 32 30 50 18 32 10 14 22 0z', ink.down('#ff5a5a', '#b80c28'), line, 7) +
    disc(8, -26, 14, '#fff', outline(line, 6)) +
    disc(12, -25, 8, '#1a0a0a') +
    disc(9, -29, 3, '#fff') +
    stroke('M-8-44Q10-52 26-38', line, 7)
  )
}

export function dragon(ink: Ink, tone = '#19b35a'): string {
  const scales = ink.down(light(tone, 0.45), tone, deep(tone, 0.55))
  const horn = ink.down('#fffbe0', '#ffcf5a', '#b86a10')
  const line = deep(tone, 0.85)
  const fire = ink.down('#ffe45a', '#ff7a1a', '#c81a1a')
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
      glare(ink, '#ffdc2e') +
        shape('M8-22Q30-48 64-34L50-24Q30-28 12-8z', light(tone, 0.35), line, 5) +
        patch('M0-52 12-34 0-6z', light(tone, 0.7), 0.6)
    ) +
    patch('M-38 48Q0 30 38 48 34 76 0 78-34 76-38 48z', '#5c0818') +
    patch('M-14 72Q0 52 14 72 6 78 0 78-6 78-14 72z', '#ff6a7a') +
    mirrored(patch('M8 42 14 60 20 44zM26 46 29 60 35 48zM12 76 17 64 22 73z', '#fff')) +
    mirrored(shape('M-1 8Q34 2 46 24 44 44 20 42 8 40-1 44', scales, line, 5)) +
    patch('M-30 14Q0 2 30 14 0 12-30 14z', '#fff', 0.45) +
    mirrored(
      oval(20, 24, 7, 5, line, 20) +
        `<path d="M36 36Q70 44 64 70 60 84 76 90" fill="none" stroke="${horn}" stroke-width="6"/>`
    )
  )
}

export function eagle(ink: Ink, tone = '#ff6a1a'): string {
  const wing = ink.slant('#fff0a0', tone, deep(tone, 0.55))
  const line = deep(tone, 0.85)
  return (
    mirrored(
      shape('M10-20Q40-64 98-90 102-66 88-54 104-44 84-26 96-10 72-2 80 18 56 18 56 36 36 30L12 40z', wing, line) +
        stroke('M30-20Q58-46 86-62M34-4Q58-16 80-30M34 12Q52 6 68-4', '#fff3b8', 4, 0.7) +
        shape('M4 50 34 74 22 76 30 96 0 82z', wing, line, 6)
    ) +
    shape('M0-60Q26-56 24-24 36 20 0 64-36 20-24-24-26-56 0-60z', ink.down('#fff2b0', '#ffb02e', tone), line, 7) +
    patch('M-10-58-20-84-4-70 0-98 6-70 20-84 10-58z', ink.down('#ffe45a', tone)) +
    mirrored(patch('M4-38 20-46 16-32z', line) + disc(11, -38, 2.5, '#fff')) +
    shape('M-8-34Q0-40 8-34L0-12z', ink.down('#fff0a0', '#e08a0a'), line, 5) +
    stroke('M-12 4Q0 14 12 4M-13 20Q0 30 13 20M-8 36Q0 42 8 36', '#c2480c', 4, 0.8)
  )
}

export function owl(ink: Ink, tone = '#7a4ae0'): string {
  const feathers = ink.down(light(tone, 0.4), tone, deep(tone, 0.5))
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
      disc(32, -22, 33, light(tone, 0.85), outline(line, 6)) +
        disc(32, -22, 22, ink.round('#fff6a0', '#ffb81f', '#e0700a'), outline('#3a1a05', 4)) +
        disc(32, -22, 12, '#140a1a') +
        disc(26, -29, 6, '#fff')
    ) +
    shape('M-10-10Q0-18 10-10L0 16z', ink.down('#ffe98a', '#f08a0f'), line, 6)
  )
}
