/*
 * Composes complete SVG pictures for the home page from shared motifs, shapes and lettering. Every
 * function starts a fresh `Defs`, requests fills from it while building the markup, and hands both
 * to `svg` at the end. The pieces of one picture must share that one `Defs`, because their markup
 * depends on the fills requested from it.
 */
import { Defs, deep, light } from './defs.ts'
import { lettered } from './lettering.ts'
import { seven } from './motifs/fruit.ts'
import { chest } from './motifs/treasure.ts'
import { at, circle, coin, gold, patch, sparkle, stroke, svg } from './shapes.ts'
import { subjectOf } from './subjects.ts'

// Pictures for the small panels of the home page: players, lottery markets and the jackpot.

export function drawPlayer(): string {
  const defs = new Defs()
  const body = circle(40, 31, 13, '#fff') + patch('M14 70a26 22 0 0 1 52 0 40 40 0 0 1-52 0z', '#fff')
  return svg(80, 80, defs, `${circle(40, 40, 40, defs.slant('#7a9cff', '#7a3ff2'))}<g opacity=".94">${body}</g>`)
}

/** Words that select the emblem, by the code of the lottery market. */
const markets: Record<string, string> = {
  dabi: 'Lagoon Koi',
  gupe: 'Moonlit Gates',
  kose: 'Midnight Kingdom',
  legi: 'Jade Treasure',
  meem: 'Golden Garuda',
  tena: 'Indigo Dragons',
  pumu: 'Coral Cove',
  biti: 'Comet Voyage'
}

export function drawMarket(code: string): string {
  const defs = new Defs()
  // Case does not matter: "DABI" becomes "Lagoon Koi". A code that is not listed is itself used as
  // the words, so it still gets a picture.
  const { motif, colours } = subjectOf(markets[code.toLowerCase()] ?? code)
  const ground = defs.glow(light(colours.glow, 0.3), colours.sky, deep(colours.ground, 0.2))
  // The ground's radius of 36 on a gold disc of 40 leaves a rim of 4. At 0.29 a motif reaching 110
  // units from its centre takes up about 32, inside the ground.
  return svg(
    80,
    80,
    defs,
    circle(40, 40, 40, defs.slant(...gold)) + circle(40, 40, 36, ground) + at(40, 40, 0.29, motif(defs))
  )
}

export function drawDivider(): string {
  const defs = new Defs()
  const line = patch('M0 11H320V13H0z', defs.across('#e9ae2b/0', '#e9ae2b', '#e9ae2b/0'))
  return svg(320, 24, defs, line + patch('M160 2l10 10-10 10-10-10zM134 7l5 5-5 5-5-5zM186 7l5 5-5 5-5-5z', '#e9ae2b'))
}

/** The app writes the current amount on the dark field. A picture named "join" shows an invitation instead. */
export function drawJackpot(name: string): string {
  const defs = new Defs()
  // Sixteen wedges at 22.5 degrees complete the circle. Their length of 700 exceeds the distance
  // from their centre at 124 112 to the farthest corner, about 567.
  const beams = Array.from(
    { length: 16 },
    (_, index) => `<path d="M0 0-44-700H44z" transform="rotate(${index * 22.5})"/>`
  )
  // The order is the paint order: background and light, then the motifs, coins over the chest's
  // foot, and the text. The dark field has its centre at 444 141, where the invitation is placed
  // as well.
  const markup = [
    patch('M0 0H680V220H0z', defs.glow('#c0309a', '#5a1496', '#1c0640')),
    `<g transform="translate(124 112)" fill="#ffe08a" opacity=".16">${beams.join('')}</g>`,
    circle(124, 112, 150, defs.glow('#ffd75e/.9', '#ff8a3a/.3', '#ff8a3a/0')),
    at(66, 92, 0.74, seven(defs), -12),
    at(152, 124, 0.94, chest(defs)),
    [
      [30, 190, 20],
      [78, 200, 22],
      [222, 198, 17],
      [212, 32, 14],
      [640, 30, 12],
      [18, 40, 13]
    ]
      .map(([x = 0, y = 0, size = 0]) => coin(defs, x, y, size))
      .join(''),
    lettered({
      text: 'Mega Jackpot',
      lettering: 'sign',
      x: 446,
      y: 60,
      wide: 400,
      high: 50,
      fill: defs.down('#fffbe0', '#ffd84a', '#f08a1a'),
      line: '#2a0640',
      edge: 6,
      lines: 1
    }),
    `<rect x="232" y="105" width="424" height="72" rx="36" fill="#14042e" stroke="${defs.across(...gold, '#fff3b0')}" stroke-width="8"/>`,
    stroke('M262 113H626', '#fff', 2, 0.25),
    name === 'Join'
      ? lettered({ text: 'Join & Win', lettering: 'sign', x: 444, y: 141, wide: 360, high: 40, fill: '#fff' })
      : '',
    sparkle(640, 96, 18),
    sparkle(246, 36, 14)
  ]
  return svg(680, 220, defs, markup.join(''))
}
