import { queryOptions } from '@tanstack/react-query'
import { type Game, readGame, readGameList, withoutRepeats } from '@/core/game.ts'
import { flag, list, number, record, text, texts } from '@/core/read.ts'
import type { TextKey } from '@/locales/keys.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { SiteError, site, Told } from '@/services/site.ts'

/** What the site answers to the wish to play: where the game runs, or more games to choose from. */
export interface LaunchReply {
  address: string
  html: string
  games: Game[]
}

/** The games of one studio, and the types that they can be filtered by. */
export interface StudioGames {
  games: Game[]
  types: string[]
}

const noGames = 'Unable to get Games Now.Contact Administrator...'

/** What some refusals mean, in words for players. */
const meanings: Record<string, TextKey> = {
  'Failed to load data!': noGames,
  // Nobody has sent anything by tapping on a game.
  'No answer came. It may have arrived all the same: please look before you send it again.':
    'Please check your network connectivity and try again',
  'Undefined variable: slots_data': 'This game is under maintenance',
  'Ug396 no response': 'This game is under maintenance'
}

function explain(failure: SiteError): never {
  const meaning = meanings[failure.message]
  throw meaning && !(failure instanceof Told) ? new SiteError(meaning, failure) : failure
}

/** A slug may hold a "/" of its own. */
const path = (...slugs: string[]) =>
  slugs
    .join('/')
    .split('/')
    .map((part) => encodeURIComponent(part))
    .join('/')

const get = <T>(address: string, read: (data: unknown) => T, query?: Record<string, string>): Promise<T> =>
  site.get(address, ({ data }) => read(data), query).catch(explain)

/** `category` is that of the entry which was tapped. */
export const readLaunchReply =
  (category = '') =>
  (data: unknown): LaunchReply => {
    const { GameUrlSrc, launch_url, url, html, ...more } = record(data)
    const login = ['username', 'token', 'lobby', 'player_id'].map(
      (name) => `${name}=${encodeURIComponent(text(more[name]))}`
    )
    const address = text(GameUrlSrc) || text(launch_url) || (text(url) && `${text(url)}?${login.join('&')}`)
    const document = text(html)
    const games = address || document ? [] : readGameList(data, category)
    return { address, html: document, games }
  }

/** Starts a game, or a studio's lobby, that the site knows by its path. */
export const requestGameLaunch = ({ categorySlug, brandSlug }: Game): Promise<LaunchReply> =>
  get(path(categorySlug, brandSlug), readLaunchReply(categorySlug.split('/')[0]))

/** Starts one game of many. */
export const requestSubGameLaunch = ({ id, code, subId }: Game, demo: boolean): Promise<LaunchReply> =>
  get('subGameLaunch', readLaunchReply(), {
    isDemo: demo ? '1' : '0',
    gameID: id,
    gameCode: code,
    subGameID: subId
  })

/** Starts the lobby of a studio that has no list of games. */
export const requestLobby = ({ brandSlug }: Game): Promise<LaunchReply> =>
  site
    .send('getGameViewByID', { GameBrand: brandSlug, GameCat: 'slots', IsDemo: false }, ({ data }) =>
      readLaunchReply()(data)
    )
    .catch(explain)

/** The site lists the studios in which the player has no account yet; a 0 among them means that all is well. */
const checkAccounts = async (): Promise<void> => {
  const ids = await site
    .get('getPGIDs', ({ data }) => data)
    .catch((failure: SiteError) => {
      // A site that does not answer has no list either.
      if (failure.status === 0) throw failure
      return []
    })
  if (Array.isArray(ids) && ids.length > 0 && !ids.some((id) => number(id, -1) === 0)) throw new SiteError('pgidError')
}

/** News of all games: what is closed, blocked or new by now. The start of the app has brought the first. */
export const catalogueNews = queryOptions({
  queryKey: ['catalogue'],
  queryFn: () => reloadSite().then(() => true),
  initialData: true,
  initialDataUpdatedAt: performance.timeOrigin,
  staleTime: 60_000
})

/** `check` makes sure that the player may play there. */
export const studioGames = (studio: Game, category: string, check: boolean) =>
  queryOptions({
    queryKey: ['games', category, studio.brandSlug],
    queryFn: async () => {
      if (check) await checkAccounts()
      return get(path(category, studio.brandSlug), (data) => readStudioGames(data, studio))
    }
  })

function readStudioGames(data: unknown, studio: Game): StudioGames {
  const { Slots, GameFilterTypes, HasDemo } = record(record(data).data)
  const hasDemo = flag(HasDemo)
  return {
    // The app has a choice of its own for all of them.
    types: texts(GameFilterTypes).filter((type) => type.trim().toLowerCase() !== 'all'),
    games: withoutRepeats(
      list(Slots, (json) => {
        const game = { ...readGame(json), code: studio.code, provider: studio.name, hasDemo }
        return { ...game, ...extras[studio.brandSlug]?.(game) }
      })
    )
  }
}

/** What the site hangs on the cards of single studios. */
const extras: Record<string, (game: Game) => Partial<Game>> = {
  'pragmatic-play': ({ types }) => (types.includes('top') ? { seal: '/assets/imgs/daily%20win_1000x1000.png' } : {}),
  'joker-gaming': ({ name }) => (name === 'Tournament' ? { nameplate: '/assets/imgs/tournament_label_200x50.png' } : {})
}

/** The games that a launch answered with instead of an address. */
export const gamesBehind = (game: Game) =>
  queryOptions({
    queryKey: ['games behind', game.categorySlug, game.brandSlug],
    queryFn: async () => (await requestGameLaunch(game)).games
  })
