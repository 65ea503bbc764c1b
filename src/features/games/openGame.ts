import { createElement } from 'react'
import type { Game } from '@/core/game.ts'
import { configuration } from '@/services/configuration.ts'
import { askToSignInHere, openPage } from '@/services/navigation.ts'
import { showAlert, showDialog } from '@/services/popups.ts'
import { useRoute } from '@/services/route.ts'
import { isSignedIn } from '@/services/session.ts'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import { requestGameLaunch, requestLobby, requestSubGameLaunch } from './api.ts'
import type { LaunchCardProps } from './LaunchCard.tsx'
import { enterGame, handleLaunchError } from './launch.ts'
import { studioKind } from './studios.ts'

const launchCard: LazyComponent<LaunchCardProps> = () => import('./LaunchCard.tsx')

/**
 * Handles a tap on an entry of the catalogue, which is a game or a studio. Visitors can see the games of a studio, but
 * have to sign in for a game or a lobby.
 */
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

/** Handles a tap on a game of a studio. Some sites let visitors try these games. */
export async function openStudioGame(game: Game): Promise<void> {
  if (isSignedIn() || configuration().remote?.demoBeforeLogin) showLaunchCard(game)
  else await askToSignInHere()
}

/** Starts the promoted game at once, without a choice of demo or real money. The code alone identifies a sub-game. */
export async function openPromotedGame(game: Game): Promise<void> {
  if (!isSignedIn()) await askToSignInHere()
  else if (game.subId === '') await startAtOnce(game, requestGameLaunch)
  else await startAtOnce(game, () => requestSubGameLaunch({ ...game, id: game.code, subId: '' }, false))
}

/** This poker room also has its own app. */
export const isPokerApp = (game: Game): boolean => game.category === 'poker' && game.brandSlug === 'idn'

/** Closes the open launch card, if there is one. A double tap must not open a second card. */
let closeOpenCard: (() => boolean) | undefined

/** Returns a function that closes the card and tells whether it was still open; undefined if another card is open. */
function showLaunchCard(game: Game, starting = false): (() => boolean) | undefined {
  if (closeOpenCard) return undefined
  const close = () => {
    stopWatchingRoute()
    if (closeOpenCard === close) closeOpenCard = undefined
    return closeDialog()
  }
  const stopWatchingRoute = useRoute.subscribe(close)
  const props = { game, starting, onClose: close }
  const closeDialog = showDialog(
    createElement(Lazy<LaunchCardProps>, { component: launchCard, props, placeholder: null })
  )
  closeOpenCard = close
  return close
}

async function startAtOnce(game: Game, request: typeof requestGameLaunch): Promise<void> {
  const close = showLaunchCard(game, true)
  if (!close) return
  try {
    const reply = await request(game)
    // If the player has closed the card meanwhile, the game does not open.
    if (close()) enterGame(game, reply)
  } catch (failure) {
    await handleLaunchError(game, failure, 'Alert', close())
  }
}
