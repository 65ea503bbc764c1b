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

const webViewJava =
  'node_modules/@capgo/capacitor-inappbrowser/android/src/main/java/ee/forgr/capacitor_inappbrowser/WebViewDialog.java'
const webViewSource = readFileSync(webViewJava, 'utf8')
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

  const handlers: Record<string, (id: string, message: string) => unknown> = {
    tap: (id) => {
      const view = open.get(id)
      if (view) view.isTapped = true
      return send('tap', { id })
    },
    postMessage: (id, message) => send('messageFromWebview', { ...JSON.parse(message), id }),
    close: (id) => close(id, 'about:blank'),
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
    page.on('request', async (request) => {
      if (isForPage(request)) void send('browserPageLoadStart', { id })
      if (isWeb(request) && !isBlocked(new URL(request.url()))) return
      const frame = request.frame()
      if (frame === page.mainFrame() || (await isTapped(frame)))
        void send('customSchemeIntercepted', { id, url: request.url(), opened: false })
    })
    page.on('requestfailed', (request) => {
      if (isForPage(request)) void send('pageLoadError', { id })
    })
    page.on('framenavigated', (frame) => {
      if (frame === page.mainFrame()) void send('urlChangeEvent', { id, url: frame.url() })
    })
    page.on('load', () => void send('browserPageLoaded', { id }))
    // Each tap allows one download. Java opens documents, and leaves everything else to the app.
    page.on('download', (download) => {
      const view = open.get(id)
      if (!view?.isTapped) return
      view.isTapped = false
      const sourceUrl = download.url()
      const isDocument = /\.(pdf|png|txt)$/.test(download.suggestedFilename()) && !sourceUrl.startsWith('data:')
      void send(isDocument ? 'downloadCompleted' : 'downloadFailed', { id, sourceUrl })
    })
    page.on('popup', async (page) => {
      const windowId = randomUUID()
      open.set(windowId, { page, isTapped: true })
      await send('popupWindowOpened', { id: windowId, parentId: id })
      await send('urlChangeEvent', { id: windowId, url: page.url() })
      connect(windowId, page)
    })
  }

  const plugin: Plugins[string] = {
    openWebView: async (options: OpenOptions) => {
      const id = randomUUID()
      const page = await context.newPage()
      open.set(id, { page, options, isTapped: true })
      await page.addInitScript(prepareFrame, { scriptInterface: scriptInterfaceOf(webViewJava), needsTapForWindow })
      await page.route(isBlocked, (route) => route.abort('aborted'))
      connect(id, page)
      // Do not wait: the plug-in returns before the page has loaded.
      page.goto(options.url).catch(() => {})
      return { id }
    },
    executeScript: ({ id, code }) => open.get(id)?.page.evaluate(code),
    setUrl: ({ id, url }) =>
      void open
        .get(id)
        ?.page.goto(url)
        .catch(() => {}),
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
