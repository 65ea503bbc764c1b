import { createElement } from 'react'
import type { Game } from '@/core/game.ts'
import { configuration } from '@/services/configuration.ts'
import { askToSignIn, openPage } from '@/services/navigation.ts'
import { showAlert, showDialog } from '@/services/popups.ts'
import { goToPage, useRoute } from '@/services/route.ts'
import { isSignedIn } from '@/services/session.ts'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import { requestGameLaunch, requestLobby, requestSubGameLaunch } from './api.ts'
import type { LaunchCardProps } from './LaunchCard.tsx'
import { enterGame, handleLaunchError } from './launch.ts'
import { studioKind } from './studios.ts'

const launchCard: LazyComponent<LaunchCardProps> = () => import('./LaunchCard.tsx')

/** What a tap on a game does, wherever the game stands. */
export async function openGame(game: Game): Promise<void> {
  const kind = studioKind(game.category)
  const hasLobby = kind?.lobbies.includes(game.brandSlug)
  if (game.blocked) {
    await showAlert({ tone: 'warning', body: 'blockedGamesWarning' })
  } else if (!isSignedIn() && (!studioKind(game.categorySlug) || (hasLobby && !game.maintenance))) {
    await askToSignInHere()
  } else if (game.maintenance) {
    await showAlert({ tone: 'info', title: 'Maintenance', body: 'This game is under maintenance' })
  } else if (hasLobby) {
    await startAtOnce(game, requestLobby)
  } else if (kind) {
    openPage(kind.page, { studio: game.brandSlug, game: game.name })
  } else if (game.hasDemo === undefined && !isPokerApp(game)) {
    await startAtOnce(game, requestGameLaunch)
  } else {
    showLaunchCard(game)
  }
}

/** A tap on one of a studio's games. Some sites let visitors try them. */
export async function openStudioGame(game: Game): Promise<void> {
  if (isSignedIn() || configuration().remote?.demoBeforeLogin) showLaunchCard(game)
  else await askToSignInHere()
}

/** The game that the site promotes starts without a question. One game of many is named by its code alone. */
export async function openPromotedGame(game: Game): Promise<void> {
  if (!isSignedIn()) await askToSignInHere()
  else if (game.subId === '') await startAtOnce(game, requestGameLaunch)
  else await startAtOnce(game, () => requestSubGameLaunch({ ...game, id: game.code, subId: '' }, false))
}

/** Brings the player back to where the game stands. */
export function askToSignInHere(): Promise<void> {
  const { page, args } = useRoute.getState()
  return askToSignIn(() => goToPage(page, args))
}

/** One poker room can be played here or in an app of its own. */
export const isPokerApp = (game: Game): boolean => game.category === 'poker' && game.brandSlug === 'idn'

/** The card that lies over the page. There is never a second one: who taps twice still wants one game. */
let openCard: (() => boolean) | undefined

/** Shows what is about to be played. Gives a function that closes the card and tells whether it was still open. */
function showLaunchCard(game: Game, starting = false): (() => boolean) | undefined {
  if (openCard) return undefined
  const close = () => {
    leave()
    if (openCard === close) openCard = undefined
    return hide()
  }
  const leave = useRoute.subscribe(close)
  const props = { game, starting, onClose: close }
  const hide = showDialog(createElement(Lazy<LaunchCardProps>, { component: launchCard, props, placeholder: null }))
  openCard = close
  return close
}

async function startAtOnce(game: Game, request: typeof requestGameLaunch): Promise<void> {
  const close = showLaunchCard(game, true)
  if (!close) return
  // Who has closed the card does not want to play any more.
  try {
    const reply = await request(game)
    if (close()) enterGame(game, reply)
  } catch (failure) {
    await handleLaunchError(game, failure, 'Alert', close())
  }
}
