import { type Decision, intentAddresses, linkPageRule, webContentOf } from '@/core/links.ts'
import { deleteLeftover } from '../phone/cleanup.ts'
import { openExternalOrWarn } from '../phone/openExternal.ts'
import { onPhone } from '../phone/platform.ts'
import { savePicture } from '../phone/savePicture.ts'
import { showToast } from '../popups.ts'
import { closeWebPage, type WebPage } from '../webPage.ts'

// On a phone, an external page opens in a web view of its own; in a browser, in a frame. It has no access to the app.

export type Content = NonNullable<ReturnType<typeof webContentOf>>

/** Returns a function that closes the page. Only a browser uses `box`. */
export function showWebPage(box: HTMLElement, page: WebPage, onLoad: () => void): () => void {
  const content = webContentOf(page.content)
  let hide: (() => void) | undefined
  let hidden = false
  if (!content) {
    showToast('This link cannot be opened here.')
    closeWebPage()
  } else {
    const loading = onPhone
      ? deleteLeftover('pageStorage')
          .then(() => import('./webView.ts'))
          .then(({ showInWebView }) => showInWebView(content, page, onLoad))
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

/**
 * Applies the rule of a page to the address that it wants to open, and returns the decision. Other apps are opened, and
 * pictures saved, only after a tap.
 */
export function handleNavigation(
  address: string,
  start: string | undefined,
  { rule = linkPageRule }: WebPage,
  tapped = true
): Decision {
  const decision = rule(address, start)
  if (decision === 'close' || (decision === 'leave' && tapped)) closeWebPage(address)
  if (!tapped) return decision
  if (decision === 'savePicture') void savePicture(address)
  if (decision === 'external') void openExternalOrWarn(address)
  if (decision === 'leave') void openExternalOrWarn(address, intentAddresses)
  return decision
}

/** Stops "back" and calls `ask` instead, except when the app itself goes back. */
export function confirmBack(ask: () => void): () => void {
  const stopBack = (step: NavigateEvent) => {
    if (step.navigationType !== 'traverse' || step.info || !step.cancelable) return
    step.preventDefault()
    ask()
  }
  window.navigation.addEventListener('navigate', stopBack)
  return () => window.navigation.removeEventListener('navigate', stopBack)
}
