import { share } from './share.ts'

// The games of the stand-in site. In slots and fish hunting the site's own record names studios only; each of them has a
// list of games that the app asks for. All other games stand in the record themselves.

export interface DemoGame {
  id: string
  name: string
  studio: string
  category: string
  /** What the filters of a studio's list offer. */
  types: string[]
}

const studios = {
  'lumina-play': 'Lumina Play',
  sugarbyte: 'Sugarbyte',
  'jade-orbit': 'Jade Orbit',
  archipelago: 'Archipelago',
  'ember-forge': 'Ember Forge',
  'blue-harpoon': 'Blue Harpoon',
  'velvet-table': 'Velvet Table',
  'nine-lanterns': 'Nine Lanterns',
  'copper-kite': 'Copper Kite',
  'tin-parrot': 'Tin Parrot',
  moonharbour: 'Moonharbour',
  'kopi-reels': 'Kopi Reels'
}

const words = (text: string) => text.trim().split(/\s*,\s*/)

/** Every name once, in an order that looks like none. */
const pairs = (first: string[], second: string[], count: number) =>
  first
    .flatMap((start) => second.map((end) => `${start} ${end}`))
    .toSorted((a, b) => share(a) - share(b))
    .slice(0, count)

const known = words(`Gates of Meru, Candy Volcano, Mahjong Dynasty, Lucky Komodo, Borneo Gold, Starlight Koi,
  Dragon Hatchery, Monkey Temple, Wild Batik, Phoenix Rise, Aztec Thunder, Jungle Drums, Moon Rabbit, Pirate Cove,
  Neon Samurai, Golden Garuda, Spice Market, Tiger Eclipse`)

const slots = pairs(
  words(`Monsoon, Clove, Saffron, Lagoon, Papaya, Comet, Marble, Paper, Copper, Indigo, Coral, Bamboo, Sugarcane, Moonlit,
    Clockwork, Lantern, Rambutan, Midnight`),
  words(`Tigers, Carnival, Vault, Express, Garden, Pirates, Fortune, Dragons, Bazaar, Samba, Temple, Voyage, Riches,
    Orchard, Parade, Foxes, Kingdom, Treasure`),
  222
)

const fishing = ['Ocean King Deluxe', 'Fishing Titans'].concat(
  pairs(words('Harpoon, Reef, Abyss, Stormwater, Golden Tide'), words('Hunters, Frenzy, Bounty, Legends, Raiders'), 22)
)

const tables = ['Royal Baccarat', 'Speed Roulette', 'Sic Bo Palace', 'Blackjack Lounge'].concat(
  pairs(
    words('Orchid, Harbour, Velvet, Sunrise, Emerald, Grand'),
    words('Baccarat, Roulette, Blackjack, Sic Bo, Dragon Tiger'),
    26
  )
)

const others: Record<string, string[]> = {
  casino: tables,
  live: pairs(words('Crazy, Lucky, Mega, Midnight'), words('Wheel, Dice Show, Card Duel, Coin Tower'), 12),
  sports: words('Arena Sportsbook, Goalmouth, Final Whistle, Court & Pitch, Matchday Live, Corner Flag'),
  poker: words('Capsa Susun, Domino Qiu Qiu, Texas Hold Them, Bandar Ceme, Super Ten, Omaha Night'),
  rng: pairs(words('Turbo, Lightning, Bamboo, Classic'), words('Plinko, Mines, Dice, Crash, Towers, Limbo'), 20),
  cockfight: words('Arena Ayam, Golden Spur, Sunrise Derby'),
  keno: pairs(words('Happy, Quick, Ocean, Star'), words('Keno, Eight, Bingo'), 8),
  '3d-games': pairs(words('Pocket, Street, Neon'), words('Racing, Penalty, Arena, Bowling'), 10),
  'e-games': pairs(words('Pixel, Turbo, Robot, Jungle, Candy'), words('Runner, Smash, Rocket, Island, Arcade'), 22),
  lottery: words('Meru 4D, Sunda Pools, Halcyra Lotto, Night Draw 2D, Karsa 4D, Lucky Shio')
}

const slug = (name: string) => name.toLowerCase().replaceAll(/[^a-z\d]+/g, '-')
const pick = <T>(from: T[], by: string): T => from[Math.floor(share(by, 'pick') * from.length)] as T

function game(name: string, category: string, studio: string): DemoGame {
  const types = ['New', 'Top', 'Jackpot', 'Bonus Buy', 'Classic'].filter((type) => share(name, type) > 0.78)
  return { id: slug(name), name, studio, category, types }
}

const slotStudios = Object.keys(studios).filter((studio) => !['blue-harpoon', 'velvet-table'].includes(studio))
const fishStudios = ['blue-harpoon', 'moonharbour', 'copper-kite']

/** Every game that can be played; the first studio has more of them than one screen could hold. */
export const demoGames: DemoGame[] = [
  ...known.map((name) => game(name, 'slots', pick(slotStudios, name))),
  ...slots.map((name, place) => game(name, 'slots', place % 2 ? 'lumina-play' : pick(slotStudios, name))),
  ...fishing.map((name) => game(name, 'fish-hunter', pick(fishStudios, name))),
  ...Object.entries(others).flatMap(([category, names]) =>
    names.map((name) => game(name, category, category === 'casino' ? 'velvet-table' : pick(Object.keys(studios), name)))
  )
]

export const demoGame = (id: string): DemoGame | undefined => demoGames.find((game) => game.id === id)

export const studioName = (studio: string): string => studios[studio as keyof typeof studios] ?? ''

const entry = (category: string, code: string, name: string, studio: string, place: number) => ({
  game_id: code,
  game_code: code,
  game_name: name,
  display_name: name,
  category,
  category_slug: category,
  category_name: category,
  brand_slug: studio,
  game_brand: studioName(studio),
  img_src: `${category}/{{device}}/{{type}}/${code}.png?v=3`,
  maintenance: ['tin-parrot_slot', 'speed-roulette'].includes(code) ? '1' : '0',
  block: code === 'grand-roulette' ? '1' : '0',
  isCO: '0',
  seq: place + 1
})

const studioEntries = (category: string, kind: string, list: string[]) =>
  Object.fromEntries(
    list.map((studio, place) => {
      // The app knows this code: its picture moves.
      const code = studio === 'moonharbour' && kind === 'slot' ? 'mg_slot' : `${studio}_${kind}`
      const marks = { isTop: String(place < 3), isNew: String(place > 7) }
      return [code, { ...entry(category, code, studioName(studio), studio, place), ...marks }]
    })
  )

const gameEntries = (games: DemoGame[]) =>
  Object.fromEntries(
    games.map(({ id, name, category, studio, types }, place) => {
      const marks = { isTop: String(types.includes('Top')), isNew: String(types.includes('New')) }
      // These start at once, by a path that names them; all others ask first, and some can be tried for free.
      const atOnce = category === 'lottery' || category === 'sports'
      const way = atOnce ? { brand_slug: id } : { has_demo: category !== 'casino' }
      return [id, { ...entry(category, id, name, studio, place), ...marks, ...way }]
    })
  )

const ofCategory = (...categories: string[]) => demoGames.filter(({ category }) => categories.includes(category))

/** What the site's own record says of its games. */
export const gamesData = {
  slots: studioEntries('slots', 'slot', slotStudios),
  'fish-hunter': studioEntries('fish-hunter', 'fishing', fishStudios),
  ...Object.fromEntries(Object.keys(others).map((category) => [category, gameEntries(ofCategory(category))])),
  others: gameEntries([...ofCategory('cockfight'), ...ofCategory('rng').slice(0, 9)])
}
