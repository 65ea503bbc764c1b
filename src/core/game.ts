import { filled, flag, type JsonRecord, list, number, record, text, texts } from './read.ts'
import type { SiteRecord } from './siteRecord.ts'

/** A game. In slots and fish hunting, an entry of the catalogue is a whole studio, which has games of its own. */
export interface Game {
  /** "null" if the game has none, because the launch request sends that word. The same holds for `subId`. */
  id: string
  code: string
  name: string
  /** Decides where a tap leads. */
  category: string
  /** The slugs are the two parts of the launch path. */
  categorySlug: string
  brandSlug: string
  subId: string
  provider: string
  /** A path of the site or a full address; empty if there is no picture. */
  picture: string
  /** Plays silently over the picture. */
  video: string
  /** The logo of the studio. */
  logo: string
  hot: boolean
  new: boolean
  maintenance: boolean
  /** The site does not let this player open the game. */
  blocked: boolean
  /** Whether the game can be tried for free. If the site does not say, the game starts without that choice. */
  hasDemo?: boolean
  /** For the filters in the list of a studio, in lower case. */
  types: string[]
  /** Marks games in which more can be won. */
  cornerPicture?: string
  /** Replaces the name. */
  namePicture?: string
}

export interface GameCategory {
  key: string
  games: Game[]
}

/** A full address stays as it is. Any other path is relative to the folder. */
function picturePath(folder: string, path: string): string {
  if (path === '' || path === 'null') return ''
  return /^(https?:)?\/\//.test(path) ? path : folder + path
}

/** In some lists of the site, the pictures have no file extension. */
export function homePicture(folder: string, file: string): string {
  const path = picturePath(folder, file)
  return path === '' || /\.(png|jpg|jpeg|webp|gif)$/.test(path) ? path : `${path}.webp`
}

const studioPictures: Record<string, string> = {
  pgsoft_slot: 'PGLogo',
  pp_slots: 'PPLogo2',
  mg_slot: 'MGLogo',
  bti_sport: 'bti_sport',
  booongo_slot: 'booongo_slot',
  sigmagaming_slot: 'sigmagaming_slot'
}

/** Fills in the template of a picture's path. Some studios have a fixed picture, and a video with it. */
function cataloguePicture(template: string, code: string, state: string): Pick<Game, 'picture' | 'video'> {
  const file = template.replaceAll('{{device}}', 'mobile').replaceAll('{{type}}', state)
  const path = picturePath('/GameImage/', file).split('?')[0] ?? ''
  if (path.endsWith('.mp4')) return { picture: '', video: path }
  const studio = state === 'maintenance' || path === '' ? undefined : studioPictures[code]
  if (!studio) return { picture: path, video: '' }
  const picture = path.replace(/[^/]*$/, studio)
  return code === 'bti_sport'
    ? { picture: `${picture}.gif`, video: '' }
    : { picture: `${picture}.jpg`, video: `${picture}.mp4` }
}

const roundLogo = (file: string) => homePicture('/assets/imgs/game_providers_round_logo/', file)

/** The site's lists and responses have different names for the same fields. */
export function readGame(json: JsonRecord): Game {
  const code = text(filled(json.game_code, json.provider_code, json.ID))
  const brandSlug = text(json.brand_slug)
  const maintenance = flag(json.maintenance)
  const demo = filled(json.HasDemo, json.hasDemo, json.has_demo)
  const types = list(json.game_types, (type) => text(type.name))
    .concat(texts(json.FilterTypes))
    .map((type) => type.toLowerCase().trim())
  const state = flag(json.isCO) ? 'comingsoon' : maintenance ? 'maintenance' : 'normal'
  return {
    id: text(filled(json.game_id, json.ID), 'null'),
    code,
    name: text(filled(json.game_name, json.Name, json.display_name)),
    category: text(filled(json.category, json.category_slug)).toLowerCase().replace('fish_hunter', 'fish-hunter'),
    categorySlug: text(json.category_slug),
    brandSlug,
    subId: text(json.SubID, 'null'),
    provider: text(filled(json.game_provider_name, json.brand_name, json.game_brand, json.Provider)),
    ...cataloguePicture(text(filled(json.img_src, json.ImgSrc)), code, state),
    logo: roundLogo(brandSlug && `${brandSlug}.png`),
    hot: flag(filled(json.isTop, json.is_top)) || flag(filled(json.isLive, json.is_live)),
    new: flag(filled(json.isNew, json.is_new)),
    maintenance,
    blocked: flag(json.block),
    hasDemo: demo === undefined ? undefined : flag(demo),
    types
  }
}

/** Unique within a list of games. */
export const gameKey = ({ categorySlug, brandSlug, code, id, subId, name }: Game): string =>
  [categorySlug, brandSlug, code, id, subId, name].join('/')

/** Some lists of the site contain a game twice. */
export const withoutRepeats = (games: Game[]): Game[] => [
  ...new Map(games.map((game) => [gameKey(game), game])).values()
]

/** In these categories an entry of the catalogue is a studio. */
const hasStudios = (category: string) => category === 'slots' || category === 'fish-hunter'

const catalogues = new WeakMap<JsonRecord, GameCategory[]>()

/** The game catalogue by category, in the site's order. It is read once for each site record. */
export function siteGames(siteRecord: SiteRecord): GameCategory[] {
  const catalogue = catalogues.get(siteRecord.json) ?? readCatalogue(siteRecord)
  catalogues.set(siteRecord.json, catalogue)
  return catalogue
}

function readCatalogue(siteRecord: SiteRecord): GameCategory[] {
  // Categories that the site does not list come last.
  const position = (key: string) =>
    siteRecord.categories.includes(key) ? siteRecord.categories.indexOf(key) : siteRecord.categories.length
  return Object.entries(record(siteRecord.json.games_data))
    .map(([key, games]) => ({ key, games: readGameList(games, key) }))
    .filter(({ games }) => games.length > 0)
    .toSorted((a, b) => position(a.key) - position(b.key))
}

/** The games of a category, in the site's order. An entry without any name is left out: it cannot be opened. */
export const readGameList = (value: unknown, category: string): Game[] =>
  withoutRepeats(
    list(value, (json) => ({ position: number(json.seq), game: readListedGame(json, category) }))
      .filter(({ game }) => game.name !== '')
      .toSorted((a, b) => a.position - b.position)
      .map(({ game }) => game)
  )

/** A studio has its name in `display_name`. The slug of one lottery lacks the category, which the launch path needs. */
function readListedGame(json: JsonRecord, category: string): Game {
  const game = readGame(json)
  const studio = hasStudios(category) ? text(json.display_name) : ''
  const name = studio || game.name || game.provider || game.brandSlug || game.code
  const lacksCategory = /hkb/i.test(game.categorySlug) && !game.categorySlug.includes('/')
  return { ...game, name, categorySlug: lacksCategory ? `${category}/${game.categorySlug}` : game.categorySlug }
}

/**
 * Finds an entry of the catalogue by its code, which can also be the slug of a studio. `brand`, the studio of the game,
 * counts only if the entries of the category are studios. In other categories it would find another game of the same
 * studio.
 */
export function findGame(siteRecord: SiteRecord, category: string, code: string, brand = ''): Game | undefined {
  const games = siteGames(siteRecord).find(({ key }) => key === category)?.games ?? []
  const ofStudio = (slug: string) => games.find((game) => slug !== '' && game.brandSlug === slug)
  return (
    games.find((game) => game.code === code) ?? ofStudio(code) ?? (hasStudios(category) ? ofStudio(brand) : undefined)
  )
}

/**
 * Reads a list of games on the home screen. Names and pictures come from the list, the rest from the catalogue. A game
 * that is not in the catalogue cannot be opened and is left out. In a recommended list, `img_src` is the logo of the
 * studio.
 */
export function readHomeGames(value: unknown, siteRecord: SiteRecord, recommended = false): Game[] {
  return list(value, (json) => {
    const listed = readGame(json)
    const entry = findGame(siteRecord, listed.categorySlug, listed.code, listed.brandSlug)
    if (!entry) return []
    // If the entry is the studio of the game, its badges do not hold for the game.
    const isSame = [entry.code, entry.brandSlug].includes(listed.code)
    const icon = homePicture('/tavloGameImage/casino/', text(json.game_icon))
    const picture = homePicture('/games/i/220x220/', text(json.img_src))
    const logo = roundLogo(text(recommended ? json.img_src : json.provider_logo_img_src))
    const hot = listed.hot || (isSame && entry.hot) || text(json.game_type) === 'hot_game'
    return {
      ...entry,
      name: listed.name || entry.name,
      provider: listed.provider || entry.provider,
      picture: (recommended ? icon : picture || icon) || entry.picture,
      video: '',
      logo: logo || entry.logo,
      hot,
      // The small cards of the home screen have room for one badge.
      new: !hot && (listed.new || (isSame && entry.new) || listed.types.some((type) => type.includes('new')))
    }
  }).flat()
}

/** The game that the site promotes on its home screen, if there is one. */
export function promotedGame(siteRecord: SiteRecord): Game | undefined {
  const { image_url, subgame_id, ...link } = record(
    filled(siteRecord.json.sticky_promo_details, siteRecord.json.sticky_promo_datails)
  )
  const isComplete = text(link.game_code).trim() !== '' && text(link.category_slug).trim() !== ''
  if (!siteRecord.stickyPromo || !isComplete) return undefined
  // Without a sub-game, `subId` is empty instead of "null". Then the game itself is launched.
  const game = readGame({ ...link, brand_slug: link.game_code, SubID: subgame_id ?? '' })
  return { ...game, picture: picturePath('', text(image_url)), hasDemo: undefined }
}
