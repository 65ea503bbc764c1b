import { create } from 'zustand'
import { linkPageRule, type NavigationRule, webContentOf } from '@/core/links.ts'
import { configuration, loadableUrl, siteAddress } from './configuration.ts'
import { openExternalOrWarn } from './phone/openExternal.ts'
import { refresh } from './refresh.ts'
import { closeOverlay, openOverlay, useRoute } from './route.ts'

// External pages: games, payments, chats. They open over the current page, which keeps its state.

export interface WebPage {
  /** An address, or a page as HTML. */
  content: string
  title: string
  /** Decides about the addresses that the page wants to open. By default, only links to other apps leave it. */
  rule?: NavigationRule
  /** Asks the player before the page closes. */
  confirmClose?: boolean
  /** Hides the title bar and the system bars. "Back" closes the page. */
  fullScreen?: true
  /** If the page or a window of it shows only a picture, such as the QR code of a payment, the app saves the picture. */
  savesPictures?: true
  headers?: Record<string, string>
  bridge?: PageBridge
  /** Runs if the page does not load, after it has been closed. Without this, the web view shows its own error page. */
  onFailure?: () => void
  /** `address` is the link that has closed the page, if there is one. */
  onClose?: (address?: string) => void
}

/** Lets the page request data from the app. The requests and responses are messages to the window of the page. */
export interface PageBridge {
  /** The values of `type` in these messages. */
  requests: string[]
  respond: () => Promise<object | undefined>
}

export const useWebPage = create<{ page?: WebPage }>()(() => ({}))

let closedBy: string | undefined

export function openWebPage({ title, ...rest }: WebPage): void {
  const content = rest.content.startsWith('/') ? siteAddress(rest.content) : rest.content
  const found = webContentOf(content)
  if (!rest.rule && found && 'address' in found && linkPageRule(found.address) === 'external') {
    closeOverlay()
    void openExternalOrWarn(found.address)
    return
  }
  closedBy = undefined
  const page: WebPage = {
    ...rest,
    content: found && 'address' in found ? loadableUrl(found.address) : content,
    title: title || configuration().siteRecord.agentTitle
  }
  useWebPage.setState({ page })
  const stop = useRoute.subscribe(({ overlay }, before) => {
    if (overlay === 'webPage' || before.overlay !== 'webPage') return
    stop()
    if (useWebPage.getState().page === page) useWebPage.setState({ page: undefined })
    // A game or a payment has changed the balance.
    void refresh()
    page.onClose?.(closedBy)
  })
  openOverlay('webPage')
}

export function closeWebPage(address?: string): void {
  closedBy = address
  if (useRoute.getState().overlay === 'webPage') closeOverlay()
}
