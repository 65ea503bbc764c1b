/*
 * Builds the games once, when the module loads, by combining lists of words, and then shapes them
 * into the entries of the site record. What looks random is drawn from seededRandom with the names
 * as seeds, so a game keeps its studio and filters as long as its name stays the same. The flat
 * list demoGames is the source for lookups by id and for the entries of single games, while slots
 * and fish hunting get one entry for each studio.
 */
import { seededRandom } from './seededRandom.ts'

// The games of the demo site. For slots and fish hunting, the site record names only the studios, and the app requests
// the games of each. All other games are in the site record itself.

export interface DemoGame {
  /**
   * Made from the name by slug. Bets refer to games by it, so renaming a game cuts it off from
   * bets that name the old id.
   */
  id: string
  name: string
  /**
   * A key of `studios`, not the name to display.
   */
  studio: string
  /**
   * Commissions select bets by this text, so it must match their `categories`.
   */
  category: string
  /** The filters under which a studio's list shows the game. */
  types: string[]
}

/**
 * The order counts: it decides which studios are marked as top or new, and which one `pick`
 * returns.
 */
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

/**
 * The whitespace around a comma goes too, line breaks included, so a long list can wrap.
 */
const words = (text: string) => text.trim().split(/\s*,\s*/)

/** Shuffles the combinations in the same way each time. */
const pairs = (first: string[], second: string[], count: number) =>
  first
    .flatMap((start) => second.map((end) => `${start} ${end}`))
    .toSorted((a, b) => seededRandom(a) - seededRandom(b))
    .slice(0, count)

const known = words(`Gates of Meru, Candy Volcano, Mahjong Dynasty, Lucky Komodo, Borneo Gold, Starlight Koi,
  Dragon Hatchery, Monkey Temple, Wild Batik, Phoenix Rise, Aztec Thunder, Jungle Drums, Moon Rabbit, Pirate Cove,
  Neon Samurai, Golden Garuda, Spice Market, Tiger Eclipse`)

/**
 * 18 first words and 18 second words give 324 combinations, of which the first 222 after the
 * shuffle are kept.
 */
const slots = pairs(
  words(`Monsoon, Clove, Saffron, Lagoon, Papaya, Comet, Marble, Paper, Copper, Indigo, Coral, Bamboo, Sugarcane, Moonlit,
    Clockwork, Lantern, Rambutan, Midnight`),
  words(`Tigers, Carnival, Vault, Express, Garden, Pirates, Fortune, Dragons, Bazaar, Samba, Temple, Voyage, Riches,
    Orchard, Parade, Foxes, Kingdom, Treasure`),
  222
)

/**
 * The two fixed names come first, followed by 22 of the 25 combinations.
 */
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

/**
 * The keys are categories. Each becomes a key of `gamesData` as well, so a new list here appears
 * in the site record without further changes.
 */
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

/**
 * A run of other characters becomes a single hyphen: "Court & Pitch" gives `court-pitch`. Two
 * names must not give the same id, since `demoGame` finds only the first and a record keeps only
 * the last.
 */
const slug = (name: string) => name.toLowerCase().replaceAll(/[^a-z\d]+/g, '-')
/**
 * The same text `by` picks the same element while the list is unchanged. The list must not be
 * empty, as the cast would pass undefined off as an element.
 */
const pick = <T>(from: T[], by: string): T => from[Math.floor(seededRandom(by, 'pick') * from.length)] as T

/**
 * Each filter is drawn on its own, with its name as part of the seed, so a game can have several
 * filters or none.
 */
function game(name: string, category: string, studio: string): DemoGame {
  const types = ['New', 'Top', 'Jackpot', 'Bonus Buy', 'Classic'].filter((type) => seededRandom(name, type) > 0.78)
  return { id: slug(name), name, studio, category, types }
}

/**
 * Ten studios remain. The two left out can still get games of other categories, which are picked
 * from all studios.
 */
const slotStudios = Object.keys(studios).filter((studio) => !['blue-harpoon', 'velvet-table'].includes(studio))
const fishStudios = ['blue-harpoon', 'moonharbour', 'copper-kite']

/** The first studio has several screens of games, to test long lists. */
export const demoGames: DemoGame[] = [
  ...known.map((name) => game(name, 'slots', pick(slotStudios, name))),
  ...slots.map((name, index) => game(name, 'slots', index % 2 ? 'lumina-play' : pick(slotStudios, name))),
  ...fishing.map((name) => game(name, 'fish-hunter', pick(fishStudios, name))),
  ...Object.entries(others).flatMap(([category, names]) =>
    names.map((name) => game(name, category, category === 'casino' ? 'velvet-table' : pick(Object.keys(studios), name)))
  )
]

/**
 * Searches the whole list on each call. An unknown id gives undefined, which callers have to
 * handle.
 */
export const demoGame = (id: string): DemoGame | undefined => demoGames.find((game) => game.id === id)

/**
 * An unknown studio gives an empty string instead of an error.
 */
export const studioName = (studio: string): string => studios[studio as keyof typeof studios] ?? ''

/**
 * The fields that studios and single games have in common. `code` is therefore either a studio's
 * code, such as `tin-parrot_slot`, or a game's id, such as `speed-roulette`, and the maintenance
 * list holds both. The double braces in `img_src` aren't filled in here but sent as they are.
 * `index` counts from 0, `seq` from 1.
 */
const entry = (category: string, code: string, name: string, studio: string, index: number) => ({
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
  seq: index + 1
})

/**
 * The entries are keyed by code, and the order of `list` sets `seq` and the marks.
 */
const studioEntries = (category: string, kind: string, list: string[]) =>
  Object.fromEntries(
    list.map((studio, index) => {
      // The app shows an animated picture for this code.
      const code = studio === 'moonharbour' && kind === 'slot' ? 'mg_slot' : `${studio}_${kind}`
      // Marks the first three and those from the ninth on. Of the ten slot studios, the last two
      // are new; the three fish hunting studios are all top and none is new. The values are the
      // texts "true" and "false", unlike the "1" and "0" of `maintenance`.
      const marks = { isTop: String(index < 3), isNew: String(index > 7) }
      return [code, { ...entry(category, code, studioName(studio), studio, index), ...marks }]
    })
  )

/**
 * `seq` counts within the given list, so a game that is also listed under `others` can have a
 * different one there.
 */
const gameEntries = (games: DemoGame[]) =>
  Object.fromEntries(
    games.map(({ id, name, category, studio, types }, index) => {
      const marks = { isTop: String(types.includes('Top')), isNew: String(types.includes('New')) }
      // Lottery and sports games have a `brand_slug` and start at once. For all others the app first requests an
      // address, and most offer a free trial.
      const atOnce = category === 'lottery' || category === 'sports'
      // This is spread last, so for lottery and sports the game's id replaces the studio in
      // `brand_slug`: `karsa-4d` has the brand `karsa-4d`. Other games keep their studio there.
      const way = atOnce ? { brand_slug: id } : { has_demo: category !== 'casino' }
      return [id, { ...entry(category, id, name, studio, index), ...marks, ...way }]
    })
  )

/**
 * The result has the order of `demoGames`, whatever the order of the arguments.
 */
const ofCategory = (...categories: string[]) => demoGames.filter(({ category }) => categories.includes(category))

/** The games in the site record, by category. */
export const gamesData = {
  slots: studioEntries('slots', 'slot', slotStudios),
  'fish-hunter': studioEntries('fish-hunter', 'fishing', fishStudios),
  ...Object.fromEntries(Object.keys(others).map((category) => [category, gameEntries(ofCategory(category))])),
  others: gameEntries([...ofCategory('cockfight'), ...ofCategory('rng').slice(0, 9)])
}
