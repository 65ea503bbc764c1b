import { type PageKey, pages, type RestOf } from '@/core/pages.ts'
import { onBack, onStartReached } from './backButton.ts'
import { showAlert } from './notices.ts'
import {
  closeHistory,
  closeOverlay,
  goToPage,
  mayShow,
  openOverlay,
  type Panel,
  startHistory,
  useRoute
} from './route.ts'
import { onBackButton } from './screen.ts'
import { isSignedIn, onSessionChange } from './session.ts'

/** What a visitor wanted and only a player may see. */
let openAfterSignIn: (() => void) | undefined

/** The only way to go somewhere. A page for players asks a visitor to sign in, and opens after that. */
export function openPage<Key extends PageKey>(page: Key, ...[args]: RestOf<Key>): void {
  const open = () => goToPage(page, args)
  if (pages[page].needsPlayer && !isSignedIn()) void askToSignIn(open)
  else {
    const wanted = openAfterSignIn
    if (page === 'home') openAfterSignIn = undefined
    closeOverlay(() => {
      // Who registers instead of signing in wants the same page after that.
      if (page === 'register') openAfterSignIn = wanted
      open()
    })
  }
}

/** Asks a visitor to sign in; `then` runs once that is done. Who does not want to is not led there by a later sign-in. */
export async function askToSignIn(then?: () => void): Promise<void> {
  openAfterSignIn = undefined
  closeOverlay()
  if (!(await showAlert({ tone: 'warning', body: 'Please login to continue' }))) return
  openAfterSignIn = then
  openPanel('account')
}

export const openPanel = (panel: Panel): void => openOverlay(panel)

export function startNavigation(): void {
  startHistory(onStartReached)
  onBackButton(onBack)
  useRoute.subscribe(({ overlay }, before) => {
    if (before.overlay === 'account' && overlay !== 'account' && !isSignedIn()) openAfterSignIn = undefined
  })
  onSessionChange((signedIn) => {
    const { page, args, overlay } = useRoute.getState()
    if (signedIn) {
      const next = openAfterSignIn
      openAfterSignIn = undefined
      // Who has left the form meanwhile stays there.
      if (overlay !== 'account' && page !== 'register') return
      // An address may have named a page that had to wait.
      if (next) closeOverlay(next)
      else closeOverlay(() => (pages[page].needsPlayer ? goToPage(page, args) : goToPage('home')))
    } else {
      // Whose session is lost in the middle of a page comes back to it; what it showed is not for the next player.
      openAfterSignIn = mayShow(page) ? undefined : () => openPage(page)
      closeHistory()
    }
  })
}
