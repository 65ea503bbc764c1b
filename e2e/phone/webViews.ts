import { randomUUID } from 'node:crypto'
import type { BrowserContext, Page, Request } from '@playwright/test'
import type { Answers } from './plugins.ts'

interface OpenOptions {
  url: string
  closeModal?: boolean
  closeModalDescription?: string
  activeNativeNavigationForWebview?: boolean
}

/** Pages of others in web views of their own, each a page of the browser that tells the app what the plug-in would tell. */
export function createWebViews(context: BrowserContext, notify: (event: string, data: object) => Promise<void>) {
  const open = new Map<string, { page: Page; options: OpenOptions }>()
  const tell = (event: string, data: object) => notify(`CapgoInAppBrowser.${event}`, data)
  const uppermost = () => [...open].at(-1)

  /** Without a `lastUrl` the app itself has closed the page, and gets no event. */
  async function close(id: string, lastUrl?: string) {
    const view = open.get(id)
    if (!view) return
    open.delete(id)
    await view.page.close()
    if (lastUrl) await tell('closeEvent', { id, url: lastUrl })
  }

  const answers: Answers[string] = {
    openWebView: async (options: OpenOptions) => {
      const id = randomUUID()
      const page = await context.newPage()
      open.set(id, { page, options })
      await page.exposeFunction('tellApp', (message: string) =>
        tell('messageFromWebview', { ...JSON.parse(message), id })
      )
      await page.addInitScript(() => {
        const { tellApp } = window as unknown as { tellApp: (message: string) => void }
        Object.assign(window, { mobileApp: { postMessage: (said: object) => tellApp(JSON.stringify(said)) } })
      })
      const isWeb = (request: Request) => /^(https?|data):/.test(request.url())
      const isForPage = (request: Request) =>
        isWeb(request) && request.isNavigationRequest() && request.frame() === page.mainFrame()
      // Release builds allow no plain http.
      const isBlocked = (url: URL) => url.protocol === 'http:' && url.hostname.endsWith('.example')
      await page.route(isBlocked, (route) => route.abort('aborted'))
      page.on('request', (request) => {
        if (isForPage(request)) void tell('browserPageLoadStart', { id })
        if (!isWeb(request) || isBlocked(new URL(request.url())))
          void tell('customSchemeIntercepted', { id, url: request.url(), opened: false })
      })
      page.on('requestfailed', (request) => {
        if (isForPage(request)) void tell('pageLoadError', { id })
      })
      page.on('framenavigated', (frame) => {
        if (frame === page.mainFrame()) void tell('urlChangeEvent', { id, url: frame.url() })
      })
      page.on('load', () => void tell('browserPageLoaded', { id }))
      // The web view stands at once, its page comes later.
      page.goto(options.url).catch(() => {})
      return { id }
    },
    executeScript: ({ id, code }) => open.get(id)?.page.evaluate(code),
    setUrl: ({ id, url }) => void open.get(id)?.page.goto(url),
    goBack: ({ id }) => open.get(id)?.page.goBack(),
    close: ({ id }) => close(id)
  }

  return {
    answers,
    /** The page that lies uppermost. */
    page: () => uppermost()?.[1].page,
    isOpen: () => open.size > 0,
    /** The phone's back button; where the page asks first, `leave` is what the player says. */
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
