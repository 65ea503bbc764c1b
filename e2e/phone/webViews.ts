import { randomUUID } from 'node:crypto'
import type { BrowserContext, Page, Request } from '@playwright/test'
import type { Plugins } from './plugins.ts'

interface OpenOptions {
  url: string
  closeModal?: boolean
  closeModalDescription?: string
  activeNativeNavigationForWebview?: boolean
}

/** Fakes the plug-in for external pages. Each is a page of the browser, and the app gets the events of the plug-in. */
export function createWebViews(context: BrowserContext, notify: (event: string, data: object) => Promise<void>) {
  const open = new Map<string, { page: Page; options: OpenOptions }>()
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

  const plugin: Plugins[string] = {
    openWebView: async (options: OpenOptions) => {
      const id = randomUUID()
      const page = await context.newPage()
      open.set(id, { page, options })
      await page.exposeFunction('sendToApp', (message: string) =>
        send('messageFromWebview', { ...JSON.parse(message), id })
      )
      await page.addInitScript(() => {
        const { sendToApp } = window as unknown as { sendToApp: (message: string) => void }
        Object.assign(window, { mobileApp: { postMessage: (message: object) => sendToApp(JSON.stringify(message)) } })
      })
      const isWeb = (request: Request) => /^(https?|data):/.test(request.url())
      const isForPage = (request: Request) =>
        isWeb(request) && request.isNavigationRequest() && request.frame() === page.mainFrame()
      // Release builds allow no plain http.
      const isBlocked = (url: URL) => url.protocol === 'http:' && url.hostname.endsWith('.example')
      await page.route(isBlocked, (route) => route.abort('aborted'))
      page.on('request', (request) => {
        if (isForPage(request)) void send('browserPageLoadStart', { id })
        if (!isWeb(request) || isBlocked(new URL(request.url())))
          void send('customSchemeIntercepted', { id, url: request.url(), opened: false })
      })
      page.on('requestfailed', (request) => {
        if (isForPage(request)) void send('pageLoadError', { id })
      })
      page.on('framenavigated', (frame) => {
        if (frame === page.mainFrame()) void send('urlChangeEvent', { id, url: frame.url() })
      })
      page.on('load', () => void send('browserPageLoaded', { id }))
      // Do not wait: the plug-in returns before the page has loaded.
      page.goto(options.url).catch(() => {})
      return { id }
    },
    executeScript: ({ id, code }) => open.get(id)?.page.evaluate(code),
    setUrl: ({ id, url }) => void open.get(id)?.page.goto(url),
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
      if (view.options.closeModal ? leave : true) await close(id, view.options.url)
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
