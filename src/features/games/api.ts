import { queryOptions } from '@tanstack/react-query'
import { type ErrorReader, errorIn } from '@/core/envelope.ts'
import { type Game, readGame, readGameList, withoutRepeats } from '@/core/game.ts'
import { flag, list, number, record, text, texts } from '@/core/read.ts'
import type { TextKey } from '@/locales/keys.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { HandledError, SiteError, site } from '@/services/site.ts'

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
  'The site did not respond. Your request may have arrived all the same: please check before you send it again.':
    'Please check your network connectivity and try again',
  'Undefined variable: slots_data': 'This game is under maintenance',
  'Ug396 no response': 'This game is under maintenance'
}

function explain(failure: SiteError): never {
  const meaning = meanings[failure.message]
  throw meaning && !(failure instanceof HandledError) ? new SiteError(meaning, failure) : failure
}

/** A slug may hold a "/" of its own. */
const path = (...slugs: string[]) =>
  slugs
    .join('/')
    .split('/')
    .map((part) => encodeURIComponent(part))
    .join('/')

/** The site may say why a game is closed beside data that have no game in them. */
const gameError =
  (hasGames: (data: unknown) => boolean): ErrorReader =>
  (body, status) =>
    errorIn(body, status, hasGames(record(body).data) ? undefined : 'noMessage')

const isPlayable = ({ address, html, games }: LaunchReply) => address !== '' || html !== '' || games.length > 0

const launch = (address: string, category = '', query?: Record<string, string>): Promise<LaunchReply> => {
  const read = readLaunchReply(category)
  return site
    .get(address, ({ data }) => read(data), query, {
      success: gameError((data) => isPlayable(read(data))),
      scope: 'item'
    })
    .catch(explain)
}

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
  launch(path(categorySlug, brandSlug), categorySlug.split('/')[0])

/** Starts one game of many. */
export const requestSubGameLaunch = ({ id, code, subId }: Game, demo: boolean): Promise<LaunchReply> =>
  launch('subGameLaunch', '', {
    isDemo: demo ? '1' : '0',
    gameID: id,
    gameCode: code,
    subGameID: subId
  })

/** Starts the lobby of a studio that has no list of games. */
export const requestLobby = ({ brandSlug }: Game): Promise<LaunchReply> =>
  site
    .send(
      'getGameViewByID',
      { GameBrand: brandSlug, GameCat: 'slots', IsDemo: false },
      ({ data }) => readLaunchReply()(data),
      { success: gameError((data) => isPlayable(readLaunchReply()(data))), scope: 'item' }
    )
    .catch(explain)

/**
 * Whether the player may play at the studios. The site lists those in which the player has no account yet; a 0 among them
 * means that all is well. `tap` counts the taps on a studio, and each of them asks once; 0 stands for none.
 */
export const accountCheck = (tap: number) =>
  queryOptions({
    queryKey: ['getPGIDs', tap],
    enabled: tap > 0,
    initialData: tap === 0 || undefined,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    retry: false,
    queryFn: async () => {
      const ids = await site
        .get('getPGIDs', ({ data }) => Object.values(Object(data)).map((id) => number(id, -1)), undefined, {
          scope: 'item'
        })
        .catch((failure: SiteError): number[] => {
          // Without a response there will be no list of games either.
          if (failure.status === 0) throw failure
          return []
        })
      if (ids.length > 0 && !ids.includes(0)) throw new SiteError('pgidError')
      return true
    }
  })

/** News of all games: what is closed, blocked or new by now. The start of the app has brought the first. */
export const catalogueNews = queryOptions({
  queryKey: ['catalogue'],
  queryFn: () => reloadSite().then(() => true),
  initialData: true,
  initialDataUpdatedAt: performance.timeOrigin,
  staleTime: 60_000
})

export const studioGames = (studio: Game, category: string) =>
  queryOptions({
    queryKey: ['games', category, studio.brandSlug],
    queryFn: () =>
      site
        .get(path(category, studio.brandSlug), ({ data }) => readStudioGames(data, studio), undefined, {
          success: gameError((data) => readStudioGames(data, studio).games.length > 0),
          scope: 'item'
        })
        .catch(explain)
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
  'pragmatic-play': ({ types }) =>
    types.includes('top') ? { cornerPicture: '/assets/imgs/daily%20win_1000x1000.png' } : {},
  'joker-gaming': ({ name }) =>
    name === 'Tournament' ? { namePicture: '/assets/imgs/tournament_label_200x50.png' } : {}
}

/** The games that a launch answered with instead of an address. */
export const subGames = (game: Game) =>
  queryOptions({
    queryKey: ['games behind', game.categorySlug, game.brandSlug],
    queryFn: async () => (await requestGameLaunch(game)).games
  })
