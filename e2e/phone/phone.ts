import { randomUUID } from 'node:crypto'
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { type BrowserContext, test as base, expect, type Page } from '@playwright/test'
import { demoPassword } from '../../demo-site/players.ts'
import { type Client, createClient, createCookieJar, headersOf } from './client.ts'
import { bridgeScript, capacitor, createPlugins, createStores, installedPlugins, scriptInterfaceOf } from './plugins.ts'
import { createWebViews } from './webViews.ts'

/** The address of the files of an installed app. */
const home = 'https://localhost'
const portrait = { width: 360, height: 800 }

const proxyKey = randomUUID()

/** Capacitor's own script, after the objects that Android adds to the page. */
const capacitorScript = `if (window === top && location.origin === '${home}') {
  window.WEBVIEW_SERVER_URL = '${home}'
  window.Capacitor = { proxyKey: '${proxyKey}', Plugins: {}, PluginHeaders: ${JSON.stringify(installedPlugins())} }
  window.androidBridge = { postMessage: async (call) => androidBridge.onmessage({ data: await callPhone(call) }) }
  window.CapacitorHttpAndroidInterface = { isEnabled: () => true }
  ${bridgeScript}
}`

interface Call {
  callbackId: string
  pluginId: string
  methodName: string
  // biome-ignore lint/suspicious/noExplicitAny: each method has options of its own
  options: any
}

/** A phone on which the app is installed, in English. As on a real phone, the site has another origin than the app. */
async function makePhone(context: BrowserContext, siteUrl: string) {
  const cookies = createCookieJar()
  const client = createClient(cookies)
  const stores = createStores()
  stores.preferences.set('Language', JSON.stringify({ code: 'en', name: 'English' }))
  const listeners = new Map<string, string>()
  const world = `world=${randomUUID()}`
  let app: Page | undefined
  let hasNetwork = true
  let canRotate = true

  /** All user agents that the site has seen. */
  const userAgents = new Set<string>()

  const send: Client = async (request) => {
    if (!hasNetwork) throw Object.assign(new Error('Unable to resolve host'), { code: 'UnknownHostException' })
    const headers = headersOf(request)
    if (headers.has('is-mobile')) userAgents.add(headers.get('user-agent') ?? '')
    return client({ ...request, headers: { ...request.headers, cookie: world } })
  }

  /** Sends an event of a plug-in to the app, such as 'App.backButton'. */
  async function notify(event: string, data: object = {}) {
    for (const [callbackId, name] of listeners) {
      const message = { data: JSON.stringify({ callbackId, success: true, data }) }
      if (name === event)
        // Fails if the app has ended meanwhile.
        await app?.evaluate(`androidBridge.onmessage(${JSON.stringify(message)})`).catch(() => {})
    }
  }

  const webViews = await createWebViews(context, notify)
  const plugins = createPlugins(stores, cookies, send)
  Object.assign(plugins.CapgoInAppBrowser ?? {}, webViews.plugin)
  plugins.ScreenOrientation = {
    lock: async () => {
      canRotate = false
      await app?.setViewportSize(portrait)
    },
    unlock: () => {
      canRotate = true
    }
  }
  plugins.PageStorage = {
    deleteCookies: ({ url }) => cookies.delete(url),
    deleteAll: async ({ url }) => {
      cookies.deleteAllBut(url)
      // External pages have their cookies in the browser.
      await context.clearCookies()
      const [{ origins }, browser] = await Promise.all([context.storageState(), context.newCDPSession(app as Page)])
      for (const { origin } of origins)
        await browser.send('Storage.clearDataForOrigin', { origin, storageTypes: 'local_storage' })
    }
  }
  plugins.Network = {
    getStatus: () => ({ connected: hasNetwork, connectionType: hasNetwork ? 'wifi' : 'none' })
  }

  const calls: Pick<Call, 'pluginId' | 'methodName' | 'options'>[] = []

  async function handleCall({ callbackId, pluginId, methodName, options }: Call): Promise<string> {
    if (methodName === 'addListener') listeners.set(callbackId, `${pluginId}.${options.eventName}`)
    if (methodName === 'removeListener') listeners.delete(options.callbackId)
    // Listeners get no result, only events.
    if (methodName.endsWith('Listener')) return '{}'
    calls.push({ pluginId, methodName, options })
    try {
      const data = await plugins[pluginId]?.[methodName]?.(options)
      return JSON.stringify({ callbackId, success: true, data })
    } catch (failure) {
      const { message, code } = failure as Error & { code?: string }
      return JSON.stringify({ callbackId, success: false, error: { message, code } })
    }
  }

  await context.exposeBinding('callPhone', (_, call: string) => handleCall(JSON.parse(call)))
  // Without the patch, frames of other sites can set cookies.
  if (scriptInterfaceOf(`${capacitor}/java/com/getcapacitor/plugin/CapacitorCookies.java`).includes('setCookie'))
    await context.exposeFunction('setCookie', cookies.set)
  await context.addInitScript({ content: capacitorScript })
  // Requests that the browser itself sends to the site: for pictures, and for the pages of games.
  await context.route(`${siteUrl}/**`, async (route) => {
    const request = route.request()
    const headers = await request.allHeaders()
    const data = request.postData() ?? undefined
    const response = await send({ url: request.url(), method: request.method(), headers, data }).catch(() => undefined)
    if (response) await route.fulfill(decoded(response))
    else await route.abort('internetdisconnected')
  })
  await context.route(`${home}/**`, async (route) => {
    const { pathname, searchParams } = new URL(route.request().url())
    const file = join('dist', pathname === '/' ? 'index.html' : pathname)
    if (existsSync(file)) return route.fulfill({ path: file })
    // Frames of other sites do not know the key.
    if (pathname.startsWith('/_capacitor_http_interceptor_') && searchParams.get('key') !== proxyKey)
      return route.fulfill({ status: 403 })
    // The build for the demo site requests the configuration from the app's own address.
    const url = searchParams.get('u') ?? route.request().url().replace(home, siteUrl)
    const headers = await route.request().allHeaders()
    const response = await send({ url, method: route.request().method(), headers }).catch(() => undefined)
    if (response) return route.fulfill(decoded(response))
    return route.abort('internetdisconnected')
  })

  return {
    ...stores,
    /** The current cookies of the site. */
    cookies: () => cookies.all(siteUrl),
    plugins,
    /** All calls of plug-ins by the app. */
    calls,
    userAgents,
    notify,
    /** An event that is sent before the app listens gets lost. */
    hasListener: (event: string) => [...listeners.values()].includes(event),

    async startApp(): Promise<Page> {
      app = await context.newPage()
      await app.goto(home)
      return app
    },

    async endApp() {
      await webViews.endAll()
      await app?.close()
      listeners.clear()
      cookies.deleteSessionCookies()
    },

    /** The external page that covers the app, such as a game. */
    webPage: webViews.page,

    /** If an external page asks before it closes, the player confirms if `leave` is true. */
    pressBack: (leave = true) => (webViews.isOpen() ? webViews.pressBack(leave) : notify('App.backButton')),

    crashWebPage: webViews.crash,

    /** Turns the phone on its side. The screen rotates only if the app allows it. */
    async rotate() {
      const size = canRotate ? { width: portrait.height, height: portrait.width } : portrait
      await Promise.all([app, webViews.page()].map((page) => page?.setViewportSize(size)))
    },

    async setNetwork(isOnline: boolean) {
      hasNetwork = isOnline
      await context.setOffline(!isOnline)
      await notify('Network.networkStatusChange', plugins.Network?.getStatus?.({}) as object)
    },

    /** Lets cookies expire. */
    letHoursPass: cookies.letHoursPass,

    /** Changes the state of the demo site, as its page `/demo` does. */
    async setSite(state: object) {
      const headers = { 'Content-Type': 'application/json', cookie: world }
      await fetch(`${siteUrl}/demo`, { method: 'POST', headers, body: JSON.stringify(state) })
    }
  }
}

/** `fetch` has already decompressed the body, so these headers are no longer true. */
function decoded({ status, headers, body }: Awaited<ReturnType<Client>>) {
  const { 'content-encoding': _, 'content-length': __, ...rest } = headers
  return { status, headers: rest, body }
}

export type Phone = Awaited<ReturnType<typeof makePhone>>

/** For tests on a faked phone. `phone.startApp()` returns the page of the app. */
export const test = base.extend<{ phone: Phone }>({
  phone: async ({ context, baseURL }, use) => use(await makePhone(context, baseURL ?? ''))
})

export async function signIn(phone: Phone): Promise<Page> {
  const app = await phone.startApp()
  await app.getByRole('button', { name: 'Login', exact: true }).first().click()
  await app.getByLabel('User name').fill('demo')
  await app.getByLabel('Password', { exact: true }).fill(demoPassword)
  await app.getByRole('dialog').getByRole('button', { name: 'Login', exact: true }).click()
  await expect(app.getByText('IDR 2,450,000.00')).toBeVisible()
  return app
}

/** Starts a game from the page of its category. The home page has the same game. */
export async function startGame(app: Page): Promise<void> {
  await app.getByRole('button', { name: 'Live Casino' }).first().click()
  await app.getByRole('main', { name: 'Live Casino' }).getByRole('button', { name: 'Royal Baccarat' }).click()
  await app.getByRole('button', { name: 'Play now' }).click()
}

export { expect } from '@playwright/test'
