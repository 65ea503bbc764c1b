import { create } from 'zustand'
import { type Family, families } from '@/core/families.ts'
import { defaultLanguage, type LanguageRecord, languageTag, normaliseLanguageCode } from '@/core/languages.ts'
import { secureUrl } from '@/core/links.ts'
import type { RemoteConfig, VersionCheck } from '@/core/remoteConfig.ts'
import { readSiteRecord, type SiteRecord, withoutPlayer } from '@/core/siteRecord.ts'
import { preference, savePreference } from './phone/preferences.ts'
import { closePopups } from './popups.ts'

/** Whether the site can be used. For every status but "open", `StatusPage` replaces the app. */
export type AppStatus =
  | { kind: 'starting' }
  | { kind: 'open' }
  | { kind: 'offline' }
  | { kind: 'failed' }
  | { kind: 'unknownSite' }
  /** `begun`: the player has already started the update. */
  | { kind: 'update'; begun?: true }
  | { kind: 'maintenance' }
  | { kind: 'gone'; message: string }

interface Configuration {
  appStatus: AppStatus
  /** Undefined until it is read from the configuration database or from the copy of the last start. */
  remote?: RemoteConfig
  siteRecord: SiteRecord
  version: VersionCheck
  language: LanguageRecord
  texts: Record<string, string>
}

export const useConfiguration = create<Configuration>()(() => ({
  appStatus: { kind: 'starting' },
  siteRecord: readSiteRecord({}),
  version: { updateAvailable: false, updateRequired: false },
  language: defaultLanguage,
  texts: {}
}))

export const configuration = () => useConfiguration.getState()

/** Whether a status page shows instead of the site. */
export const isBlocked = (): boolean => !['starting', 'open'].includes(configuration().appStatus.kind)

export function setAppStatus(appStatus: AppStatus): void {
  useConfiguration.setState({ appStatus })
  if (isBlocked()) closePopups()
  if (appStatus.kind === 'starting' || appStatus.kind === 'offline') return
  const wasBlocked = appStatus.kind === 'open' ? undefined : 'true'
  if (preference('wasBlocked') !== wasBlocked) savePreference('wasBlocked', wasBlocked)
}

/** Also saves the site record for the next start. */
export function setSiteRecord(found: SiteRecord): void {
  // If the response has no file address, keep the last one.
  const base_file_url = found.baseFileUrl || configuration().siteRecord.baseFileUrl
  const siteRecord = found.baseFileUrl ? found : readSiteRecord({ ...found.json, base_file_url })
  useConfiguration.setState({ siteRecord })
  // Saving the whole record takes a while, so the page renders first.
  setTimeout(() => savePreference('site', withoutPlayer(siteRecord)), 1000)
}

export const useSiteRecord = (): SiteRecord => useConfiguration((state) => state.siteRecord)

export const useFamily = (): Family => useConfiguration((state) => families[state.remote?.merchant ?? 'brannock'])

export const useLocale = (): string =>
  useConfiguration((state) => languageTag(normaliseLanguageCode(state.language.code)))

/** The address of the site's files. Without one of their own, they are at the address of the site. */
export const fileBase = (
  { siteRecord, remote }: Pick<Configuration, 'siteRecord' | 'remote'> = configuration()
): string => siteRecord.baseFileUrl || (remote?.baseUrl ?? '').replace(/\/$/, '')

/** The address of a file of the site. Undefined until `fileBase` is known. `Picture` calls this itself. */
export function fileUrl(path: string, base = fileBase()): string | undefined {
  if (path === '') return undefined
  // Some paths of the site have no scheme, or too many slashes.
  if (path.startsWith('//')) return `https:${path}`
  if (/^https?:/.test(path)) return path.replace(/^(https?:)\/+/, '$1//')
  return base === '' ? undefined : base + path
}

/** Completes a relative link of the site. An invalid link is returned as it is. */
export function siteAddress(link: string): string {
  try {
    return new URL(link, configuration().remote?.baseUrl || undefined).href
  } catch {
    return link
  }
}

/** An address as the app can load it: with https. Not needed for links that open in a browser. */
export const loadableUrl = (url: string): string => secureUrl(url, configuration().remote?.baseUrl ?? '')

export const useFileUrl = (path = ''): string | undefined => fileUrl(path, useConfiguration(fileBase))
