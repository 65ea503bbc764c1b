/*
 * Supplies face parts that the animal drawings share. An eye can be placed and sized freely,
 * whereas the other two have fixed coordinates and fit only heads drawn around 0 0 at the same
 * scale.
 */
import { type Defs, deep, light } from '../defs.ts'
import { circle, ellipse, mirrored, outline, patch, shape } from '../shapes.ts'

/**
 * Everything scales from size, the half width of the iris. With 14, the iris is 14 by 15.4, the
 * pupil 6.3 by 10.5, and the highlight has radius 4.48, set 4.2 left and 5.6 up. Inside mirrored,
 * the highlight of the copy flips too.
 */
export const eye = (defs: Defs, x: number, y: number, size: number, colour: string): string =>
  ellipse(x, y, size, size * 1.1, defs.down(deep(colour, 0.5), colour, light(colour, 0.6)), 0, outline('#1a0a18', 4)) +
  ellipse(x, y, size * 0.45, size * 0.75, '#12060f') +
  circle(x - size * 0.3, y - size * 0.4, size * 0.32, '#fff')

/**
 * Draws one eye, right of the middle between x 14 and 56, with the pupil at the centre, 35.
 * Callers wrap it in mirrored to get the pair.
 */
export const glare = (defs: Defs, colour: string): string =>
  shape('M14-8Q30-26 56-24 54-4 34-2 20-2 14-8z', defs.down(light(colour, 0.8), colour), '#1a0a18', 6) +
  ellipse(35, -13, 5, 10, '#12060f') +
  circle(31, -17, 3, '#fff')

/**
 * Mirrors the fur itself but adds the nose whole, with its highlight left of the middle, so it
 * belongs outside mirrored. It takes no Defs because both colours are used as plain fills.
 */
export const muzzle = (fur: string, nose: string): string =>
  `${mirrored(patch('M0 12Q26 8 38 30 34 54 0 50z', fur))}${patch('M-15 10Q0 4 15 10 14 24 0 28-14 24-15 10z', nose)}${patch('M-9 11Q0 8 7 11L-4 14z', '#fff', 0.5)}`
