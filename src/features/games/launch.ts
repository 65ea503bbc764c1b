import type { Game } from '@/core/game.ts'
import { gamePageRule } from '@/core/links.ts'
import type { TextKey } from '@/locales/keys.ts'
import { configuration } from '@/services/configuration.ts'
import { reportLaunchError } from '@/services/errorReport.ts'
import { openPage } from '@/services/navigation.ts'
import { openExternalOrWarn } from '@/services/phone/openExternal.ts'
import { showAlert } from '@/services/popups.ts'
import { queryClient } from '@/services/queryClient.ts'
import { HandledError, SiteError } from '@/services/siteErrors.ts'
import { openWebPage } from '@/services/webPage.ts'
import { type LaunchReply, subGames } from './api.ts'

export const isGameUrl = (url: string): boolean => /^https?:/i.test(url) && URL.canParse(url)

export function enterGame(game: Game, { address, html, games }: LaunchReply): void {
  if (games.length > 0) {
    queryClient.setQueryData(subGames(game).queryKey, games)
    openPage('moreGames', { name: game.name, category: game.categorySlug, brand: game.brandSlug })
  } else if (html !== '' && address === '') {
    openGamePage(game, html)
  } else if (!isGameUrl(address)) {
    void handleLaunchError(game, undefined, 'Alert', true)
  } else if (game.name === 'SKYWIND') {
    // This provider's games do not run in a web view.
    void openExternalOrWarn(address)
  } else {
    openGamePage(game, address)
  }
}

const openGamePage = (game: Game, content: string) =>
  openWebPage({
    title: game.name,
    content,
    rule: gamePageRule(configuration().remote?.baseUrl ?? ''),
    confirmClose: true,
    fullScreen: true,
    onFailure: () => void handleLaunchError(game, undefined, 'Alert', true)
  })

/** Reports to the operators that a game did not start. If the player still waits for it, also shows the error. */
export async function handleLaunchError(
  game: Game,
  failure: unknown,
  title: TextKey,
  isPlayerWaiting: boolean
): Promise<void> {
  // The game did not cause the error, and the player has seen it.
  if (failure instanceof HandledError) return
  const address = `${configuration().remote?.baseUrl}${game.categorySlug}/${game.brandSlug}`
  const route = game.hasDemo === undefined ? address : 'subGameLaunch'
  const names = game.hasDemo === undefined ? [game.categorySlug, game.brandSlug] : [game.id, game.code]
  void reportLaunchError(route, ['other category', ...names, 'Game Launch Issue'].join('::'))
  const body = failure instanceof SiteError ? failure.text : 'Something went wrong!'
  if (isPlayerWaiting) await showAlert({ tone: 'error', title, body })
}
