import type { Game } from '../../core/game.ts'
import type { PageKey } from '../../core/pages.ts'
import { askToSignIn, openPage } from '../../services/navigation.ts'
import { showAlert } from '../../services/notices.ts'
import { openOutside } from '../../services/outside.ts'
import { isSignedIn } from '../../services/session.ts'
import { requestGameLaunch, requestSubGameLaunch } from './api.ts'

/** Entries of these categories are studios. A visitor may look at their games. */
const studioPages: Record<string, PageKey> = { slots: 'SlotsProvider', 'fish-hunter': 'FishProvider' }

/** What a tap on a game does, wherever the game stands. */
export async function openGame(game: Game): Promise<void> {
  if (game.blocked) {
    await showAlert({ tone: 'warning', title: 'Warning', body: 'blockedGamesWarning' })
    return
  }
  if (!Object.hasOwn(studioPages, game.categorySlug) && !isSignedIn()) return askToSignIn()
  if (game.maintenance) {
    await showAlert({ tone: 'info', title: 'Maintenance', body: 'This game is under maintenance' })
    return
  }
  const page = studioPages[game.category]
  if (page) openPage(page, { studio: game.brandSlug })
  else await launch(game)
}

async function launch(game: Game): Promise<void> {
  try {
    const reply = await (game.hasDemo === undefined ? requestGameLaunch(game) : requestSubGameLaunch(game, false))
    await openOutside(reply.address)
  } catch (failure) {
    await showAlert({ tone: 'error', title: 'Alert', body: (failure as Error).message })
  }
}
