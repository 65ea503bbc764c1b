import type { Game } from '../../core/game.ts'
import { readGame } from '../../core/game.ts'
import { list, record, text } from '../../core/read.ts'
import { SiteError, site } from '../../services/site.ts'

/** What the site answers to the wish to play: where the game runs, or more games to choose from. */
export interface LaunchReply {
  address: string
  html: string
  games: Game[]
}

const noGames = 'Unable to get Games Now.Contact Administrator...'

/** Reads what games answer with: their data, or a message that says why there are none. */
const answer = <T>(read: (data: unknown) => T) => {
  return (body: unknown, status = 200): T => {
    const { data, message } = record(body)
    const refused = text(message)
    if (status !== 200 || refused !== '') throw new SiteError(refused || noGames, status)
    return read(data)
  }
}

export const readLaunchReply = answer((data): LaunchReply => {
  const { GameUrlSrc, launch_url, url, html, ...more } = record(data)
  const parts = ['username', 'token', 'lobby', 'player_id'].map(
    (name) => `${name}=${encodeURIComponent(text(more[name]))}`
  )
  const address = text(GameUrlSrc ?? launch_url) || (text(url) && `${text(url)}?${parts.join('&')}`)
  const playable = address !== '' || text(html) !== ''
  return { address, html: text(html), games: playable ? [] : list(data, readGame) }
})

const path = (...parts: string[]) => parts.flatMap((part) => part.split('/').map(encodeURIComponent)).join('/')

/** Starts a game that the site knows by its path. */
export const requestGameLaunch = (game: Game): Promise<LaunchReply> =>
  site.get(path(game.categorySlug, game.brandSlug), readLaunchReply).catch(tellWhy)

/** Starts one of the games behind a launch card. */
export const requestSubGameLaunch = (game: Game, demo: boolean): Promise<LaunchReply> =>
  site
    .get('subGameLaunch', readLaunchReply, {
      isDemo: demo ? '1' : '0',
      gameID: game.id || 'null',
      gameCode: game.code,
      subGameID: game.subId || 'null'
    })
    .catch(tellWhy)

/** The general message of a failed request says less than the games' own. */
function tellWhy(failure: Error): never {
  throw failure.message === 'Failed to load data!' ? new SiteError(noGames) : failure
}
