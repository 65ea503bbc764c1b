import { type OpenPageArgs, type PageKey, pages } from '@/core/pages.ts'
import type { UiText } from '@/locales/keys.ts'
import { onBack, onStartReached } from './backButton.ts'
import { captureForm } from './forms/formBackup.ts'
import { onBackButton } from './phone/device.ts'
import { showAlert, showToast } from './popups.ts'
import {
  afterWebPage,
  closeHistory,
  closeOverlay,
  goToPage,
  mayShow,
  openOverlay,
  type Panel,
  startHistory,
  useRoute
} from './route.ts'
import { isSignedIn, type Session, useSession } from './session.ts'
import { pendingChanges } from './site/pendingChanges.ts'
import { useWebPage } from './webPage.ts'

/** Opens the page for which a visitor was asked to sign in. */
let openAfterSignIn: (() => void) | undefined

/** Several messages can be tapped while a game or a payment is open. Only the page of the last one opens. */
let openLastMessage: (() => void) | undefined

/** From the end of a session until the player has closed the message about it. */
let isExplainingEnd = false

/** Always use this to open a page. If the page needs a player, a visitor has to sign in first. */
export function openPage<Key extends PageKey>(page: Key, ...[args]: OpenPageArgs<Key>): void {
  // For another bank, the form stays on the screen.
  if (useRoute.getState().page !== page) captureForm()
  const open = () => goToPage(page, args)
  if (pages[page].needsPlayer && !isSignedIn()) {
    if (!isExplainingEnd) void askToSignIn(open)
  } else {
    // After a registration the same page opens as after a sign-in.
    const next = page === 'register' ? openAfterSignIn : undefined
    closeOverlay(() => {
      openAfterSignIn = next
      open()
    })
  }
}

/** `then` runs after the sign-in. If the visitor cancels, it does not run after a later sign-in either. */
export async function askToSignIn(then?: () => void): Promise<void> {
  openAfterSignIn = undefined
  closeOverlay()
  if (!(await showAlert({ tone: 'warning', body: 'Please login to continue' }))) return
  openAfterSignIn = then
  openPanel('account')
}

/** After the sign-in, the player returns to the current page. */
export function askToSignInHere(): Promise<void> {
  const { page, args } = useRoute.getState()
  return askToSignIn(() => goToPage(page, args))
}

export const openPanel = (panel: Panel): void => openOverlay(panel)

/**
 * Opens the page of a message that the player has tapped. A game or a payment stays until the player closes it, and a
 * sign-in that has begun goes on; the page follows.
 */
export function openFromMessage<Key extends PageKey>(page: Key, ...rest: OpenPageArgs<Key>): void {
  const { overlay } = useRoute.getState()
  if (overlay === 'webPage' && useWebPage.getState().page?.confirmClose) {
    const open = () => {
      if (open === openLastMessage) openFromMessage(page, ...rest)
    }
    openLastMessage = open
    showToast('The message opens when you close this page.')
    afterWebPage(open)
  } else if (pages[page].needsPlayer && !isSignedIn()) {
    openAfterSignIn = () => openPage(page, ...rest)
    if (overlay !== 'account' && !isExplainingEnd) openPanel('account')
  } else {
    openPage(page, ...rest)
  }
}

export function startNavigation(): void {
  // Before "back" leaves the page. With an overlay, "back" only closes that.
  window.addEventListener('popstate', () => {
    if (!useRoute.getState().overlay) captureForm()
  })
  startHistory(onStartReached)
  onBackButton(onBack)
  useRoute.subscribe(({ overlay }, before) => {
    if (before.overlay === 'account' && overlay !== 'account' && !isSignedIn()) openAfterSignIn = undefined
  })
  useSession.subscribe(({ id, player, endReason }, before) => {
    if (id === before.id) return
    // The profile names somebody else: the open pages belong to the last player.
    if (player && before.player) closeHistory()
    if (player) onSignIn()
    else onSessionEnd(before, endReason)
  })
}

function onSignIn(): void {
  const { page, args, overlay } = useRoute.getState()
  const next = openAfterSignIn
  openAfterSignIn = undefined
  // If the player has closed the form meanwhile, the page stays.
  if (overlay !== 'account' && page !== 'register') return
  // The app may have been opened with the address of a page that needs a player.
  if (next) closeOverlay(next)
  else closeOverlay(() => (pages[page].needsPlayer ? goToPage(page, args) : goToPage('home')))
}

/** After a session that the site has ended, the next sign-in leads back to the page. */
function onSessionEnd({ id, ownerChanges }: Session, reason: UiText | undefined): void {
  const { page, args } = useRoute.getState()
  const isPublic = mayShow(page)
  const reopen = () => {
    const isSamePlayer = useSession.getState().ownerChanges === ownerChanges
    if (isSamePlayer || isPublic) goToPage(page, args)
    else goToPage('home')
  }
  openAfterSignIn = reason && reopen
  const unclear = pendingChanges().filter(({ session }) => session === id)
  if (reason) captureForm(true)
  closeHistory(reason !== undefined && isPublic)
  isExplainingEnd = reason !== undefined
  afterWebPage(async () => {
    // Without a reason, the player has logged out.
    const explanation = reason && showAlert({ tone: 'error', title: 'Session Expired', body: reason })
    const others = unclear.map(({ title, ifUnclear }) =>
      showAlert({ tone: 'warning', title, body: ifUnclear, waitsForSite: true })
    )
    const [confirmed] = await Promise.all([explanation, ...others])
    isExplainingEnd = false
    // On a public page the player can go on as a visitor, unless a tapped message waits.
    const hasMessage = openAfterSignIn !== undefined && openAfterSignIn !== reopen
    if (confirmed && (!isPublic || hasMessage) && !isSignedIn()) openPanel('account')
  })
}
