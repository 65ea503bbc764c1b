import { Ink } from './ink.ts'
import { lettered } from './lettering.ts'
import { at, gold, patch, shape, starPath } from './shapes.ts'
import { svg } from './tiles.ts'

/** Its outline keeps the gold readable on a white bar too. */
export function drawSiteLogo(): string {
  const ink = new Ink()
  const star =
    shape(starPath(5, 84, 40), ink.slant(...gold), '#4a1c04', 26) + patch('M0-84 24-30 0 0-24-30z', '#fff', 0.45)
  const name = lettered({
    text: 'DemoPlay',
    lettering: 'modern',
    x: 58,
    y: 31,
    wide: 176,
    high: 30,
    fill: ink.down('#fff3b0', '#ffc233', '#e8860f'),
    line: '#4a1c04',
    edge: 2.6,
    lines: 1,
    align: 'left'
  })
  return svg(240, 60, ink, at(29, 31, 0.27, star, 8) + name)
}
