import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Client, type CookieJar, type PhoneRequest, requestForPage } from './client.ts'

export const capacitor = 'node_modules/@capacitor/android/capacitor/src/main'
export const bridgeScript = readFileSync(`${capacitor}/assets/native-bridge.js`, 'utf8')

/** The functions that a Java class offers to the scripts of all frames of a page, also to those of other sites. */
export const scriptInterfaceOf = (file: string): string[] =>
  [...readFileSync(file, 'utf8').matchAll(/@JavascriptInterface\s+public \w+ (\w+)/g)].map(([, name = '']) => name)

const methodsOf = (source: string) =>
  [...source.matchAll(/@PluginMethod(?:\(.*RETURN_(\w+)\))?\s[^;{}]*\s(?:void|fun) (\w+)\(/g)].map(
    ([, returnType = 'PROMISE', name]) => ({ name, rtype: returnType.toLowerCase() })
  )

/**
 * The plug-ins of the project and their methods, read from their Java and Kotlin code. Capacitor gives this list to the
 * page.
 */
export function installedPlugins() {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
  const common = methodsOf(readFileSync(`${capacitor}/java/com/getcapacitor/Plugin.java`, 'utf8'))
  const folders = Object.keys(dependencies).map((name) => `node_modules/${name}/android/src/main`)
  return [`${capacitor}/java/com/getcapacitor/plugin`, ...folders.filter(existsSync)].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.(java|kt)$/.test(file))
      .flatMap((file) => {
        const source = readFileSync(join(folder, file), 'utf8')
        const [, name, type] =
          /@CapacitorPlugin(?:\(\s*name = "(\w+)")?[\s\S]*?class (\w+) (?:extends|:) Plugin\b/.exec(source) ?? []
        return type ? [{ name: name ?? type, methods: [...common, ...methodsOf(source)] }] : []
      })
  )
}

// biome-ignore lint/suspicious/noExplicitAny: each method has options of its own
export type Plugins = Record<string, Record<string, (options: any) => unknown>>

/** The data that stays on the phone when the app ends. */
export const createStores = () => ({
  preferences: new Map<string, string>(),
  secrets: new Map<string, unknown>(),
  /** How often the player was asked for the permission to show notifications. The player agrees the second time. */
  notificationRequests: { count: 0 }
})

/** The faked plug-ins. All other methods do nothing and return nothing. */
export function createPlugins(
  { preferences, secrets, notificationRequests }: ReturnType<typeof createStores>,
  cookies: CookieJar,
  client: Client
): Plugins {
  const { name, appId: id, version, build } = JSON.parse(readFileSync('brands/demo.json', 'utf8'))
  const mayNotify = () => ({ display: ['prompt', 'prompt-with-rationale'][notificationRequests.count] ?? 'granted' })
  return {
    App: { getInfo: () => ({ name, id, version, build: String(build) }) },
    AppLauncher: { openUrl: () => ({ completed: true }) },
    CapacitorCookies: {
      setCookie: ({ url, key, value, expires = '', path = '/' }) =>
        cookies.set(url, `${key}=${value}; expires=${expires}; path=${path}`)
    },
    CapacitorHttp: { request: (request: PhoneRequest) => requestForPage(client, request) },
    CapgoInAppBrowser: {
      getCookies: ({ url }) => Object.fromEntries(cookies.all(url).map(({ name, value }) => [name, value]))
    },
    Media: { getAlbumsPath: () => ({ path: '/storage/emulated/0/Android/media' }) },
    LocalNotifications: {
      checkPermissions: mayNotify,
      requestPermissions: () => {
        notificationRequests.count += 1
        return mayNotify()
      }
    },
    Network: { getStatus: () => ({ connected: true, connectionType: 'wifi' }) },
    Preferences: {
      keys: () => ({ keys: [...preferences.keys()] }),
      get: ({ key }) => ({ value: preferences.get(key) ?? null }),
      set: ({ key, value }) => void preferences.set(key, value),
      remove: ({ key }) => void preferences.delete(key)
    },
    SecureStorage: {
      internalGetItem: ({ prefixedKey }) => ({ data: secrets.get(prefixedKey) ?? null }),
      internalSetItem: ({ prefixedKey, data }) => void secrets.set(prefixedKey, data),
      internalRemoveItem: ({ prefixedKey }) => ({ success: secrets.delete(prefixedKey) })
    }
  }
}
