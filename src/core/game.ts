import { filled, flag, type JsonRecord, list, number, record, text, texts } from './read.ts'
import type { CommonViewData } from './siteRecord.ts'

/** One game. In slots and fish hunting an entry of the catalogue stands for a whole studio, which has games of its own. */
export interface Game {
  /** The launch of a game without one says "null", here and for the second one. */
  id: string
  code: string
  name: string
  /** Decides where a tap leads. */
  category: string
  /** The two parts of the path that launches it. */
  categorySlug: string
  brandSlug: string
  subId: string
  provider: string
  /** A path below the site's files or a full address; empty without a picture. */
  picture: string
  /** Plays silently over the picture. */
  video: string
  /** The studio's. */
  logo: string
  hot: boolean
  new: boolean
  maintenance: boolean
  /** Not for this player. */
  blocked: boolean
  /** Whether it can be tried for free. Where the site does not say, the game starts without asking. */
  hasDemo?: boolean
  /** What the filters of a studio's list go by, in lower case. */
  types: string[]
  /** A small picture in the corner, for games in which more can be won. */
  cornerPicture?: string
  /** A picture in the place of the name. */
  namePicture?: string
}

export interface GameCategory {
  key: string
  games: Game[]
}

/** Where a picture lies: a full address stays, any other path lies in the folder. */
function picturePath(folder: string, path: string): string {
  if (path === '' || path === 'null') return ''
  return /^(https?:)?\/\//.test(path) ? path : folder + path
}

/** Some lists of the site leave the ending of their pictures out. */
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

/** The picture that a template of the catalogue stands for, and the video that some studios have beside it. */
function cataloguePicture(template: string, code: string, state: string): Pick<Game, 'picture' | 'video'> {
  const filled = template.replaceAll('{{device}}', 'mobile').replaceAll('{{type}}', state)
  const path = picturePath('/GameImage/', filled).split('?')[0] ?? ''
  if (path.endsWith('.mp4')) return { picture: '', video: path }
  const studio = state === 'maintenance' || path === '' ? undefined : studioPictures[code]
  if (!studio) return { picture: path, video: '' }
  const picture = path.replace(/[^/]*$/, studio)
  return code === 'bti_sport'
    ? { picture: `${picture}.gif`, video: '' }
    : { picture: `${picture}.jpg`, video: `${picture}.mp4` }
}

const roundLogo = (file: string) => homePicture('/assets/imgs/game_providers_round_logo/', file)

/** A game in any of the forms in which the site's lists and answers describe one. */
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

/** Tells a game from the others of its list. */
export const gameKey = ({ categorySlug, brandSlug, code, id, subId, name }: Game): string =>
  [categorySlug, brandSlug, code, id, subId, name].join('/')

/** Some lists of the site name a game twice. */
export const withoutRepeats = (games: Game[]): Game[] => [
  ...new Map(games.map((game) => [gameKey(game), game])).values()
]

/** In these categories an entry of the catalogue is a studio. */
const hasStudios = (category: string) => category === 'slots' || category === 'fish-hunter'

const catalogues = new WeakMap<JsonRecord, GameCategory[]>()

/** The games of the site by category, in its order. Each record of the site is read once. */
export function siteGames(site: CommonViewData): GameCategory[] {
  const read = catalogues.get(site.json) ?? readCatalogue(site)
  catalogues.set(site.json, read)
  return read
}

function readCatalogue(site: CommonViewData): GameCategory[] {
  const index = (key: string) => (site.categories.indexOf(key) + 1 || 9999) - 1
  return Object.entries(record(site.json.games_data))
    .map(([key, games]) => ({ key, games: readGameList(games, key) }))
    .filter(({ games }) => games.length > 0)
    .toSorted((a, b) => index(a.key) - index(b.key))
}

/** The games of a category, in the site's order. What has no name of any kind cannot be opened either. */
export const readGameList = (value: unknown, category: string): Game[] =>
  withoutRepeats(
    list(value, (json) => ({ index: number(json.seq), game: readListedGame(json, category) }))
      .filter(({ game }) => game.name !== '')
      .toSorted((a, b) => a.index - b.index)
      .map(({ game }) => game)
  )

/** Studios have a name for players. One lottery names only itself where the site expects its category before it. */
function readListedGame(json: JsonRecord, category: string): Game {
  const game = readGame(json)
  const studio = hasStudios(category) ? text(json.display_name) : ''
  const name = studio || game.name || game.provider || game.brandSlug || game.code
  const alone = /hkb/i.test(game.categorySlug) && !game.categorySlug.includes('/')
  return { ...game, name, categorySlug: alone ? `${category}/${game.categorySlug}` : game.categorySlug }
}

/**
 * The game that a category and a code mean: the one of that code, else the entry of the studio that the code is. Where
 * studios have lists of their own, `brand` leads to the list; elsewhere it would start another game of the same studio.
 */
export function findGame(site: CommonViewData, category: string, code: string, brand = ''): Game | undefined {
  const games = siteGames(site).find(({ key }) => key === category)?.games ?? []
  const studio = (slug: string) => games.find((game) => slug !== '' && game.brandSlug === slug)
  return games.find((game) => game.code === code) ?? studio(code) ?? (hasStudios(category) ? studio(brand) : undefined)
}

/**
 * The games of a list of the home screen, in that list's pictures and names; what the catalogue does not know cannot
 * be opened and is left out. Recommended lists name the studio's logo where the others name the picture.
 */
export function readHomeGames(value: unknown, site: CommonViewData, recommended = false): Game[] {
  return list(value, (json) => {
    const named = readGame(json)
    const known = findGame(site, named.categorySlug, named.code, named.brandSlug)
    if (!known) return []
    // The marks of a studio are not those of each of its games.
    const itself = [known.code, known.brandSlug].includes(named.code)
    const icon = homePicture('/tavloGameImage/casino/', text(json.game_icon))
    const picture = homePicture('/games/i/220x220/', text(json.img_src))
    const logo = roundLogo(text(recommended ? json.img_src : json.provider_logo_img_src))
    const hot = named.hot || (itself && known.hot) || text(json.game_type) === 'hot_game'
    return {
      ...known,
      name: named.name || known.name,
      provider: named.provider || known.provider,
      picture: (recommended ? icon : picture || icon) || known.picture,
      video: '',
      logo: logo || known.logo,
      hot,
      // One mark is enough for the small cards of the home screen.
      new: !hot && (named.new || (itself && known.new) || named.types.some((type) => type.includes('new')))
    }
  }).flat()
}

/** The game that the site promotes on its home screen, if it says which. */
export function promotedGame(site: CommonViewData): Game | undefined {
  const { image_url, subgame_id, ...link } = record(
    filled(site.json.sticky_promo_details, site.json.sticky_promo_datails)
  )
  const named = text(link.game_code).trim() !== '' && text(link.category_slug).trim() !== ''
  if (!site.stickyPromo || !named) return undefined
  const game = readGame({ ...link, brand_slug: link.game_code, SubID: subgame_id ?? '' })
  return { ...game, picture: picturePath('', text(image_url)), hasDemo: undefined }
}
