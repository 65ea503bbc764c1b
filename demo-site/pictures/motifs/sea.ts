/*
 * Draws sea creatures and a ship as strings of SVG markup centred on the origin. Fins, limbs and
 * masts come before the bodies that hide their roots, and faces come last, because SVG paints in
 * string order. Shades are either fixed or derived from a tone by light and deep, with a very deep
 * shade as the outline. Gradients from defs are held in local constants where several parts share
 * them.
 */
import { type Defs, deep, light } from '../defs.ts'
import { circle, ellipse, mirrored, outline, patch, shape, stroke } from '../shapes.ts'

/**
 * Tail and fins start inside the body's outline, so the body painted after them hides the joins.
 * The small side fin is the exception and is added last, because it lies on the flank. Passing
 * another tone recolours outline, fins and body together, while the pale band stays as it is.
 */
export function fish(defs: Defs, tone = '#ff8a1f'): string {
  const line = deep(tone, 0.85)
  // The fins begin in a fixed yellow whatever the tone, and only the middle and dark stops follow
  // it.
  const fin = defs.slant('#ffe27a', tone, deep(tone, 0.4))
  return (
    shape('M-44 0Q-70-52-100-46-84-20-92 0-84 24-100 48-70 52-44 4z', fin, line) +
    shape('M-26-40Q-4-84 44-62 34-44 40-34z', fin, line) +
    shape('M-12 40Q-16 74 16 78 26 60 24 40z', fin, line) +
    shape(
      'M-62 2Q-24-52 34-46 84-36 94 4 80 44 34 50-24 54-62 2z',
      defs.down(light(tone, 0.5), tone, deep(tone, 0.4)),
      line
    ) +
    patch('M-2-46Q14-48 26-46 44 0 24 50 10 52-4 48 14 0-2-46z', '#fff6e6') +
    patch('M-50 4Q-22 40 34 44 70 40 84 20 60 34 20 34-24 32-50 4z', deep(tone, 0.6), 0.35) +
    patch('M38-38Q66-34 80-12 60-26 36-28z', '#fff', 0.6) +
    stroke('M-36-8Q-28 0-36 10M-20-18Q-10-6-20 6M-20 14Q-12 22-18 30', line, 4, 0.45) +
    circle(60, -8, 15, '#fff', outline(line, 5)) +
    circle(64, -7, 9, '#140a1a') +
    circle(60, -12, 4, '#fff') +
    stroke('M70 24Q82 24 89 12', line, 5) +
    shape('M18 8Q-8 10-14 28 8 34 24 20z', fin, line, 5)
  )
}

/**
 * The mouth is built in layers: dark opening, tongue, then both rows of teeth. The upper teeth
 * follow almost the same curve as the top of the opening, with the same control point at (0, -8),
 * so they hang from its edge. Changing one curve without the other would leave a gap.
 */
export function shark(defs: Defs): string {
  const line = '#0a1c38'
  return (
    mirrored(shape('M50 20Q92 26 100 66 70 60 44 52z', defs.down('#6fa8d8', '#2a5a96'), line)) +
    shape('M0-100Q14-78 22-58H-22Q-14-78 0-100z', defs.down('#8fc4ea', '#33689f'), line) +
    shape(
      'M0-66Q60-62 70 4 72 58 46 82 0 100-46 82-72 58-70 4-60-62 0-66z',
      defs.down('#9fd0f0', '#4a86be', '#27527f'),
      line
    ) +
    patch('M-54 10Q0-22 54 10 62 58 40 76 0 92-40 76-62 58-54 10z', '#f4fbff') +
    patch('M-46 18Q0-8 46 18 54 56 34 70 0 82-34 70-54 56-46 18z', '#5c0a20') +
    patch('M-24 66Q0 46 24 66 12 74 0 74-12 74-24 66z', '#f0607a') +
    patch('M-44 17Q0-8 44 17L36 32 28 12 20 28 10 8 0 26-10 8-20 28-28 12-36 32z', '#fff') +
    patch('M-38 68-30 52-22 72-12 58-4 77 4 77 12 58 22 72 30 52 38 68Q0 88-38 68z', '#fff') +
    mirrored(
      shape('M22-16Q36-34 56-20 48-4 32-6z', '#fff', line, 5) +
        circle(40, -15, 6, '#0a0a18') +
        stroke('M16-24Q36-38 60-26', line, 8)
    ) +
    patch('M-22-52Q0-62 22-52 10-44 0-44-10-44-22-52z', '#fff', 0.5)
  )
}

export function octopus(defs: Defs, tone = '#c43ae0'): string {
  const skin = defs.down(light(tone, 0.5), tone, deep(tone, 0.45))
  const line = deep(tone, 0.85)
  // Strokes the path at 28 for the outline and again at 20 for the skin, leaving 4 on each side.
  // Doing both per arm lets a later arm overlap an earlier one with its own outline intact. The
  // gradient works here as a stroke paint, not only as a fill.
  const arm = (path: string) =>
    `${stroke(path, line, 28)}<path d="${path}" fill="none" stroke="${skin}" stroke-width="20"/>`
  // The arms all begin underneath the head, which is painted next and makes them seem to grow from
  // it. The eyes are mirrored whole, so pupils at x 24 inside eyes at 28 both look towards the
  // middle.
  return (
    mirrored(
      arm('M46 24Q88 14 84-18 78-34 66-24') +
        arm('M40 38Q84 50 92 22') +
        arm('M30 48Q56 84 84 66') +
        arm('M12 50Q14 92 42 88')
    ) +
    shape('M0-94Q72-92 70-24 66 12 52 36 28 58 0 56-28 58-52 36-66 12-70-24-72-92 0-94z', skin, line) +
    ellipse(-28, -64, 24, 13, '#fff', -28, 'opacity=".55"') +
    mirrored(
      circle(28, -8, 19, '#fff', outline(line, 5)) +
        circle(24, -5, 11, '#170a22') +
        circle(20, -10, 4.5, '#fff') +
        stroke('M12-32Q32-40 46-24', line, 7)
    ) +
    stroke('M-16 28Q0 40 16 28', line, 6)
  )
}

/**
 * Legs are stroked at 16 then 8 and claw arms at 22 then 13, each pair on one repeated path, to
 * get outlined limbs. The eye stalks run from y -18 to -44: the shell hides the lower end and the
 * eyeballs, drawn later, hide the upper one.
 */
export function crab(defs: Defs): string {
  const shell = defs.down('#ff9a6a', '#f03a2a', '#9a0f20')
  const line = '#42060e'
  return (
    mirrored(
      stroke('M46 40Q78 44 88 66M40 54Q64 62 70 84', line, 16) +
        stroke('M46 40Q78 44 88 66M40 54Q64 62 70 84', '#e0342c', 8) +
        stroke('M48 8Q80 2 74-24', line, 22) +
        stroke('M48 8Q80 2 74-24', '#f0503a', 13) +
        shape('M72-16Q44-32 50-66 60-90 82-92L72-58 98-76Q108-32 72-16z', shell, line) +
        stroke('M20-18V-44', line, 10)
    ) +
    shape('M0-26Q70-28 72 16 62 66 0 68-62 66-72 16-70-28 0-26z', shell, line) +
    patch('M-56 2Q-40-20 0-20 10-18 12-14-36-14-50 14z', '#fff', 0.45) +
    mirrored(
      circle(21, -46, 16, '#fff', outline(line, 6)) + circle(18, -44, 9, '#14060a') + circle(15, -48, 3.5, '#fff')
    ) +
    patch('M-28 22Q0 32 28 22 22 50 0 50-22 50-28 22z', '#5a0614') +
    patch('M-26 23Q0 32 26 23L24 30Q0 37-24 30z', '#fff')
  )
}

/**
 * Masts, sails, hull and foam are painted in that order, so the hull hides the mast feet and the
 * foam the keel. The skull is drawn at full size and scaled by .2, making it about 30 wide on the
 * sail. blackSkull is a constant declared further down, which works because it is read only when
 * ship is called, after the module has loaded.
 */
export function ship(defs: Defs): string {
  const wood = defs.down('#c97a3a', '#7a3a18', '#42180c')
  const sail = defs.across('#fff', '#ffeccc', '#c99a70')
  const line = '#2a0e0a'
  return (
    stroke('M-34 44V-76M22 44V-96M62 40 96 8', line, 9) +
    shape('M-34-74Q-76-50-68-2-50-12-26-4-20-40-34-74z', sail, line, 6) +
    shape('M22-60Q-24-42-12 20 16 4 58 18 68-30 22-60z', sail, line, 6) +
    shape('M22-94Q-6-84-2-58 22-68 46-58 48-82 22-94z', sail, line, 6) +
    shape('M30-60Q80-28 92 10 74 14 62 18 66-30 30-60z', defs.down('#ff6a4a', '#c01a28'), line, 6) +
    shape('M22-96V-110L-8-102z', '#e0142c', line, 4) +
    `<g transform="translate(20-16)scale(.2)">${blackSkull('#3a1a14')}</g>` +
    shape('M-92 14-62 20-58 32Q10 40 92 26 84 74 54 84H-52Q-84 70-92 14z', wood, line) +
    stroke('M-74 42Q0 56 84 42', '#ffcf6a', 6) +
    stroke('M-66 62Q0 74 70 62', '#2a0e0a', 3, 0.6) +
    [-40, -12, 16, 44].map((x) => circle(x, 60, 7, '#ffcb4a', outline(line, 4))).join('') +
    patch(
      'M-104 84Q-88 70-70 82-50 94-30 80-8 68 10 82 30 94 52 80 72 68 104 84 92 104 0 104-92 104-104 84z',
      '#eafcff',
      0.9
    )
  )
}

/**
 * Head, eye sockets and nose are one path. With the evenodd rule, a spot inside both the head and
 * a socket is enclosed twice and left empty, so the sail shows through. The holes do not depend on
 * the direction in which they are drawn.
 */
const blackSkull = (colour: string): string =>
  `<path d="M0-90Q78-88 76-8 72 22 48 32L44 74H-44L-48 32Q-72 22-76-8-78-88 0-90zM-46-20Q-48 16-20 14-6 8-10-16-24-38-46-20zM46-20Q48 16 20 14 6 8 10-16 24-38 46-20zM0 18-10 38H10z" fill="${colour}" fill-rule="evenodd"/>`
