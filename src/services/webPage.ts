import { create } from 'zustand'
import { linkPageRule, type NavigationRule, webContentOf } from '@/core/links.ts'
import { configuration, loadableUrl, siteAddress } from './configuration.ts'
import { openExternalOrWarn } from './openExternal.ts'
import { closeOverlay, openOverlay, useRoute } from './route.ts'

// Pages of others: chats, ways to pay, games. They lie over the page that is there, which keeps all that was typed.

export interface WebPage {
  /** An address, or a page as HTML. */
  content: string
  title: string
  /** What becomes of the addresses that the page wants to go to. Links of other apps leave it, if nothing is said. */
  rule?: NavigationRule
  /** Asks before the page closes. */
  confirmClose?: boolean
  /** The page has the whole screen, without a title bar and the bars of the phone. "Back" closes it. */
  fullScreen?: true
  headers?: Record<string, string>
  bridge?: PageBridge
  /** Runs when the page does not load. It is closed then; a page without this shows the phone's own words. */
  onFailure?: () => void
  /** Runs once the page is gone; it learns the address that has closed it, if one has. */
  onClose?: (address?: string) => void
}

/** What a page may ask of the app by a message to its own window. The answer comes by another one. */
export interface PageBridge {
  /** The types of those messages. */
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
    title: title || configuration().site.agentTitle
  }
  useWebPage.setState({ page })
  const stop = useRoute.subscribe(({ overlay }, before) => {
    if (overlay === 'webPage' || before.overlay !== 'webPage') return
    stop()
    if (useWebPage.getState().page === page) useWebPage.setState({ page: undefined })
    page.onClose?.(closedBy)
  })
  openOverlay('webPage')
}

export function closeWebPage(address?: string): void {
  closedBy = address
  if (useRoute.getState().overlay === 'webPage') closeOverlay()
}
