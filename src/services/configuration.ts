import { create } from 'zustand'
import { type Family, families } from '@/core/families.ts'
import { defaultLanguage, type LanguageRecord, languageTag, normaliseLanguageCode } from '@/core/languages.ts'
import { secureUrl } from '@/core/links.ts'
import type { RemoteConfig, VersionCheck } from '@/core/remoteConfig.ts'
import { type CommonViewData, commonViewDataFromJson, withoutPlayer } from '@/core/siteRecord.ts'
import { preference, savePreference } from './preferences.ts'

/** What stands between the player and the site; "open" when nothing does. */
export type AppStatus =
  | { kind: 'starting' }
  | { kind: 'open' }
  | { kind: 'offline' }
  | { kind: 'failed' }
  | { kind: 'unknownSite' }
  /** `begun` when the player has asked for the new version already. */
  | { kind: 'update'; begun?: true }
  | { kind: 'maintenance' }
  | { kind: 'gone'; message: string }

interface Configuration {
  appStatus: AppStatus
  /** Undefined until the configuration database, or the copy of the last start, has answered. */
  remote?: RemoteConfig
  site: CommonViewData
  version: VersionCheck
  language: LanguageRecord
  texts: Record<string, string>
}

export const useConfiguration = create<Configuration>()(() => ({
  appStatus: { kind: 'starting' },
  site: commonViewDataFromJson({}),
  version: { updateAvailable: false, updateRequired: false },
  language: defaultLanguage,
  texts: {}
}))

export const configuration = () => useConfiguration.getState()

export function setAppStatus(appStatus: AppStatus): void {
  useConfiguration.setState({ appStatus })
  if (appStatus.kind === 'starting' || appStatus.kind === 'offline') return
  const wasBlocked = appStatus.kind === 'open' ? undefined : 'true'
  if (preference('wasBlocked') !== wasBlocked) savePreference('wasBlocked', wasBlocked)
}

/** Takes what the site says about itself, and keeps it for the next start. */
export function setSite(found: CommonViewData): void {
  // Who does not say where the files are has not moved them.
  const base_file_url = found.baseFileUrl || configuration().site.baseFileUrl
  const site = found.baseFileUrl ? found : commonViewDataFromJson({ ...found.json, base_file_url })
  useConfiguration.setState({ site })
  // Writing the whole record takes a moment that the page can use better.
  setTimeout(() => savePreference('site', withoutPlayer(site)), 1000)
}

export const useSite = (): CommonViewData => useConfiguration((state) => state.site)

/** What the site's family has and others do not. */
export const useFamily = (): Family => useConfiguration((state) => families[state.remote?.merchant ?? 'brannock'])

export const useLocale = (): string =>
  useConfiguration((state) => languageTag(normaliseLanguageCode(state.language.code)))

/** Where the site's files are. A site that does not say has them at its own address. */
export const fileBase = ({ site, remote }: Pick<Configuration, 'site' | 'remote'> = configuration()): string =>
  site.baseFileUrl || (remote?.baseUrl ?? '').replace(/\/$/, '')

/** The address of a file of the site, or nothing while it is unknown where those are. `Picture` asks itself. */
export function fileUrl(path: string, base = fileBase()): string | undefined {
  if (path === '') return undefined
  // Some paths of the site lack their scheme, or have slashes too many.
  if (path.startsWith('//')) return `https:${path}`
  if (/^https?:/.test(path)) return path.replace(/^(https?:)\/+/, '$1//')
  return base === '' ? undefined : base + path
}

/** A link of the site as a whole address; what is no address stays as it is and leads nowhere. */
export function siteAddress(link: string): string {
  try {
    return new URL(link, configuration().remote?.baseUrl || undefined).href
  } catch {
    return link
  }
}

/** An address of the site as the app can load it. What opens in a browser keeps its own. */
export const loadableUrl = (url: string): string => secureUrl(url, configuration().remote?.baseUrl ?? '')

export const useFileUrl = (path = ''): string | undefined => fileUrl(path, useConfiguration(fileBase))
