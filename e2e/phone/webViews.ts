import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import type { BrowserContext, Frame, Page, Request } from '@playwright/test'
import { type Plugins, scriptInterfaceOf } from './plugins.ts'

interface OpenOptions {
  url: string
  closeModal?: boolean
  closeModalDescription?: string
  activeNativeNavigationForWebview?: boolean
}

const java = 'node_modules/@capgo/capacitor-inappbrowser/android/src/main/java/ee/forgr/capacitor_inappbrowser'
const webViewJava = `${java}/WebViewDialog.java`
const webViewSource = readFileSync(webViewJava, 'utf8')
const scriptIn = (source: string) => /"""\n([\s\S]*?)"""/.exec(source)?.[1] ?? ''
/** The script that the plug-in runs in every frame. */
const frameScript = scriptIn(readFileSync(`${java}/BlobScript.java`, 'utf8'))
/** The script that the plug-in runs in the page to get the data of a `blob:` address. */
const blobScript = scriptIn(webViewSource.slice(webViewSource.indexOf('void handleBlobDownloadFromPage')))
/** Without the patch, the app hears of an address only after the request. */
const asksBeforeSignOut = webViewSource.includes('"logout2"')
/** Without the patch, Java takes the address of a failed download from the page. */
const takesAddressFromPage = /void abortBlobDownload[\s\S]*optString\("sourceUrl"/.test(webViewSource)
/** Without the patch, a page can open windows at any time. */
const needsTapForWindow = !webViewSource.includes('setJavaScriptCanOpenWindowsAutomatically(true)')

/** Runs in every frame of an external page. */
function prepareFrame({
  scriptInterface,
  needsTapForWindow
}: {
  scriptInterface: string[]
  needsTapForWindow: boolean
}) {
  const phone = window as unknown as { callWebView: (name: string, message?: string) => void; tappedAt: number }
  const AndroidInterface = Object.fromEntries(
    scriptInterface.map((name) => [name, (message?: string) => phone.callWebView(name, message)])
  )
  const mobileApp = { postMessage: (message: object) => AndroidInterface.postMessage?.(JSON.stringify(message)) }
  const open = window.open.bind(window)
  Object.assign(window, {
    AndroidInterface,
    mobileApp,
    open: (...options: Parameters<typeof open>) =>
      navigator.userActivation.isActive || !needsTapForWindow ? open(...options) : null
  })
  addEventListener(
    'click',
    ({ isTrusted }) => {
      if (!isTrusted) return
      phone.tappedAt = Date.now()
      phone.callWebView('tap')
    },
    true
  )
  // Java hears of the address of another app, and the page stays. A browser would ask the player.
  navigation.addEventListener('navigate', (event) => {
    const { url } = event.destination
    if (/^(https?|data|blob|about):/.test(url)) return
    event.preventDefault()
    if (self === top || Date.now() - phone.tappedAt < 5000) phone.callWebView('openApp', url)
  })
}

/** Fakes the plug-in for external pages. Each is a page of the browser, and the app gets the events of the plug-in. */
export async function createWebViews(context: BrowserContext, notify: (event: string, data: object) => Promise<void>) {
  const open = new Map<string, { page: Page; options?: OpenOptions; isTapped: boolean }>()
  const send = (event: string, data: object) => notify(`CapgoInAppBrowser.${event}`, data)
  const uppermost = () => [...open].at(-1)

  /** Without `lastUrl`, the app itself has closed the page, and gets no event. */
  async function close(id: string, lastUrl?: string) {
    const view = open.get(id)
    if (!view) return
    open.delete(id)
    await view.page.close()
    if (lastUrl) await send('closeEvent', { id, url: lastUrl })
  }

  /** Each tap allows one download. */
  function spendTap(id: string): boolean {
    const view = open.get(id)
    const isTapped = view?.isTapped ?? false
    if (view) view.isTapped = false
    return isTapped
  }

  let blobDownload = { id: '', type: '' }

  /** The plug-in opens documents. It leaves pictures to the app, and refuses other files. */
  function handleDownload(id: string, sourceUrl: string, type = '') {
    const handledBy = /png|jpg|image/.test(type) ? 'app' : /pdf|txt/.test(type) ? 'external' : undefined
    if (!handledBy) return send('downloadFailed', { id, sourceUrl })
    return send('downloadCompleted', { id, sourceUrl, handledBy, localUrl: 'file:///cache/download.png' })
  }

  const handlers: Record<string, (id: string, message: string) => unknown> = {
    tap: (id) => {
      const view = open.get(id)
      if (view) view.isTapped = true
      return send('tap', { id })
    },
    openApp: (id, url) => send('customSchemeIntercepted', { id, url, opened: false }),
    postMessage: (id, message) => send('messageFromWebview', { ...JSON.parse(message), id }),
    close: (id) => close(id, 'about:blank'),
    startBlobDownload: (id, message) => {
      const { sessionId, mimeType } = JSON.parse(message)
      if (sessionId === blobDownload.id && spendTap(id)) blobDownload.type = mimeType
    },
    finishBlobDownload: (id) => {
      if (blobDownload.type) return handleDownload(id, 'blob:', blobDownload.type)
    },
    abortBlobDownload: (id, message) =>
      send('downloadFailed', { sourceUrl: 'blob:', ...(takesAddressFromPage && JSON.parse(message)), id })
  }
  await context.exposeBinding('callWebView', ({ page }, name: string, message = '') => {
    const [id] = [...open].find(([, view]) => view.page === page) ?? []
    if (id) return handlers[name]?.(id, message)
  })

  const isWeb = (request: Request) => /^(https?|data|blob):/.test(request.url())
  // Release builds allow no plain http.
  const isBlocked = (url: URL) => url.protocol === 'http:' && url.hostname.endsWith('.example')
  const isTapped = (frame: Frame) => frame.evaluate('Date.now() - self.tappedAt < 5000').catch(() => false)

  function connect(id: string, page: Page) {
    const isForPage = (request: Request) =>
      isWeb(request) && request.isNavigationRequest() && request.frame() === page.mainFrame()
    // What the app itself loads has no referrer.
    const signsOut = (request: Request) =>
      asksBeforeSignOut &&
      isForPage(request) &&
      /^[^?]*\/logout2?(\/|$)/.test(request.url()) &&
      Boolean(request.headers().referer)
    page
      .route(/logout/, (route) => (signsOut(route.request()) ? route.abort('aborted') : route.fallback()))
      // The browser has closed the window already, because it was opened only for a download.
      .catch(() => {})
    page.on('request', async (request) => {
      if (isForPage(request)) void send('browserPageLoadStart', { id })
      if (!isBlocked(new URL(request.url())) && !signsOut(request)) return
      const frame = request.frame()
      if (frame === page.mainFrame() || (await isTapped(frame))) handlers.openApp?.(id, request.url())
    })
    page.on('requestfailed', (request) => {
      if (isForPage(request)) void send('pageLoadError', { id })
    })
    page.on('framenavigated', (frame) => {
      if (frame === page.mainFrame()) void send('urlChangeEvent', { id, url: frame.url() })
    })
    page.on('load', () => void send('browserPageLoaded', { id }))
    page.on('download', (download) => {
      const sourceUrl = download.url()
      if (sourceUrl.startsWith('blob:')) {
        blobDownload = { id: randomUUID(), type: '' }
        const values = [sourceUrl, '', 'download', 0, 65536, blobDownload.id]
        void page.evaluate(blobScript.replace(/%[sd]/g, () => JSON.stringify(values.shift())))
      } else if (spendTap(id)) void handleDownload(id, sourceUrl, /^http.*\.(\w+)$/.exec(sourceUrl)?.[1])
    })
    page.on('popup', async (page) => {
      const windowId = randomUUID()
      open.set(windowId, { page, isTapped: true })
      await send('popupWindowOpened', { id: windowId, parentId: id })
      await send('urlChangeEvent', { id: windowId, url: page.url() })
      connect(windowId, page)
      // The window may have loaded already, or the browser may have closed it, because it was opened only for a download.
      await page.waitForLoadState().catch(() => {})
      if (!page.isClosed()) await send('browserPageLoaded', { id: windowId })
    })
  }

  // If the page closes before `goto` has ended, Playwright fails. So `goto` does not wait for the whole page.
  const load = (page: Page, url: string) => void page.goto(url, { waitUntil: 'commit' }).catch(() => {})

  const plugin: Plugins[string] = {
    openWebView: async (options: OpenOptions) => {
      const id = randomUUID()
      const page = await context.newPage()
      open.set(id, { page, options, isTapped: true })
      await page.addInitScript(frameScript)
      await page.addInitScript(prepareFrame, { scriptInterface: scriptInterfaceOf(webViewJava), needsTapForWindow })
      await page.route(isBlocked, (route) => route.abort('aborted'))
      connect(id, page)
      // Do not wait: the plug-in returns before the page has loaded.
      load(page, options.url)
      return { id }
    },
    executeScript: ({ id, code }) => open.get(id)?.page.evaluate(code),
    setUrl: ({ id, url }) => {
      const view = open.get(id)
      if (view) load(view.page, url)
    },
    goBack: ({ id }) => open.get(id)?.page.goBack(),
    close: ({ id }) => close(id)
  }

  return {
    plugin,
    /** The uppermost page. */
    page: () => uppermost()?.[1].page,
    isOpen: () => open.size > 0,
    /** The back button of the phone. If the page asks before it closes, the player confirms if `leave` is true. */
    async pressBack(leave: boolean) {
      const [id, view] = uppermost() ?? []
      if (!id || !view) return
      if (view.options?.closeModal ? leave : true) await close(id, view.page.url())
    },
    /** Android ends the process that renders the page. */
    async crash() {
      const [id = ''] = uppermost() ?? []
      await close(id, 'chrome://crash')
    },
    async endAll() {
      for (const { page } of open.values()) await page.close()
      open.clear()
    }
  }
}
