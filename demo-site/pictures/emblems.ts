/*
 * Draws prizes, medals and labels as complete SVG pictures. For a prize, the words in its name
 * select a motif, a function that draws around 0,0 and is then moved to the middle of the picture.
 * Each picture has its own Defs: a motif adds its gradients there while it builds its markup and
 * refers to them by id. The same Defs therefore has to reach both the motif and svg.
 */
import { Defs, deep, light } from './defs.ts'
import { lettered } from './lettering.ts'
import { cat, panda } from './motifs/gentle.ts'
import { goldBars, largeCoin, parcel, riceCooker, shoppingBag, spinButton, television } from './motifs/prizes.ts'
import { football, gamepad, trophy } from './motifs/sport.ts'
import { wheel } from './motifs/table.ts'
import { coins, crown, envelope } from './motifs/treasure.ts'
import { lantern } from './motifs/worlds.ts'
import { at, circle, coin, gem, mirrored, outline, patch, shape, sparkle, starPath, stroke, svg } from './shapes.ts'
import type { Motif } from './subjects.ts'

// Single objects on a transparent background: medals, prizes and labels.

const metals: Record<string, string> = {
  regular: '#c8793a',
  bronze: '#c8793a',
  silver: '#a8b4cc',
  gold: '#f5b52a',
  platinum: '#7ac8d8',
  diamond: '#5a9af0'
}

/**
 * Finds the metal anywhere in the name, so "Member Level Gold" gives `#f5b52a`. If a name contains
 * two metals, the one listed first wins; a name without any gets the colour of silver.
 */
const metalOf = (name: string) =>
  Object.entries(metals).find(([metal]) => name.toLowerCase().includes(metal))?.[1] ?? '#a8b4cc'

/** The middle is empty, because the app writes on the medal. */
function medal(name: string, mark: (defs: Defs) => string): Motif {
  const metal = metalOf(name)
  // Later parts cover earlier ones: the ribbons hang behind the star, the disc lies on the star,
  // and the mark comes last.
  return (defs) =>
    mirrored(shape('M10 30 58 20 70 96 42 82 22 104z', defs.down('#f0344a', '#9a0a24'), '#3a0612', 6)) +
    shape(starPath(16, 78, 68), defs.slant(light(metal, 0.7), metal, deep(metal, 0.35)), deep(metal, 0.75)) +
    circle(0, 0, 54, defs.slant(light(metal, 0.2), light(metal, 0.75)), outline(light(metal, 0.8), 5)) +
    mark(defs)
}

/**
 * An empty text skips lettered, which divides the space by the width of the line and would get an
 * infinite size from a width of 0. Other texts get 82% of the width and 52% of the height, for
 * example 164 by 26 on a label of 200 by 50.
 */
const label = (text: string, colour: string, wide: number, high: number) => {
  const defs = new Defs()
  const box = `<rect width="${wide}" height="${high}" rx="${high * 0.22}" fill="${defs.down(light(colour, 0.35), colour, deep(colour, 0.25))}"/>`
  return svg(
    wide,
    high,
    defs,
    box +
      (text &&
        lettered({
          text,
          lettering: 'sign',
          x: wide / 2,
          y: high / 2,
          wide: wide * 0.82,
          high: high * 0.52,
          fill: '#fff',
          lines: 1
        }))
  )
}

const gift: Motif = (defs) =>
  shape('M-70-14H70V84H-70z', defs.down('#ff6a7a', '#d0142e'), '#3a0612') +
  shape('M-82-40H82V-8H-82z', defs.down('#ff8a94', '#e8243c'), '#3a0612') +
  patch('M-14-38H14V82H-14z', defs.across('#f0960f', '#ffe27a', '#f0960f')) +
  mirrored(shape('M2-42Q20-96 58-84 74-58 2-42z', defs.slant('#ffe27a', '#f0960f'), '#5b2503', 7)) +
  sparkle(-54, -70, 16)

/**
 * The perforation is a plain stroke that gets its dashes by replacing the end of the tag. This
 * needs stroke to return a single self-closing element.
 */
const ticket: Motif = (defs) =>
  `<g transform="rotate(-14)">${shape('M-92-46H92V-14A14 14 0 0 0 92 14V46H-92V14A14 14 0 0 0-92-14z', defs.across('#ffe27a', '#ffb81f', '#f0801a'), '#5b2503')}${stroke('M46-42V42', '#a8500a', 4).replace('/>', ' stroke-dasharray="2 11"/>')}${at(-18, 0, 0.4, patch(starPath(5, 84, 36), '#fff6d0'))}</g>`

const phone: Motif = (defs) =>
  `<g transform="rotate(8)">${shape('M-42-98H42Q54-98 54-86V86Q54 98 42 98H-42Q-54 98-54 86V-86Q-54-98-42-98z', '#14182a', '#05060f')}${patch('M-46-84H46V84H-46z', defs.slant('#5af0e0', '#3d6af0', '#c03af0'))}${patch('M-46-84H20L-46 20z', '#fff', 0.25)}${patch('M-14-92H14V-88H-14z', '#5a6080')}</g>`

/**
 * The headband is the same curve twice: a dark stroke of 26 under a lighter one of 13, which
 * leaves an edge of 6.5 on both sides.
 */
const headphones: Motif = (defs) =>
  stroke('M-70 20Q-78-84 0-84T70 20', '#12142a', 26) +
  stroke('M-70 20Q-78-84 0-84T70 20', '#5a64a8', 13) +
  mirrored(shape('M48 2Q84-4 88 34 88 74 52 74 40 40 48 2z', defs.slant('#8a9cf0', '#3a3f8a'), '#12142a'))

const scooter: Motif = (defs) =>
  [-58, 62].map((x) => circle(x, 62, 26, '#2a2c3f', outline('#0a0a14')) + circle(x, 62, 12, '#c8d0e8')).join('') +
  shape(
    'M-92 48Q-90 8-44 8H-4Q6 40 24 40L40-62H62L58-34 84 38 60 36Q34 38 30 62H-24Q-28 32-58 30-84 32-92 48z',
    defs.down('#ff8a6a', '#f0243a', '#a00a24'),
    '#2a0410'
  ) +
  shape('M-76-8Q-40-20 0-6L-4 10H-70z', '#3a3f5c', '#0a0a14', 6) +
  stroke('M44-64 24-78M52-66 72-74', '#12142a', 9) +
  circle(62, -46, 9, '#fff6a0', outline('#2a0410', 5))

/**
 * The straps end 48 units from the centre and the case has a radius of 58, so it has to be drawn
 * after them to hide their ends.
 */
const watch: Motif = (defs) =>
  shape('M-30-100H30L36-48H-36zM-30 100H30L36 48H-36z', defs.across('#3a3f5c', '#6a74a0', '#2a2c44'), '#0a0a14') +
  circle(0, 0, 58, defs.slant('#fff6c0', '#ffc233', '#b85a05'), outline('#5b2503')) +
  circle(0, 0, 45, defs.glow('#3a4a8a', '#12183a')) +
  stroke('M0-36V-30M0 36V30M-36 0H-30M36 0H30', '#fff', 5) +
  stroke('M0 0V-24M0 0 18 10', '#fff', 6)

/** The drawing for a word in the file name. */
const things: [words: RegExp, draw: (name: string) => Motif][] = [
  [/^(silver|gold) coin$/i, (name) => (defs) => largeCoin(defs, name === 'Gold Coin' ? 'gold' : 'silver')],
  [/^spin wheel$/i, () => spinButton],
  [/gold bar/i, () => goldBars],
  [/television/i, () => television],
  [/rice cooker/i, () => riceCooker],
  [/game console/i, () => gamepad],
  [/lantern/i, () => lantern],
  [/parcel/i, () => parcel],
  [/shopping/i, () => shoppingBag],
  [/phone credit/i, () => (defs) => phone(defs) + coin(defs, 50, 56, 36)],
  [/fifa|football/i, () => football],
  [/medal/i, (name) => medal(name === 'Medal Regular' ? 'gold' : name, () => '')],
  [
    /member level|diamond|bronze|silver|platinum/i,
    (name) => medal(name, (defs) => at(0, 0, 0.42, gem(defs, metalOf(name))))
  ],
  [/gold level/i, () => crown],
  [/spin|wheel/i, () => wheel],
  [/ticket|voucher/i, () => ticket],
  [/headphone|audio/i, () => headphones],
  [/phone|pintu/i, () => phone],
  [/scooter|motor|bike/i, () => scooter],
  [/watch/i, () => watch],
  [/cash|coin|rebate|credit|money/i, () => coins],
  [/trophy|prize/i, () => trophy],
  [/bonus|angpao|envelope/i, () => envelope],
  [/asf|friend|referral/i, () => panda],
  [/luck/i, () => cat],
  [/./, () => gift]
]

/**
 * Expects the name with capitals, as nameOf writes it. The patterns ignore case, but the
 * comparisons with "Gold Coin" and "Medal Regular" do not: "gold coin" would be drawn in silver.
 */
export function drawThing(name: string): string {
  const defs = new Defs()
  // The first match wins, so the order of the list decides: "Phone Credit" has to come before both
  // "phone" and "credit", and "Gold Coin" gets one large coin while "Gold Coins" falls through to
  // the pile. The last pattern needs at least one character, so an empty name uses the fallback
  // here.
  const draw = things.find(([words]) => words.test(name))?.[1] ?? (() => gift)
  // The motif runs before svg is called, so its gradients are already collected by then. At a
  // scale of 0.98, it can reach about 112 units from its centre before the picture's edge cuts it.
  return svg(220, 220, defs, at(110, 110, 0.98, draw(name)(defs)))
}

/** Empty, because the app writes the member level on it. */
export const drawLevelLabel = (name: string): string => label('', metalOf(name), 180, 32)

export const drawNewTag = (): string => label('New', '#12a85a', 56, 24)
export const drawTournamentLabel = (): string => label('Tournament', '#5a2ad8', 200, 50)

export function drawSeal(): string {
  const defs = new Defs()
  // Up to three lines are allowed by default, so the two words may be stacked if that fills the
  // space better. Because `line` is set, the letters get ids such as `t0`; a second outlined text
  // in this picture would repeat them.
  const text = lettered({
    text: 'Daily Win',
    lettering: 'jolly',
    x: 50,
    y: 50,
    wide: 62,
    high: 40,
    fill: '#fff',
    line: '#7a0418',
    edge: 2
  })
  // The star is drawn around 0,0 and needs the translation, whereas the text already has its final
  // coordinates.
  return svg(
    100,
    100,
    defs,
    `<g transform="translate(50 50)">${shape(starPath(14, 46, 38), defs.slant('#ff8a5a', '#e0142c', '#8a0620'), '#ffd75e', 5)}</g>${text}`
  )
}
