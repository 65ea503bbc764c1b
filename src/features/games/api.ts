import { queryOptions } from '@tanstack/react-query'
import { type ErrorReader, errorIn } from '@/core/envelope.ts'
import { type Game, readGame, readGameList, withoutRepeats } from '@/core/game.ts'
import { flag, list, number, record, text, texts } from '@/core/read.ts'
import type { TextKey } from '@/locales/keys.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { site } from '@/services/site.ts'
import { fallbackMessage, SiteError } from '@/services/siteErrors.ts'

/** The response to a launch: the address of the game, its page as HTML, or more games to choose from. */
export interface LaunchReply {
  address: string
  html: string
  games: Game[]
}

export interface StudioGames {
  games: Game[]
  /** The types that the games can be filtered by. */
  types: string[]
}

const noGames = 'Unable to get Games Now.Contact Administrator...'

/** Replaces messages of the site that players would not understand. */
const clearMessages: Record<string, TextKey> = {
  'Undefined variable: slots_data': 'This game is under maintenance',
  'Ug396 no response': 'This game is under maintenance'
}

function explain(failure: SiteError): never {
  const message = clearMessages[failure.message]
  if (message) throw new SiteError(message, failure)
  return fallbackMessage(noGames)(failure)
}

/** A slug may contain a "/", which must not be encoded. */
const path = (...slugs: string[]) =>
  slugs
    .join('/')
    .split('/')
    .map((part) => encodeURIComponent(part))
    .join('/')

/** If the data contain no game, a message beside them is the error: it says why the game is closed. */
const gameError =
  (hasGames: (data: unknown) => boolean): ErrorReader =>
  (body, status) =>
    errorIn(body, status, hasGames(record(body).data) ? undefined : 'noMessage')

const isPlayable = ({ address, html, games }: LaunchReply) => address !== '' || html !== '' || games.length > 0

const launchOptions = (read: (data: unknown) => LaunchReply) =>
  ({ success: gameError((data) => isPlayable(read(data))) }) as const

const launch = (address: string, category = '', query?: Record<string, string>): Promise<LaunchReply> => {
  const read = readLaunchReply(category)
  return site.get(address, ({ data }) => read(data), query, launchOptions(read)).catch(explain)
}

/** `category` is that of the game which was launched. */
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

export const requestGameLaunch = ({ categorySlug, brandSlug }: Game): Promise<LaunchReply> =>
  launch(path(categorySlug, brandSlug), categorySlug.split('/')[0])

/** Launches a game of a studio or of an entry with several games. */
export const requestSubGameLaunch = ({ id, code, subId }: Game, demo: boolean): Promise<LaunchReply> =>
  launch('subGameLaunch', '', {
    isDemo: demo ? '1' : '0',
    gameID: id,
    gameCode: code,
    subGameID: subId
  })

/** Launches the lobby of a studio without a list of games. */
export const requestLobby = ({ brandSlug }: Game): Promise<LaunchReply> => {
  const read = readLaunchReply()
  const fields = { GameBrand: brandSlug, GameCat: 'slots', IsDemo: false }
  const options = { ...launchOptions(read), isRepeatable: true } as const
  return site.send('getGameViewByID', fields, ({ data }) => read(data), options).catch(explain)
}

/**
 * Checks whether the player has an account at the studios. The site lists those where it is missing; an empty list, or a 0
 * in it, means that there are none. `tap` counts the taps on studios: each one checks again, and 0 needs no check.
 */
export const accountCheck = (tap: number) =>
  queryOptions({
    queryKey: ['getPGIDs', tap],
    meta: { isPublic: true },
    enabled: tap > 0,
    initialData: tap === 0 || undefined,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
    retry: false,
    queryFn: async () => {
      const ids = await site
        .get('getPGIDs', ({ data }) => Object.values(Object(data)).map((id) => number(id, -1)))
        .catch((failure: SiteError): number[] => {
          // If the site cannot be reached, the list of games would fail too.
          if (failure.status === 0) throw failure
          return []
        })
      if (ids.length > 0 && !ids.includes(0)) throw new SiteError('pgidError')
      return true
    }
  })

/** Reloads the catalogue, as games may be closed, blocked or new by now. The app has loaded it once at its start. */
export const catalogueUpdate = queryOptions({
  queryKey: ['catalogue'],
  meta: { isPublic: true },
  queryFn: () => reloadSite().then(() => true),
  initialData: true,
  initialDataUpdatedAt: performance.timeOrigin,
  staleTime: 60_000
})

export const studioGames = (studio: Game, category: string) =>
  queryOptions({
    queryKey: ['games', category, studio.brandSlug],
    meta: { isPublic: true },
    queryFn: () =>
      site
        .get(path(category, studio.brandSlug), ({ data }) => readStudioGames(data, studio), undefined, {
          success: gameError((data) => readStudioGames(data, studio).games.length > 0)
        })
        .catch(explain)
  })

function readStudioGames(data: unknown, studio: Game): StudioGames {
  const { Slots, GameFilterTypes, HasDemo } = record(record(data).data)
  const hasDemo = flag(HasDemo)
  return {
    // The filter has its own entry for all games.
    types: texts(GameFilterTypes).filter((type) => type.trim().toLowerCase() !== 'all'),
    games: withoutRepeats(
      list(Slots, (json) => {
        const game = { ...readGame(json), code: studio.code, provider: studio.name, hasDemo }
        return { ...game, ...extraPictures[studio.brandSlug]?.(game) }
      })
    )
  }
}

/** Pictures that some studios have on the cards of their games. */
const extraPictures: Record<string, (game: Game) => Partial<Game>> = {
  'pragmatic-play': ({ types }) =>
    types.includes('top') ? { cornerPicture: '/assets/imgs/daily%20win_1000x1000.png' } : {},
  'joker-gaming': ({ name }) =>
    name === 'Tournament' ? { namePicture: '/assets/imgs/tournament_label_200x50.png' } : {}
}

/** The games that a launch returns instead of an address. */
export const subGames = (game: Game) =>
  queryOptions({
    queryKey: ['sub games', game.categorySlug, game.brandSlug],
    meta: { isPublic: true },
    queryFn: async () => (await requestGameLaunch(game)).games
  })
