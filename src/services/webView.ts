import { InAppBrowser, type OpenWebViewOptions, ToolBarType } from '@capgo/capacitor-inappbrowser'
import { loadableUrl } from './configuration.ts'
import { allowRotation } from './device.ts'
import { translate } from './language.ts'
import { openExternalOrWarn } from './openExternal.ts'
import { showToast } from './popups.ts'
import { type Content, handleNavigation } from './showWebPage.ts'
import { closeWebPage, type WebPage } from './webPage.ts'
import { forwardMessages } from './webViewMessages.ts'
import { explainClosedPage, rememberExternalPage } from './webViewRecovery.ts'
import { giveAnswer, listenToRequests, listenToTaps, type PageMessage, stayInPage } from './webViewScripts.ts'

/** The page itself, or a window that it has opened over itself. */
interface View {
  /** Absent for a window. */
  start?: string
  /** Another page is on its way, not only another address for the same one. */
  isLoading: boolean
  addresses: number
  hasLoaded: boolean
  tappedAt: number
  /** The https address that is being tried in place of an http one. */
  securedUrl?: string
}

/** With this address `patches/capgo-inappbrowser.patch` says that Android has ended the page. */
const crashUrl = 'chrome://crash'

/** Views that are closed may still have something to say. */
const closed = new Set<string>()

export function showInWebView(content: Content, page: WebPage, onLoad: () => void): () => void {
  const start = 'html' in content ? `data:text/html;base64,${base64(content.html)}` : content.address
  const key = crypto.randomUUID()
  const views = new Map<string, View>()
  let isOver = false

  const add = (id: string, start?: string): View => {
    const view = { start, isLoading: true, addresses: 0, hasLoaded: false, tappedAt: Number.NEGATIVE_INFINITY }
    views.set(id, view)
    return view
  }
  /** The page may speak before the plug-in has told its name. */
  const viewOf = (id = '') => views.get(id) ?? (views.size === 0 && !closed.has(id) ? add(id, start) : undefined)

  const run = (id: string, code: string) =>
    void InAppBrowser.executeScript({ id, code }).catch(() => console.warn('The page took no script'))
  const { bridge } = page
  const prepare = (id: string) =>
    run(
      id,
      (bridge ? listenToRequests(key, bridge.requests) : '') + listenToTaps(key) + (page.confirmClose ? stayInPage : '')
    )
  const answer = async (id: string) => {
    const found = await bridge?.respond()
    if (found && 'address' in content && views.get(id)?.start) run(id, giveAnswer(found, content.address))
  }

  const fail = () => {
    closeWebPage()
    page.onFailure?.()
  }

  const closeView = (id: string) => {
    views.delete(id)
    closed.add(id)
    void InAppBrowser.close({ id }).catch(() => {})
  }

  const openWindow = async (address: string) => {
    if (handleNavigation(address, undefined, page) !== 'allow') return
    const { id } = await InAppBrowser.openWebView({ ...look, url: loadableUrl(address), title: new URL(address).host })
    if (isOver) closeView(id)
    else if (!views.has(id)) add(id)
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
      view.addresses += 1
      // The first address is the one that was asked for.
      if (view.addresses === 1) return
      const decision = handleNavigation(url, view.start, page, isTapped(view))
      if (decision !== 'allow' && decision !== 'close') void InAppBrowser.goBack({ id })
    }),
    InAppBrowser.addListener('browserPageLoaded', ({ id = '' }) => {
      const view = viewOf(id)
      if (!view) return
      view.hasLoaded = true
      prepare(id)
      // It may have asked before anybody listened.
      void answer(id)
      messages.repeat()
    }),
    InAppBrowser.addListener('pageLoadError', ({ id }) => {
      const view = viewOf(id)
      if (view?.start !== undefined && !view.hasLoaded && page.onFailure) fail()
    }),
    InAppBrowser.addListener('messageFromWebview', ({ id, detail }) => {
      const view = viewOf(id)
      const told = detail as PageMessage | undefined
      if (!view || told?.key !== key) return
      if (told.asks && id) return void answer(id)
      view.tappedAt = Date.now()
      if (told.app) handleNavigation(told.app, view.start, page)
      if (told.newWindow) void openWindow(told.newWindow)
    }),
    // A page may also go to an app by script, or its server may send it there. Plain http gets here because Android blocks it.
    InAppBrowser.addListener('customSchemeIntercepted', ({ id, url }) => {
      const view = viewOf(id)
      if (!view || handleNavigation(url, view.start, page, isTapped(view)) !== 'allow') return
      const securedUrl = loadableUrl(url)
      if (securedUrl === url) return
      // Some servers redirect https to http.
      if (securedUrl === view.securedUrl) return showToast('This link cannot be opened here.')
      view.securedUrl = securedUrl
      void InAppBrowser.setUrl({ id, url: securedUrl }).catch(() => {})
    }),
    InAppBrowser.addListener('popupWindowOpened', ({ id, parentId = '' }) => {
      if (views.has(parentId)) add(id)
    }),
    // Pictures come by their address; the rest may suit the phone's browser.
    InAppBrowser.addListener('downloadFailed', ({ id, sourceUrl = '' }) => {
      const view = viewOf(id)
      if (view && handleNavigation(sourceUrl, undefined, page) === 'allow') void openExternalOrWarn(sourceUrl)
    }),
    InAppBrowser.addListener('closeEvent', ({ id = '', url }) => {
      const view = views.get(id)
      views.delete(id)
      closed.add(id)
      if (view?.start === undefined) return
      closeWebPage()
      if (url === crashUrl) explainClosedPage(page.title)
    })
  ]

  const bar = getComputedStyle(document.documentElement).getPropertyValue('--colorAppBar').trim()
  const look: Partial<OpenWebViewOptions> = {
    ...(/^#[\da-f]{6}$/i.test(bar) && { toolbarColor: bar }),
    preventDeeplink: true,
    handleDownloads: true,
    enabledSafeBottomMargin: true,
    activeNativeNavigationForWebview: true
  }
  allowRotation(true)
  rememberExternalPage(page.title)
  void InAppBrowser.openWebView({
    ...look,
    ...(page.fullScreen && {
      toolbarType: ToolBarType.BLANK,
      toolbarColor: '#000000',
      enabledSafeTopMargin: false,
      enabledSafeBottomMargin: false
    }),
    url: start,
    headers: page.headers,
    title: page.title,
    ...(page.confirmClose && {
      activeNativeNavigationForWebview: false,
      disableGoBackOnNativeApplication: true,
      closeModal: true,
      closeModalTitle: page.title,
      closeModalDescription: translate('Are you sure want to exit?'),
      closeModalOk: translate('Yes'),
      closeModalCancel: translate('cancel')
    })
  }).then(
    ({ id }) => {
      if (isOver) closeView(id)
      else viewOf(id)
      onLoad()
    },
    () => fail()
  )

  return () => {
    isOver = true
    for (const listener of listeners) void listener.then((handle) => handle.remove())
    messages.stop()
    allowRotation(false)
    rememberExternalPage(undefined)
    for (const id of [...views.keys()].reverse()) closeView(id)
  }
}

const isTapped = ({ tappedAt }: View): boolean => Date.now() - tappedAt < 10_000

const base64 = (text: string): string =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''))
