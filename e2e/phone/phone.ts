import { randomUUID } from 'node:crypto'
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { type BrowserContext, test as base, expect, type Page } from '@playwright/test'
import { demoPassword } from '../../demo-site/players.ts'
import { type Client, createClient, createCookieJar, headersOf } from './client.ts'
import { bridgeScript, createPlugins, createStores, installedPlugins } from './plugins.ts'
import { createWebViews } from './webViews.ts'

/** Where an installed app finds its own files. */
const home = 'https://localhost'
const upright = { width: 360, height: 800 }

/** Capacitor's own script, and before it what the phone gives the page. */
const whatCapacitorAdds = `if (window === top && location.origin === '${home}') {
  window.WEBVIEW_SERVER_URL = '${home}'
  window.Capacitor = { Plugins: {}, PluginHeaders: ${JSON.stringify(installedPlugins())} }
  window.androidBridge = { postMessage: async (call) => androidBridge.onmessage({ data: await callPhone(call) }) }
  window.CapacitorHttpAndroidInterface = window.CapacitorCookiesAndroidInterface = { isEnabled: () => true }
  ${bridgeScript}
}`

interface Call {
  callbackId: string
  pluginId: string
  methodName: string
  // biome-ignore lint/suspicious/noExplicitAny: what a plug-in is asked with is its own business
  options: any
}

/** A phone with the app on it, in English. Its stand-in site lies at another origin. */
async function makePhone(context: BrowserContext, siteUrl: string) {
  const cookies = createCookieJar()
  const client = createClient(cookies)
  const stores = createStores()
  stores.preferences.set('Language', JSON.stringify({ code: 'en', name: 'English' }))
  const listeners = new Map<string, string>()
  const world = `world=${randomUUID()}`
  let app: Page | undefined
  let hasNetwork = true
  let mayTurn = true

  /** As whom the phone has come to its site. */
  const userAgents = new Set<string>()

  const send: Client = async (request) => {
    if (!hasNetwork) throw Object.assign(new Error('Unable to resolve host'), { code: 'UnknownHostException' })
    const headers = headersOf(request)
    if (headers.has('is-mobile')) userAgents.add(headers.get('user-agent') ?? '')
    return client({ ...request, headers: { ...request.headers, cookie: world } })
  }

  /** Tells the app what happens on the phone, such as 'App.backButton'. */
  async function notify(event: string, data: object = {}) {
    for (const [callbackId, awaited] of listeners) {
      const message = { data: JSON.stringify({ callbackId, success: true, data }) }
      if (awaited === event)
        // An app that has ended hears nothing.
        await app?.evaluate(`androidBridge.onmessage(${JSON.stringify(message)})`).catch(() => {})
    }
  }

  const webViews = createWebViews(context, notify)
  const plugins = createPlugins(stores, cookies, send)
  Object.assign(plugins.CapgoInAppBrowser ?? {}, webViews.answers)
  plugins.ScreenOrientation = {
    lock: async () => {
      mayTurn = false
      await app?.setViewportSize(upright)
    },
    unlock: () => {
      mayTurn = true
    }
  }
  plugins.Network = {
    getStatus: () => ({ connected: hasNetwork, connectionType: hasNetwork ? 'wifi' : 'none' })
  }

  const calls: Pick<Call, 'pluginId' | 'methodName' | 'options'>[] = []

  async function answerCall({ callbackId, pluginId, methodName, options }: Call): Promise<string> {
    if (methodName === 'addListener') listeners.set(callbackId, `${pluginId}.${options.eventName}`)
    if (methodName === 'removeListener') listeners.delete(options.callbackId)
    // Listeners hear of events only.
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

  await context.exposeBinding('callPhone', (_, call: string) => answerCall(JSON.parse(call)))
  await context.addInitScript({ content: whatCapacitorAdds })
  // What the app and its pages ask the site for by themselves: pictures, and the pages of games.
  await context.route(`${siteUrl}/**`, async (route) => {
    const request = route.request()
    const headers = await request.allHeaders()
    const data = request.postData() ?? undefined
    const answer = await send({ url: request.url(), method: request.method(), headers, data }).catch(() => undefined)
    if (answer) await route.fulfill(toBrowser(answer))
    else await route.abort('internetdisconnected')
  })
  await context.route(`${home}/**`, async (route) => {
    const { pathname, searchParams } = new URL(route.request().url())
    const file = join('dist', pathname === '/' ? 'index.html' : pathname)
    if (existsSync(file)) return route.fulfill({ path: file })
    // A build for the stand-in site looks for its configuration at its own address.
    const url = searchParams.get('u') ?? route.request().url().replace(home, siteUrl)
    const headers = await route.request().allHeaders()
    const answer = await send({ url, method: route.request().method(), headers }).catch(() => undefined)
    if (answer) return route.fulfill(toBrowser(answer))
    return route.abort('internetdisconnected')
  })

  return {
    ...stores,
    /** The site's cookies that the phone has now. */
    cookies: () => cookies.all(siteUrl),
    plugins,
    /** What the app has asked of the plug-ins. */
    calls,
    userAgents,
    notify,

    async startApp(): Promise<Page> {
      app = await context.newPage()
      await app.goto(home)
      return app
    },

    async endApp() {
      await webViews.endAll()
      await app?.close()
      listeners.clear()
      cookies.endSessions()
    },

    /** The page of others that lies over the app: a game, a chat, a way to pay. */
    webPage: webViews.page,

    /** Pages that ask before they close are told `leave`. */
    pressBack: (leave = true) => (webViews.isOpen() ? webViews.pressBack(leave) : notify('App.backButton')),

    crashWebPage: webViews.crash,

    /** Lays the phone on its side. The screen follows if it may. */
    async turn() {
      const size = mayTurn ? { width: upright.height, height: upright.width } : upright
      await Promise.all([app, webViews.page()].map((page) => page?.setViewportSize(size)))
    },

    async setNetwork(isThere: boolean) {
      hasNetwork = isThere
      await context.setOffline(!isThere)
      await notify('Network.networkStatusChange', plugins.Network?.getStatus?.({}) as object)
    },

    /** Puts the stand-in site into another state, as its page `/demo` does. */
    async setSite(wanted: object) {
      const headers = { 'Content-Type': 'application/json', cookie: world }
      await fetch(`${siteUrl}/demo`, { method: 'POST', headers, body: JSON.stringify(wanted) })
    }
  }
}

/** What the phone's client has answered, as the browser takes it: without the form in which it has travelled. */
function toBrowser({ status, headers, body }: Awaited<ReturnType<Client>>) {
  const { 'content-encoding': _, 'content-length': __, ...rest } = headers
  return { status, headers: rest, body }
}

export type Phone = Awaited<ReturnType<typeof makePhone>>

/** A journey on a faked phone; `phone.startApp()` gives its page. */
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

export { expect } from '@playwright/test'
