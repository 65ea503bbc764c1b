import { type Decision, linkPageRule, webContentOf } from '@/core/links.ts'
import { openApp, openExternalOrWarn } from './openExternal.ts'
import { onPhone } from './platform.ts'
import { showToast } from './popups.ts'
import { savePicture } from './savePicture.ts'
import { closeWebPage, type WebPage } from './webPage.ts'

// On the phone a page of others gets a web view of its own, in the browser a frame; neither reaches the app.

export type Content = NonNullable<ReturnType<typeof webContentOf>>

/** Shows a page in a box of the app, until the function that it gives back is called. */
export function showWebPage(box: HTMLElement, page: WebPage, onLoad: () => void): () => void {
  const content = webContentOf(page.content)
  let hide: (() => void) | undefined
  let hidden = false
  if (!content) {
    showToast('This link cannot be opened here.')
    closeWebPage()
  } else {
    const loading = onPhone
      ? import('./webView.ts').then(({ showInWebView }) => showInWebView(content, page, onLoad))
      : import('./webFrame.ts').then(({ showInFrame }) => showInFrame(content, page, onLoad, box))
    void loading.then((close) => {
      if (hidden) close()
      else hide = close
    })
  }
  return () => {
    hidden = true
    hide?.()
  }
}

/** Does with an address what the page's rule says, and tells what that was. Only a tap opens another app. */
export function handleNavigation(
  address: string,
  start: string | undefined,
  { rule = linkPageRule }: WebPage,
  tapped = true
): Decision {
  const decision = rule(address, start)
  if (decision === 'close' || (decision === 'leave' && tapped)) closeWebPage(address)
  if (decision === 'savePicture') void savePicture(address)
  if (decision === 'external' && tapped) void openExternalOrWarn(address)
  if (decision === 'leave' && tapped) void openExternalOrWarn(address, openApp)
  return decision
}

/** Keeps the player who steps back in the page, and asks first. The app's own steps go through. */
export function confirmBack(ask: () => void): () => void {
  const hold = (step: NavigateEvent) => {
    if (step.navigationType !== 'traverse' || step.info || !step.cancelable) return
    step.preventDefault()
    ask()
  }
  window.navigation.addEventListener('navigate', hold)
  return () => window.navigation.removeEventListener('navigate', hold)
}
