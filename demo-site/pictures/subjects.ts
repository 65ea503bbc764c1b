import { seededRandom } from '../seededRandom.ts'
import type { Defs } from './defs.ts'
import { buffalo, dragon, fox, lion, tiger, wolf } from './motifs/animals.ts'
import { butterfly, eagle, owl, parrot, rooster } from './motifs/birds.ts'
import { bell, candies, cherries, citrus, clover, grapes, lollipop, seven, watermelon } from './motifs/fruit.ts'
import { cat, elephant, monkey, panda, rabbit } from './motifs/gentle.ts'
import { book, hammer, heart, mask, potion, rose, samurai, shield, skull, thunder, wizard } from './motifs/myth.ts'
import { dealer } from './motifs/people.ts'
import { crab, fish, octopus, shark, ship } from './motifs/sea.ts'
import { basketball, football, gamepad, glove, horse, racer, trophy } from './motifs/sport.ts'
import { cards, cardsAndChips, chips, dice, domino, lotteryBalls, mahjong, roulette, wheel } from './motifs/table.ts'
import { drum, lamp, plinko, robot, spices, train, trident, volcano } from './motifs/things.ts'
import { chest, coins, crown, envelope, ingot, jewel, jewels, pot } from './motifs/treasure.ts'
import {
  bomb,
  horseshoe,
  lantern,
  pagoda,
  pharaoh,
  plane,
  planet,
  pyramid,
  rocket,
  sheriff,
  temple
} from './motifs/worlds.ts'
import { type Place, places } from './places.ts'
import type { Colours, SceneName } from './scenes.ts'

// Chooses the motifs and the scene of a game by the words of its title.

export type Motif = (defs: Defs) => string

const inColours = (draw: (defs: Defs, tone: string) => string, ...tones: string[]): Motif[] =>
  tones.map((tone) => (defs) => draw(defs, tone))

const dragons = inColours(dragon, '#19b35a', '#e0243a', '#2a7af0', '#8a3df0', '#f0901a')
const foxes = [...inColours(fox, '#ff7a1f', '#f0486a', '#dfe6ff'), wolf]
const rockets = [rocket, plane]
const dealers: Motif[] = [0, 1, 2, 3, 4, 5, 6].map((who) => (defs) => dealer(defs, who))

const motifs: Record<string, Motif[]> = {
  'monkey temple': [monkey],
  'jungle drums': [drum],
  'tigers?': [tiger],
  'dragons?|hatchery|naga': dragons,
  foxes: foxes,
  'samba|drums': [drum, parrot, ...inColours(drum, '#1fa86a', '#8a3df0')],
  carnival: [mask, wheel, elephant],
  'vault|bank': [chest, jewel, book],
  express: [train, ...inColours(train, '#1a8a5a', '#3d6af0')],
  garden: [rose, ...inColours(butterfly, '#3d6af0', '#f0901a'), clover, owl],
  'pirates?': [skull, ship, parrot],
  'fortune|lucky': [cat, wheel, ingot, horseshoe, clover, envelope],
  'bazaar|market': [lamp, spices, lantern, jewels],
  'temple|gates': [temple, pagoda, pyramid, pharaoh],
  voyage: [ship, octopus, rocket, ...inColours(planet, '#e05af0', '#f0901a')],
  riches: [coins, pot, ingot, crown, buffalo],
  orchard: [cherries, watermelon, grapes, ...inColours(citrus, '#ff9a1a', '#9ae02a')],
  parade: [elephant, lion, drum, lollipop],
  kingdom: [crown, lion, shield, wizard, ...inColours(shield, '#a81a3a')],
  treasure: [chest, jewels, pyramid, ...inColours(jewel, '#1aa8ff', '#1fc46a', '#f0243f')],
  lumina: inColours(planet, '#e05af0'),
  sugarbyte: [lollipop],
  jade: inColours(dragon, '#19b35a'),
  archipelago: [ship],
  ember: [hammer],
  harpoon: [shark],
  velvet: [dealers[2] ?? cards],
  lanterns: [lantern],
  kite: [eagle],
  parrot: [parrot],
  moonharbour: inColours(owl, '#5a5af0'),
  kopi: [seven],
  meru: [pagoda],
  candy: [candies],
  mahjong: [mahjong],
  komodo: inColours(dragon, '#8a9a2a'),
  'borneo|monkey|jungle': [monkey],
  koi: inColours(fish, '#ff4a2a'),
  batik: inColours(butterfly, '#c06a1a'),
  phoenix: [eagle],
  garuda: inColours(eagle, '#f0a81a'),
  'aztec|pyramid': [pyramid],
  rabbit: [rabbit],
  'cove|island': [ship],
  samurai: [samurai],
  west: [sheriff],
  spice: [spices],
  eclipse: [tiger],
  'king|tide': [trident],
  titans: [shark],
  'hunters|abyss': [shark, ...inColours(octopus, '#c43ae0', '#f0486a')],
  frenzy: inColours(fish, '#ff8a1f', '#1aa8ff', '#f03a9a', '#ffc52e', '#1fc46a'),
  bounty: [crab, chest],
  legends: [octopus, trident, ...inColours(octopus, '#1a9ae0')],
  raiders: [ship, crab],
  roulette: [roulette],
  'baccarat|blackjack|hold them|omaha': [cards, cardsAndChips],
  'sic bo|dice': [dice, ...inColours(dice, '#3d6af0', '#12a050', '#8a3df0')],
  'wheel|spin': [wheel],
  'card duel|super ten|capsa': [cardsAndChips, cards],
  'coin tower|cashback': [coins],
  'qiu|ceme|domino': [domino],
  'sportsbook|matchday': [trophy, football],
  'goalmouth|penalty|corner|football|soccer': [football],
  'whistle|boxing': [glove],
  'court|basket': [basketball],
  plinko: [plinko],
  mines: [bomb],
  'crash|rocket': rockets,
  'towers|limbo': [thunder, heart, potion],
  'ayam|spur|derby|cock': [rooster],
  'keno|eight|bingo|4d|2d|pools|lotto|shio|draw|togel': [lotteryBalls],
  racing: [racer, ...inColours(racer, '#1a8af0', '#ffb81f'), horse],
  arena: [gamepad, ...inColours(gamepad, '#e0243a')],
  bowling: [trophy],
  runner: [robot, ...inColours(robot, '#f0901a')],
  smash: [hammer],
  arcade: [gamepad, ...inColours(gamepad, '#12a08a')],
  bonus: [envelope],
  tables: dealers,
  jackpot: [seven, bell],
  'friend|invite': [panda]
}

/** The second motif, by the first known word of the title. */
const companions: Record<string, Motif[]> = {
  monsoon: [thunder],
  'clove|saffron': [spices],
  lagoon: [crab],
  papaya: inColours(citrus, '#ff8a3a'),
  comet: inColours(planet, '#1ab0e0'),
  marble: [shield],
  paper: inColours(butterfly, '#f05a9a'),
  copper: [coins],
  indigo: inColours(jewel, '#5a4af0'),
  coral: inColours(fish, '#ff5a7a'),
  bamboo: [panda],
  sugarcane: [candies],
  'moonlit|midnight': inColours(owl, '#5a5af0'),
  clockwork: [robot],
  lantern: [lantern],
  rambutan: inColours(grapes, '#f0304a'),
  dragon: dragons,
  volcano: [volcano],
  thunder: [thunder],
  starlight: inColours(planet, '#f0a81a'),
  dynasty: [lantern],
  'orchid|velvet|sunrise|harbour|emerald|grand|royal|speed|palace|lounge': dealers,
  'crazy|mega': dealers,
  golden: [coins],
  'turbo|quick': [thunder],
  happy: [heart],
  ocean: [octopus],
  star: [crown],
  welcome: [chest],
  poker: [chips]
}

const byCategory: Record<string, { motifs: Motif[]; places: Place[] }> = {
  'fish-hunter': { motifs: [shark, fish, octopus], places: [['sea', '#0a6ad0', '#06204a', '#5ad8f0']] },
  casino: { motifs: [cards], places: [['felt', '#0a8a5a', '#04402a', '#ffd75e']] },
  live: {
    motifs: [wheel],
    places: [
      ['stage', '#6a1ab0', '#2a0a4a', '#ffd23d'],
      ['stage', '#d01450', '#4a0a2a', '#ffd23d']
    ]
  },
  sports: {
    motifs: [trophy],
    places: [
      ['stadium', '#1a3a9a', '#1f9a3a', '#8ac8ff'],
      ['stadium', '#6a1a7a', '#2a8a3a', '#ffb0a0']
    ]
  },
  poker: {
    motifs: [cards],
    places: [
      ['felt', '#a8142e', '#4a0a1a', '#ffd75e'],
      ['felt', '#0a6a8a', '#042a4a', '#ffe27a']
    ]
  },
  rng: {
    motifs: [thunder],
    places: [
      ['burst', '#5a3af0', '#1a0a5a', '#5af0e0'],
      ['space', '#3a1a9a', '#0a0a2a', '#ff5aa8']
    ]
  },
  cockfight: {
    motifs: [rooster],
    places: [
      ['west', '#c0502a', '#7a2a14', '#ffc04a'],
      ['stage', '#a8142e', '#4a0a1a', '#ffd23d']
    ]
  },
  keno: {
    motifs: [lotteryBalls],
    places: [
      ['burst', '#1a8af0', '#0a2a7a', '#ffe27a'],
      ['burst', '#f0486a', '#7a0a4a', '#ffe27a']
    ]
  },
  '3d-games': {
    motifs: [gamepad],
    places: [
      ['city', '#1a3a9a', '#0a0a2a', '#ff8a3a'],
      ['stadium', '#1a3a9a', '#1f9a3a', '#8ac8ff']
    ]
  },
  'e-games': {
    motifs: [gamepad],
    places: [
      ['sweets', '#5ac8ff', '#8a6af0', '#ffd23d'],
      ['burst', '#12b8a8', '#0a3a6a', '#ffe27a']
    ]
  },
  lottery: {
    motifs: [lotteryBalls],
    places: [
      ['burst', '#8a2af0', '#2a0a5a', '#ffc233'],
      ['east', '#c0142a', '#7a0a1a', '#ffc233'],
      ['peaks', '#2a3aa8', '#12184a', '#ffd98a']
    ]
  },
  slots: {
    motifs: [seven, jewels, crown, coins],
    places: [
      ['burst', '#8a1ad0', '#2a0a5a', '#ffb81f'],
      ['burst', '#d0143a', '#4a0a2a', '#ffc84a']
    ]
  }
}

const pick = <T>(from: T[], seed: string): T | undefined => from[Math.floor(seededRandom(seed) * from.length)]

/** The entry for the first or last word of the title that the table contains. */
function wordIn<T>(table: Record<string, T[]>, title: string, which: 'first' | 'last'): T[] {
  const found = Object.entries(table).flatMap(([words, values]) => {
    const match = title.toLowerCase().match(new RegExp(`\\b(${words})\\b`))
    return match ? [{ values, end: (match.index ?? 0) + match[0].length }] : []
  })
  return found.toSorted((a, b) => (which === 'first' ? a.end - b.end : b.end - a.end))[0]?.values ?? []
}

interface Subject {
  motif: Motif
  companion?: Motif
  scene: SceneName
  colours: Colours
}

export function subjectOf(title: string, category = 'slots'): Subject {
  const general = byCategory[category] ?? byCategory.slots
  const motif = pick(wordIn(motifs, title, 'last'), `${title}motif`) ?? pick(general?.motifs ?? [], title) ?? jewels
  const companion = pick(wordIn(companions, title, 'first'), `${title}companion`)
  const setting = pick(wordIn(places, title, 'first'), `${title}place`) ?? pick(general?.places ?? [], `${title}place`)
  const [scene, sky, ground, glow] = setting ?? ['burst', '#8a1ad0', '#2a0a5a', '#ffb81f']
  return { motif, companion: companion === motif ? undefined : companion, scene, colours: { sky, ground, glow } }
}
