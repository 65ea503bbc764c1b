/*
 * Draws emblems from legend, such as arms, magic things and masked or hatted heads, as SVG strings
 * around 0 0. Each one layers its pieces from back to front, taking gradients from Defs as it
 * goes. The shared gold list is spread into separate colour arguments and paired with goldLine for
 * the outline, which keeps the metal parts alike. Where a tone is taken, it drives the main
 * coloured part while gold, bone and skin stay fixed.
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

export const shield = (defs: Defs, tone = '#1a5ad0'): string => {
  // Built once and placed twice, so both swords refer to the same gradients. It runs from y -116
  // to 101, nearly centred on 0 0, which makes the turned copies cross close to their middles.
  const sword =
    shape('M-8-104 0-116 8-104V44H-8z', defs.across('#fff', '#e0ecff', '#8a9ac0'), '#141a2e', 6) +
    shape('M-30 40H30V52H-30z', defs.down(...gold), goldLine, 6) +
    shape('M-7 52H7V84H-7z', '#7a2a1a', '#2a0a08', 6) +
    circle(0, 90, 11, defs.slant(...gold), outline(goldLine, 6))
  // The swords go first and the shield hides their crossing. A black layer at 0.2 over the right
  // half alone, from x 0 outwards, makes the front look folded along the middle.
  return (
    at(0, 0, 1, sword, 45) +
    at(0, 0, 1, sword, -45) +
    shape('M0-70Q30-54 62-56 70 36 0 82-70 36-62-56-30-54 0-70z', defs.slant(...gold), goldLine) +
    patch('M0-56Q26-42 50-44 54 28 0 66-54 28-50-44-26-42 0-56z', defs.down(light(tone, 0.3), tone, deep(tone, 0.5))) +
    patch('M0-56Q26-42 50-44 54 28 0 66z', '#000', 0.2) +
    at(0, 2, 0.36, patch(starPath(5, 84, 36), '#ffe27a'))
  )
}

/**
 * The four diamonds sit on the corners of the yellow frame and repeat its coordinates, so frame
 * and list must change together. The round medallion is centred on the frame rather than on 0 0:
 * (-58 + 60) / 2 = 1 across and (-68 + 60) / 2 = -4 down.
 */
export const book = (defs: Defs, tone = '#8a2ad0'): string =>
  shape(
    'M-70-78Q-80-78-80-68V76Q-80 90-66 90H70V-78z',
    defs.slant(light(tone, 0.35), tone, deep(tone, 0.55)),
    deep(tone, 0.85)
  ) +
  shape('M-66 70H74V88H-66Q-76 80-66 70z', defs.down('#fff6e0', '#d0b890'), deep(tone, 0.85), 5) +
  stroke('M-60 76H72M-62 82H72', '#a8906a', 2) +
  stroke('M-58-68V60H60V-68z', '#ffcf4a', 5) +
  [
    [-58, -68],
    [60, -68],
    [-58, 60],
    [60, 60]
  ]
    .map(([x = 0, y = 0]) => at(x, y, 1, patch('M0-16 16 0 0 16-16 0z', '#ffcf4a')))
    .join('') +
  circle(1, -4, 38, defs.slant(...gold), outline(goldLine, 5)) +
  circle(1, -4, 27, defs.round('#a0fff0', '#12b0b8', '#04404a'), outline(goldLine, 4)) +
  ellipse(1, -4, 6, 21, '#0a1420') +
  patch('M-16-14Q-10-24 0-25L-8-10z', '#fff', 0.7)

/**
 * The surface of the liquid is a wave because T reflects the previous control point: -30 8 about 0
 * 22 becomes 30 36, so the left side rises and the right side dips. Cork and glass overlap between
 * y -76 and -74, and the gold collar is painted last, from -80 to -68, to cover that joint.
 */
export const potion = (defs: Defs, tone = '#2fe06a'): string =>
  shape('M-18-92H18V-74H-18z', '#b8763a', '#3a1a0a', 7) +
  shape(
    'M-16-76H16V-34Q74-14 74 34 72 90 0 90-72 90-74 34-74-14-16-34z',
    defs.slant('#f0fbff', '#9ac8e8', '#5a80b8'),
    '#141a38'
  ) +
  patch('M-62 22Q-30 8 0 22T62 22Q70 80 0 80-70 80-62 22z', defs.down(light(tone, 0.5), tone, deep(tone, 0.4))) +
  circle(-24, 46, 8, '#fff', 'opacity=".6"') +
  circle(16, 36, 6, '#fff', 'opacity=".6"') +
  circle(26, 60, 10, '#fff', 'opacity=".5"') +
  circle(-2, 4, 5, light(tone, 0.4)) +
  patch('M-50 2Q-36-18-14-22-34-8-38 20L-52 22z', '#fff', 0.85) +
  shape('M-22-80H22V-68H-22z', defs.down(...gold), goldLine, 5)

/**
 * The white facet follows the left edge of the bolt from slightly inside it, so the thick outline
 * stays visible. The four short strokes around it share one path, each begun by its own M.
 */
export const thunder = (defs: Defs): string =>
  shape('M12-104-58 14H-12L-30 104 62-22H10L44-104z', defs.down('#fffbd0', '#ffd52e', '#f0801a'), '#4a2005', 10) +
  patch('M14-94-40 4H-24L28-94z', '#fff', 0.75) +
  stroke('M-74-44-92-62M-80-4H-102M76 4 96-4M70 44 88 60', '#fff6a0', 6)

/**
 * Drawn upright and then turned 28 degrees clockwise as one group, so the coordinates inside stay
 * simple. The handle starts at y -20 and the head ends at -8; painted later, the head covers those
 * 12 units and the two look joined.
 */
export const hammer = (defs: Defs): string =>
  `<g transform="rotate(28)">${
    shape('M-9-20H9V98H-9z', defs.across('#b8683a', '#6a2c14'), '#260d06') +
    stroke('M-9 20 9 30M-9 40 9 50M-9 60 9 70M-9 80 9 90', '#ffcf6a', 5) +
    shape('M-72-82H72L82-66V-22L72-8H-72L-82-22V-66z', defs.down('#e8f0ff', '#8a9cc8', '#3a466a'), '#12162a') +
    patch('M-66-74H66L72-64H-72z', '#fff', 0.8) +
    patch('M-40-72H-28V-16H-40zM28-72H40V-16H28z', '#ffcf4a') +
    patch('M6-64-14-40H-2L-8-22 14-46H2L10-64z', '#4af0ff')
  }</g>`

/**
 * The outer at moves the whole picture down, since the horns reach far up and little lies below.
 * Their tips at y -104 land at -104 * 1.05 + 24 = -85.2, and the lowest edge, 34, at 59.7. The eye
 * openings are dark patches, not holes, so the page behind does not show through.
 */
export const mask = (defs: Defs): string =>
  at(
    0,
    24,
    1.05,
    mirrored(
      shape('M20-40Q38-100 96-104 72-76 78-40z', defs.slant('#8a4af0', '#e02a8a'), '#2a0630', 6) +
        stroke('M30-44Q50-78 78-92', '#ffb0e0', 3, 0.8)
    ) +
      shape(
        'M0-46Q40-66 92-44 98 20 54 30 20 34 0 8-20 34-54 30-98 20-92-44-40-66 0-46z',
        defs.down('#fff0a0', '#ffb81f', '#c05a08'),
        '#3a1405'
      ) +
      mirrored(
        patch('M16-14Q40-36 70-18 58 8 38 8 20 4 16-14z', '#1a0a20') + stroke('M14-30Q46-52 82-30', '#e02a5a', 6)
      ) +
      at(0, -34, 0.24, gem(defs, '#1ab0f0')) +
      patch('M-84-34Q-60-50-30-46-64-38-78-14z', '#fff', 0.6)
  )

/**
 * The glowing eyes are painted over the dark sockets, and the headscarf over the top of the skull.
 * Its dots follow the arch because their height depends on the distance from the middle: at x 14
 * the dot is at about y -69.7, at x -52 at about -63.3, which is lower.
 */
export const skull = (defs: Defs, tone = '#3af0a0'): string =>
  shape(
    'M0-92Q84-90 82-12 78 24 50 34L46 62Q40 76 0 76-40 76-46 62L-50 34Q-78 24-82-12-84-90 0-92z',
    defs.round('#fff', '#f4ecdc', '#a89a90'),
    '#1a1020'
  ) +
  mirrored(
    patch('M14-10Q30-34 60-20 66 18 38 20 14 18 14-10z', '#1a1020') +
      circle(38, -2, 12, defs.glow('#fff', tone, `${tone}/0`))
  ) +
  patch('M0 16 14 40Q0 34-14 40z', '#1a1020') +
  stroke('M-30 50V70M-10 52V74M10 52V74M30 50V70', '#1a1020', 5) +
  patch('M-56-50Q-36-78-6-80-40-62-46-38z', '#fff', 0.9) +
  shape('M-86-40Q0-92 86-40L80-66Q46-104 0-104-46-104-80-66z', defs.down('#f0304a', '#8a0620'), '#2a0410', 6) +
  [-52, -20, 14, 46].map((x) => circle(x, -72 + Math.abs(x) / 6, 5, '#fff')).join('')

/**
 * The gold crest is behind the helmet, and the helmet in turn covers the top edge of the dark
 * face. The brim needs just one control point: T reflects 40 -24 about 0 -24 to give -40 -24, so
 * both sides match. The tone colours helmet and side guards only.
 */
export const samurai = (defs: Defs, tone = '#c8142a'): string =>
  mirrored(shape('M8-56Q60-60 74-104 92-60 50-34L12-36z', defs.slant(...gold), goldLine, 6)) +
  shape(
    'M-58-20Q-100 20-92 66L-60 56-52 20zM58-20Q100 20 92 66L60 56 52 20z',
    defs.down(light(tone, 0.2), deep(tone, 0.4)),
    deep(tone, 0.85)
  ) +
  shape('M-52-10H52Q56 60 26 82 0 94-26 82-56 60-52-10z', defs.down('#4a4f6a', '#15172a'), '#07070f') +
  shape(
    'M0-72Q66-70 72-8 40-24 0-24T-72-8Q-66-70 0-72z',
    defs.round(light(tone, 0.4), tone, deep(tone, 0.55)),
    deep(tone, 0.85)
  ) +
  mirrored(patch('M10 4 46-8 42 12 16 16z', '#ffd23d') + patch('M20 5 38 1 34 11 24 12z', '#fff')) +
  stroke('M-30 36Q0 22 30 36M-24 50 0 42 24 50', '#e0a03a', 5) +
  patch('M-28 54 0 48 28 54 18 74H-18z', '#e8e4f4') +
  stroke('M-14 52V74M0 50V76M14 52V74', '#15172a', 4) +
  circle(0, -44, 15, defs.slant(...gold), outline(goldLine, 5)) +
  circle(0, -44, 7, '#e0142c')

/**
 * Beard, face, moustache, eyes and nose are stacked in that order, and the hat comes after them to
 * cover the top of the forehead. The hat leans over, so it is one full path, yet its brim is even
 * because T reflects the control point 40 -22 to -40 -22. The band and the two small stars have to
 * follow the hat, or it would hide them.
 */
export const wizard = (defs: Defs, tone = '#5a3af0'): string =>
  shape('M-46 10Q-70 60-26 92L0 104 26 92Q70 60 46 10z', defs.down('#fff', '#e0e4ff', '#a0a8d8'), '#1a1838') +
  shape('M-44-14H44Q48 34 0 42-48 34-44-14z', defs.round('#ffe0c0', '#f5b888', '#c87a50'), '#3a1a18', 6) +
  patch('M-40 20Q-18 16 0 26 18 16 40 20 36 52 0 54-36 52-40 20z', '#fff') +
  mirrored(circle(18, 4, 6, '#14102a') + circle(16, 2, 2, '#fff') + stroke('M8-8 30-6', '#fff', 7)) +
  ellipse(0, 15, 8, 7, '#e89a70') +
  shape(
    'M-78-8Q-60-28-46-30-30-84 22-108 60-104 58-76 40-84 34-72 40-50 46-30 60-28 78-8 40-22 0-22T-78-8z',
    defs.slant(light(tone, 0.4), tone, deep(tone, 0.5)),
    deep(tone, 0.85)
  ) +
  stroke('M-44-34Q0-48 44-34', '#ffc52e', 10) +
  at(-4, -66, 0.16, patch(starPath(5, 84, 36), '#ffe27a')) +
  at(22, -80, 0.1, patch(starPath(5, 84, 36), '#ffe27a')) +
  sparkle(74, -50, 20, '#fff0a0') +
  sparkle(-66, -60, 14, '#a0f0ff')

/**
 * One path that starts at the lower tip, 0 88, and passes the notch at 0 -50. It is not mirrored:
 * the right side repeats the numbers of the left with the sign of x changed, so a change to one
 * side has to be made on the other.
 */
export const heart = (defs: Defs, tone = '#ff2a6a'): string =>
  shape(
    'M0 88Q-104 20-92-34-72-88-22-72-6-66 0-50 6-66 22-72 72-88 92-34 104 20 0 88z',
    defs.round(light(tone, 0.7), tone, deep(tone, 0.5)),
    deep(tone, 0.8)
  ) +
  patch('M-74-18Q-72-54-40-58-62-38-60-8z', '#fff', 0.8) +
  sparkle(44, -20, 22)

/**
 * The stem is stroked at 16 and then 8, leaving a dark edge of 4 on each side, and its upper end
 * disappears under the bloom. The petals are a single stroke path with several M commands, laid
 * over the plain red shape, so they need no fills of their own.
 */
export const rose = (defs: Defs): string =>
  stroke('M0 10Q10 60-6 104', '#0a3a1a', 16) +
  stroke('M0 10Q10 60-6 104', '#3fb53a', 8) +
  shape('M4 66Q40 24 82 46 60 84 4 66z', defs.slant('#a0f06a', '#1f8a3a'), '#0a3a1a', 6) +
  shape(
    'M0-96Q62-92 72-40 74 20 0 38-74 20-72-40-62-92 0-96z',
    defs.round('#ff8aa0', '#e0142c', '#7a0418'),
    '#3a0210'
  ) +
  stroke(
    'M-64-50Q-30 30 20 32M66-46Q50 20-10 14M-40-76Q-50-20 10-8M46-74Q54-30 4-26M-22-84Q-34-44 6-40 30-44 20-66 0-76-8-60',
    '#5a0414',
    6
  )
