import { seededRandom } from '../seededRandom.ts'
import { Defs, deep, light } from './defs.ts'
import { type Lettering, lettered } from './lettering.ts'
import { scenes } from './scenes.ts'
import { at, circle, patch, shape, sparkle, starPath, svg } from './shapes.ts'
import { type Motif, subjectOf } from './subjects.ts'

// The square pictures of games. The title chooses the motifs and the scene, the studio the layout and the lettering.

const faces = {
  gold: ['#fffbe0', '#ffd84a', '#f08a1a'],
  ice: ['#ffffff', '#b0f4ff', '#2aa8f0'],
  pink: ['#ffffff', '#ffc0e4', '#f04aa8'],
  lime: ['#fdffd0', '#c0f54a', '#2fae3a'],
  fire: ['#fff6b0', '#ffa01f', '#f0301a'],
  white: ['#ffffff', '#ffffff', '#d0c8f4'],
  mint: ['#ffffff', '#b0ffe0', '#1fc49a']
}

interface Hand {
  letterings: Lettering[]
  faces: (keyof typeof faces)[]
  layouts: Layout[]
}

type Layout = keyof typeof layouts

/** The position and size of each part. */
const layouts = {
  alone: { main: [100, 74, 0.72], friends: [], title: [156, 58] },
  close: { main: [100, 84, 0.9], friends: [], title: [158, 52] },
  flanked: {
    main: [100, 72, 0.62],
    friends: [
      [38, 96, 0.4],
      [162, 96, -0.4]
    ],
    title: [158, 56]
  },
  pair: { main: [76, 76, 0.64], friends: [[148, 92, 0.46]], title: [158, 56] },
  hosted: { main: [58, 104, 0.46], friends: [[124, 80, 0.78]], title: [160, 50] }
} satisfies Record<string, { main: number[]; friends: number[][]; title: number[] }>

const hands: Record<string, Hand> = {
  'lumina-play': {
    letterings: ['royal', 'sign', 'jolly', 'arena'],
    faces: ['gold', 'ice', 'white', 'pink', 'lime'],
    layouts: ['alone', 'close', 'flanked', 'pair']
  },
  sugarbyte: { letterings: ['jolly'], faces: ['white', 'pink', 'lime'], layouts: ['close', 'flanked'] },
  'jade-orbit': { letterings: ['sign'], faces: ['gold', 'mint'], layouts: ['alone', 'pair'] },
  archipelago: { letterings: ['script'], faces: ['gold', 'white'], layouts: ['close'] },
  'ember-forge': { letterings: ['royal'], faces: ['fire', 'gold'], layouts: ['close', 'alone'] },
  'blue-harpoon': { letterings: ['comic'], faces: ['ice', 'gold', 'white'], layouts: ['close', 'flanked'] },
  'velvet-table': { letterings: ['royal', 'script'], faces: ['gold', 'white'], layouts: ['hosted'] },
  'nine-lanterns': { letterings: ['jolly', 'royal'], faces: ['gold'], layouts: ['flanked'] },
  'copper-kite': { letterings: ['sign', 'comic'], faces: ['white', 'fire'], layouts: ['pair', 'alone'] },
  'tin-parrot': { letterings: ['comic'], faces: ['lime', 'gold', 'pink'], layouts: ['close'] },
  moonharbour: { letterings: ['arena'], faces: ['ice', 'white'], layouts: ['alone', 'close'] },
  'kopi-reels': { letterings: ['jolly', 'script'], faces: ['fire', 'white'], layouts: ['pair', 'flanked'] }
}

const pick = <T>(from: T[], seed: string): T => from[Math.floor(seededRandom(seed) * from.length)] as T

interface Tile {
  title: string
  studio?: string
  category?: string
}

export function drawTile({ title, studio = '', category }: Tile): string {
  const defs = new Defs()
  const { motif, companion, scene, colours } = subjectOf(title, category)
  const hand = hands[studio] ?? (pick(Object.values(hands), title) as Hand)
  const wanted = pick(hand.layouts, `${title}layout`)
  const layout = layouts[companion || !layouts[wanted].friends.length ? wanted : 'alone']
  const draw = (markup: Motif, [x = 0, y = 0, size = 1]: number[]) =>
    `<g transform="translate(${x} ${y})scale(${size} ${Math.abs(size)})">${markup(defs)}</g>`
  const [y = 0, high = 0] = layout.title
  const words = lettered({
    text: title,
    lettering: pick(hand.letterings, `${title}lettering`),
    x: 100,
    y,
    wide: 176,
    high,
    fill: defs.down(...faces[pick(hand.faces, `${title}face`)]),
    line: deep(colours.ground, 0.62)
  })
  const shade = `${deep(colours.ground, 0.55)}`
  const markup = [
    scenes[scene](defs, colours, title),
    companion ? layout.friends.map((friend) => draw(companion, friend)).join('') : '',
    halo(defs, colours.glow, layout.main),
    draw(motif, layout.main),
    patch('M0 110H200V200H0z', defs.down(`${shade}/0`, `${shade}/.75`)),
    scattered(title),
    words
  ].join('')
  return svg(200, 200, defs, markup)
}

/** A light behind the motif, so that it stands out from every scene. */
const halo = (defs: Defs, colour: string, [x = 0, y = 0, size = 1]: number[]) =>
  circle(x, y, Math.round(size * 135), defs.glow(`${light(colour, 0.55)}/.85`, `${colour}/.4`, `${colour}/0`))

const jewels = ['#f0243f', '#1aa8ff', '#1fc46a', '#b03af0', '#ffb81f']
const smallGem = (colour: string) =>
  shape('M-50-60H50L90-18 0 84-90-18z', colour, deep(colour, 0.8), 22) +
  patch('M-50-60H0L-34-18zM50-60 90-18H34zM-34-18H34L0 84z', '#fff', 0.5)
const smallCoin = shape('M0-13A13 13 0 1 1-.1-13z', '#ffc933', '#7a3a05', 4) + patch(starPath(5, 8, 4), '#fff6d0')

/** Small objects around the motif. They are simple, because a list renders dozens of pictures while it scrolls. */
function scattered(seed: string): string {
  const kind = seededRandom(seed, 'flying')
  return [0, 1, 2, 3]
    .map((index) => {
      const [across = 0, down = 0, size = 0] = ['across', 'down', 'size'].map((salt) =>
        seededRandom(seed, salt + index)
      )
      const x = Math.round(index % 2 ? 170 + across * 22 : 8 + across * 22)
      const y = Math.round(14 + index * 27 + down * 18)
      const turn = Math.round(size * 120 - 60)
      if (kind < 0.25) return at(x, y, 0.1 + size * 0.08, smallGem(jewels[index] ?? ''), turn)
      if (kind < 0.5) return at(x, y, 0.8 + size * 0.3, smallCoin, turn)
      return index < 3 ? sparkle(x, y, 5 + Math.round(size * 8)) : ''
    })
    .join('')
}
