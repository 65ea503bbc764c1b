import { InAppBrowser, type OpenWebViewOptions, ToolBarType } from '@capgo/capacitor-inappbrowser'
import { allowedAddresses } from '@/core/links.ts'
import { loadableUrl } from '../configuration.ts'
import { translate } from '../language.ts'
import { allowRotation } from '../phone/device.ts'
import { openExternalOrWarn } from '../phone/openExternal.ts'
import { isPicture, savePicture } from '../phone/savePicture.ts'
import { showToast } from '../popups.ts'
import { closeWebPage, type WebPage } from '../webPage.ts'
import { type Content, handleNavigation } from './showWebPage.ts'
import { forwardMessages } from './webViewMessages.ts'
import { explainClosedPage, rememberExternalPage } from './webViewRecovery.ts'
import { downloadPicture, listenToRequests, postResponse, preventFullScreen } from './webViewScripts.ts'

/** The external page, or a window that it has opened over itself. */
interface View {
  /** The first address of the page. Absent for a window. */
  start?: string
  /** True while a new page loads. A page can also change its address without loading. */
  isLoading: boolean
  loadedPages: number
  hasLoaded: boolean
  /** The end of the time in which the page may open another app, because the player has tapped it. */
  tappedUntil: number
  /** The address that the app is trying in place of the one that the page wants to open. */
  securedUrl?: string
}

/** `patches/capgo-inappbrowser.patch` sends this address if Android has ended the page. */
const crashUrl = 'chrome://crash'

// The player may close the page before the picture has arrived.
void InAppBrowser.addListener('downloadCompleted', ({ handledBy, localUrl }) => {
  if (handledBy === 'app') void savePicture(localUrl)
})

/** The ids of closed views. Their last events can arrive after the next page has opened. */
const closedViews = new Set<string>()

export function showInWebView(content: Content, page: WebPage, onLoad: () => void): () => void {
  const start = 'html' in content ? `data:text/html;base64,${base64(content.html)}` : content.address
  const views = new Map<string, View>()
  let isClosed = false

  const add = (id: string, start?: string): View => {
    // Only a tap opens a page or a window. Payment pages may lead straight on to an app, and some are slow.
    const view = { start, isLoading: true, loadedPages: 0, hasLoaded: false, tappedUntil: Date.now() + 30_000 }
    views.set(id, view)
    return view
  }
  /** The first events can arrive before `openWebView` has returned the id of the page. */
  const viewOf = (id = '') => views.get(id) ?? (views.size === 0 && !closedViews.has(id) ? add(id, start) : undefined)

  const run = (id: string, code: string) =>
    void InAppBrowser.executeScript({ id, code }).catch(() => console.warn('Could not run a script in the page'))
  const { bridge } = page
  const prepare = (id: string) =>
    run(id, (bridge ? listenToRequests(bridge.requests) : '') + (page.confirmClose ? preventFullScreen : ''))
  const respond = async (id: string) => {
    if (!bridge || !('address' in content) || !views.get(id)?.start) return
    const response = await bridge.respond()
    if (response) run(id, postResponse(response, content.address))
  }

  const fail = () => {
    closeWebPage()
    page.onFailure?.()
  }

  const closeView = (id: string) => {
    views.delete(id)
    closedViews.add(id)
    void InAppBrowser.close({ id }).catch(() => {})
  }

  /** A window that was opened only for another app, a picture or a download stays empty. */
  const closeIfEmpty = (id = '') => {
    const view = views.get(id)
    if (view && isEmptyWindow(view)) closeView(id)
  }

  const messages = forwardMessages((script) => {
    const uppermost = [...views.keys()].at(-1)
    if (uppermost) run(uppermost, script)
  })

  const listeners = [
    InAppBrowser.addListener('browserPageLoadStart', ({ id }) => {
      const view = viewOf(id)
      if (view) view.isLoading = true
    }),
    InAppBrowser.addListener('urlChangeEvent', ({ id = '', url }) => {
      const view = viewOf(id)
      if (!view) return
      prepare(id)
      if (!view.isLoading) return
      view.isLoading = false
      view.securedUrl = undefined
      view.loadedPages += 1
      // The app itself has opened the first page.
      if (view.loadedPages === 1 && view.start !== undefined) return
      const decision = handleNavigation(url, view.start, page, isTapped(view))
      if (decision === 'allow' || decision === 'close') return
      if (isEmptyWindow(view)) closeView(id)
      else void InAppBrowser.goBack({ id })
    }),
    InAppBrowser.addListener('browserPageLoaded', ({ id = '' }) => {
      const view = viewOf(id)
      if (!view) return
      view.hasLoaded = true
      prepare(id)
      if (page.savesPictures) run(id, downloadPicture)
      // The page may have sent its request before the script was there.
      void respond(id)
      messages.repeat()
    }),
    InAppBrowser.addListener('pageLoadError', ({ id }) => {
      const view = viewOf(id)
      if (view?.start !== undefined && !view.hasLoaded && page.onFailure) fail()
    }),
    InAppBrowser.addListener('messageFromWebview', ({ id = '' }) => void respond(id)),
    InAppBrowser.addListener('tap', ({ id }) => {
      const view = viewOf(id)
      if (view) view.tappedUntil = Math.max(view.tappedUntil, Date.now() + 10_000)
    }),
    // The page wants to open another app, a picture, an address that signs out, or one with plain http, which Android blocks.
    InAppBrowser.addListener('customSchemeIntercepted', ({ id, url }) => {
      const view = viewOf(id)
      if (!view) return
      if (handleNavigation(url, view.start, page, isTapped(view)) !== 'allow') return closeIfEmpty(id)
      const address = loadableUrl(allowedAddresses(url)[0] ?? url)
      // Some servers redirect https to http.
      if (url.startsWith('http:') && address === view.securedUrl) return showToast('This link cannot be opened here.')
      view.securedUrl = address
      void InAppBrowser.setUrl({ id, url: address }).catch(() => {})
    }),
    InAppBrowser.addListener('popupWindowOpened', ({ id, parentId = '' }) => {
      if (views.has(parentId)) add(id)
    }),
    // The web view opens documents, but no other files, such as apps. The browser of the phone may download them.
    InAppBrowser.addListener('downloadFailed', ({ id, sourceUrl = '', mimeType = '' }) => {
      const view = viewOf(id)
      if (!view) return
      // For example without a network. The browser could not save the picture either, and has no cookies of the page.
      const isLostPicture = /^image.(?!svg)/.test(mimeType)
      // A slow download can fail long after the tap. Without an http address, the event may come from a script of the page.
      if (isPicture(sourceUrl)) void savePicture(sourceUrl)
      else if (isTapped(view) && !isLostPicture) void openExternalOrWarn(sourceUrl)
      else if (isTapped(view) || sourceUrl.startsWith('http'))
        showToast(isLostPicture ? 'Failed to save image to gallery' : 'This link cannot be opened here.')
      closeIfEmpty(id)
    }),
    InAppBrowser.addListener('downloadCompleted', ({ id }) => closeIfEmpty(id)),
    InAppBrowser.addListener('closeEvent', ({ id = '', url }) => {
      const view = views.get(id)
      views.delete(id)
      closedViews.add(id)
      if (view?.start === undefined) return
      closeWebPage()
      if (url === crashUrl) explainClosedPage(page.title)
    })
  ]

  allowRotation(true)
  rememberExternalPage(page.title)
  void InAppBrowser.openWebView({ ...optionsOf(page), url: start }).then(
    ({ id }) => {
      if (isClosed) closeView(id)
      else viewOf(id)
      onLoad()
    },
    () => fail()
  )

  return () => {
    isClosed = true
    for (const listener of listeners) void listener.then((handle) => handle.remove())
    messages.stop()
    allowRotation(false)
    rememberExternalPage(undefined)
    for (const id of [...views.keys()].reverse()) closeView(id)
  }
}

function optionsOf({ title, headers, fullScreen, confirmClose }: WebPage): Partial<OpenWebViewOptions> {
  const toolbarColor = getComputedStyle(document.documentElement).getPropertyValue('--colorAppBar').trim()
  return {
    title,
    headers,
    ...(/^#[\da-f]{6}$/i.test(toolbarColor) && { toolbarColor }),
    preventDeeplink: true,
    handleDownloads: true,
    enabledSafeBottomMargin: true,
    activeNativeNavigationForWebview: true,
    ...(fullScreen && {
      toolbarType: ToolBarType.BLANK,
      toolbarColor: '#000000',
      enabledSafeTopMargin: false,
      enabledSafeBottomMargin: false
    }),
    ...(confirmClose && {
      activeNativeNavigationForWebview: false,
      disableGoBackOnNativeApplication: true,
      closeModal: true,
      closeModalTitle: title,
      closeModalDescription: translate('Are you sure want to exit?'),
      closeModalOk: translate('Yes'),
      closeModalCancel: translate('cancel')
    })
  }
}

const isTapped = ({ tappedUntil }: View): boolean => Date.now() < tappedUntil

const isEmptyWindow = ({ start, hasLoaded }: View): boolean => start === undefined && !hasLoaded

const base64 = (text: string): string =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''))
