import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { answerToPage, type Client, type CookieJar, type PhoneRequest } from './client.ts'

const capacitor = 'node_modules/@capacitor/android/capacitor/src/main'
export const bridgeScript = readFileSync(`${capacitor}/assets/native-bridge.js`, 'utf8')

const methodsOf = (source: string) =>
  [...source.matchAll(/@PluginMethod(?:\(.*RETURN_(\w+)\))?\s[^;{}]*\s(?:void|fun) (\w+)\(/g)].map(
    ([, answer = 'PROMISE', name]) => ({ name, rtype: answer.toLowerCase() })
  )

/** The project's plug-ins with the methods that their Java or Kotlin has, as Capacitor tells them to the page. */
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

// biome-ignore lint/suspicious/noExplicitAny: what a plug-in is asked with is its own business
export type Answers = Record<string, Record<string, (options: any) => unknown>>

/** What stays on the phone when the app ends. */
export const createStores = () => ({
  preferences: new Map<string, string>(),
  secrets: new Map<string, unknown>(),
  /** How often the player was asked about notices, to which the second answer is yes. */
  notices: { asked: 0 }
})

/** What the plug-ins do, as far as the app can tell. A method that is not named does nothing, and answers with nothing. */
export function createPlugins(
  { preferences, secrets, notices }: ReturnType<typeof createStores>,
  cookies: CookieJar,
  client: Client
): Answers {
  const { name, appId: id, version, build } = JSON.parse(readFileSync('brands/demo.json', 'utf8'))
  const mayNotify = () => ({ display: ['prompt', 'prompt-with-rationale'][notices.asked] ?? 'granted' })
  return {
    App: { getInfo: () => ({ name, id, version, build: String(build) }) },
    AppLauncher: { openUrl: () => ({ completed: true }) },
    CapacitorCookies: {
      setCookie: ({ url, key, value, expires = '', path = '/' }) =>
        cookies.set(url, `${key}=${value}; expires=${expires}; path=${path}`),
      clearAllCookies: () => cookies.clear()
    },
    CapacitorHttp: { request: (request: PhoneRequest) => answerToPage(client, request) },
    CapgoInAppBrowser: {
      getCookies: ({ url }) => Object.fromEntries(cookies.all(url).map(({ name, value }) => [name, value]))
    },
    Media: { getAlbumsPath: () => ({ path: '/storage/emulated/0/Android/media' }) },
    LocalNotifications: {
      checkPermissions: mayNotify,
      requestPermissions: () => {
        notices.asked += 1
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
