import { seededRandom } from '../seededRandom.ts'
import { Defs } from './defs.ts'
import { around, patch, stroke, svg } from './shapes.ts'

// Backgrounds that themes refer to. They are translucent black and white, so they suit the colours of every theme.

const suits = [
  'M0 12Q-15 1-13-7-10-14 0-7 10-14 13-7 15 1 0 12z',
  'M0-13Q15-1 13 5 8 11 2 5L4 13H-4L-2 5Q-8 11-13 5-15-1 0-13z',
  'M0-14 10 0 0 14-10 0z',
  'M0-14Q9-14 6-4 16-5 13 4 7 10 2 4L4 13H-4L-2 4Q-7 10-13 4-16-5-6-4-9-14 0-14z'
]

/** The top or bottom of the home page. */
export function drawHomeEdge(path: string): string {
  const defs = new Defs()
  const beams = Array.from(
    { length: 9 },
    (_, index) =>
      `M200-60L${around(100 + index * 20, 560).replace(/^(-?\d+)/, (x) => String(Number(x) + 200))}L${around(108 + index * 20, 560).replace(/^(-?\d+)/, (x) => String(Number(x) + 200))}z`
  )
  const signs = Array.from({ length: 16 }, (_, index) => {
    const [x, y, turn] = ['x', 'y', 'turn'].map((salt) => seededRandom(path, salt + index))
    const transform = `translate(${Math.round((x ?? 0) * 400)} ${Math.round((y ?? 0) * 300)})rotate(${Math.round((turn ?? 0) * 60 - 30)})scale(${1 + Math.round((turn ?? 0) * 10) / 10})`
    return `<path transform="${transform}" d="${suits[index % 4]}"/>`
  })
  const markup =
    patch(beams.join(''), defs.down('#ffffff/.12', '#ffffff/0')) +
    `<g fill="#fff" opacity=".06">${signs.join('')}</g>` +
    patch('M0 0H400V300H0z', defs.down('#ffffff/.08', '#ffffff/0', '#000000/.18'))
  return svg(400, 300, defs, path.includes('bottom') ? `<g transform="matrix(1 0 0-1 0 300)">${markup}</g>` : markup)
}

/** The background of a row of games or transactions. */
export function drawPattern(path: string): string {
  const defs = new Defs()
  const slope = 30 + Math.round(seededRandom(path) * 50)
  const bands = [0, 1, 2, 3, 4, 5].map(
    (index) => `M${index * 80 - 60} 120L${index * 80 - 60 + slope} 0h26l${-slope} 120z`
  )
  return svg(
    400,
    120,
    defs,
    patch(bands.join(''), defs.down('#ffffff/.13', '#ffffff/.02')) +
      stroke('M0 1H400M0 119H400', defs.across('#ffffff/0', '#ffffff/.5', '#ffffff/0'), 2) +
      patch('M0 0H400V120H0z', defs.glow('#ffffff/.1', '#000000/.12'))
  )
}

export function drawStadium(): string {
  const defs = new Defs()
  const beams = ['M40 60L-60 690H160z', 'M353 60L233 690H453z']
  const grass = [0, 1, 2, 3, 4].map((band) => `M-20 ${440 + band * 52}H413v26H-20z`)
  return svg(
    393,
    690,
    defs,
    patch('M0 0H393V690H0z', defs.down('#0b1c46', '#16408a', '#0f5a34')) +
      patch(grass.join(''), '#2c9a5a55') +
      stroke('M0 440H393M196 440V690M116 560a80 34 0 1 0 160 0a80 34 0 1 0-160 0', '#ffffff66', 3) +
      patch(beams.join(''), defs.down('#ffffff/.3', '#ffffff/0')) +
      patch('M16 44h48v22H16zM329 44h48v22H329z', '#f4f8ff')
  )
}
