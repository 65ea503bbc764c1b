import { apiLanguageCode } from '@/core/languages.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import { checkAppVersion, type RemoteConfig, remoteConfigFromJson } from '@/core/remoteConfig.ts'
import { type CommonViewData, commonViewDataFromJson, nextLanguage } from '@/core/siteRecord.ts'
import { homeView } from '@/features/home/api.ts'
import { appInfo } from '@/services/appInfo.ts'
import { type AppStatus, configuration, setAppStatus, setSite, useConfiguration } from '@/services/configuration.ts'
import { startCookieSession } from '@/services/cookieSession.ts'
import { abortReads, fetchJson, NetworkError } from '@/services/fetchJson.ts'
import { chooseLanguage, hasChosenLanguage } from '@/services/language.ts'
import { preference, savePreference, storedRecord } from '@/services/preferences.ts'
import { queryClient } from '@/services/queryClient.ts'
import { fetchSite } from '@/services/reloadSite.ts'
import { isSignedIn, sessionId } from '@/services/session.ts'
import { fetchCsrfToken, headers, resetCsrfToken, SiteError } from '@/services/site.ts'
import { siteConfiguration } from './earlyConfiguration.ts'
import { applySiteTheme, fetchTheme } from './siteTheme.ts'

let running = false
let networkReturned = false
let nextCheck: ReturnType<typeof setTimeout> | undefined

/** Finds the site and opens it, or says what stands in the way. Called again for each new try. */
export async function findSite(retryDelay = 5000): Promise<void> {
  if (running) return
  running = true
  clearTimeout(nextCheck)
  nextCheck = undefined
  // Who was here before sees the site as it was, while the app finds out whether it still is.
  const { kind } = configuration().appStatus
  const inUse = kind === 'open' || (kind === 'starting' && navigator.onLine && isSiteKept())
  setAppStatus({ kind: inUse ? 'open' : 'starting' })
  let found: AppStatus
  do {
    networkReturned = false
    found = await search().catch((failure: Error): AppStatus => {
      console.warn(`The start failed: ${failure.name}`)
      return { kind: 'failed' }
    })
  } while (networkReturned && hasNoAnswer(found))
  running = false
  // Only what the site really says takes the place of a game or a form.
  if (inUse && hasNoAnswer(found))
    nextCheck = setTimeout(() => void findSite(Math.min(retryDelay * 2, 60_000)), retryDelay)
  // An answer of the site may have said more already: that it is closed, or gone.
  else if (!hasObstacle()) setAppStatus(found)
}

/** A try that is under way begins anew, and one that has failed is made again. */
export function onNetworkReturned(): void {
  networkReturned = true
  abortReads()
  if (configuration().appStatus.kind === 'offline' || nextCheck) void findSite()
}

const hasNoAnswer = ({ kind }: AppStatus) => kind === 'offline' || kind === 'failed'

/** Whoever was turned away the last time first hears whether the site is open again. */
const isSiteKept = () =>
  isOpen(configuration().site) && storedRecord('remoteConfig') !== undefined && !preference('wasBlocked')

const isOpen = ({ settings }: CommonViewData) => settings?.isOpen ?? false

const hasObstacle = () => !['starting', 'open'].includes(configuration().appStatus.kind)

const addressIn = (configured?: JsonRecord) => remoteConfigFromJson(configured).baseUrl

/** Whether a site answers at the address of this configuration, with whatever it has to say. */
async function hasSite({ baseUrl, dKey, xApiKey }: RemoteConfig): Promise<boolean> {
  const { 'X-CSRF-TOKEN': _, ...common } = headers(true)
  const init: RequestInit = { headers: { ...common, 'd-key': dKey, 'x-api-key': xApiKey }, credentials: 'omit' }
  const found = await fetchJson(`${baseUrl}getCommonViewData`, init, 10_000).catch(() => undefined)
  return found?.body !== undefined
}

async function search(): Promise<AppStatus> {
  const session = sessionId()
  const stored = storedRecord('remoteConfig')
  const kept = addressIn(stored) ? stored : undefined
  // Most starts find the site where it was, so it is asked while the configuration is still on its way.
  const early = kept && visitSite(kept)
  const answer = await siteConfiguration().catch((failure: Error) => failure)
  // A damaged configuration does not replace the last good one.
  const found = addressIn(record(answer)) ? record(answer) : kept
  if (!found) return { kind: answer instanceof NetworkError ? 'offline' : 'unknownSite' }

  let remote = remoteConfigFromJson(found)
  const version = checkAppVersion(remote, await appInfo())
  useConfiguration.setState({ version })
  if (version.updateRequired) {
    useConfiguration.setState({ remote })
    return { kind: 'update' }
  }
  // Neither does one with an address at which nobody answers.
  const isInVain = kept !== undefined && addressIn(kept) !== remote.baseUrl && !(await hasSite(remote))
  const configured = isInVain ? kept : found
  remote = remoteConfigFromJson(configured)
  const moved = JSON.stringify(configured) !== JSON.stringify(kept)
  if (moved) {
    savePreference('remoteConfig', configured)
    const isOther = remote.merchant !== configuration().remote?.merchant
    // What the old address has answered, or still owes, does not count any more.
    void queryClient.cancelQueries().then(() => queryClient.invalidateQueries())
    if (hasObstacle() || isOther) setAppStatus({ kind: 'starting' })
  }
  return openSite(await (moved ? visitSite(configured) : early), session)
}

/** The site's record, or why there is none. Meanwhile comes what the home page needs whatever the site answers. */
async function visitSite(configured: unknown): Promise<unknown> {
  const remote = remoteConfigFromJson(configured)
  const hasMoved = (configuration().remote?.baseUrl ?? remote.baseUrl) !== remote.baseUrl
  useConfiguration.setState({ remote })
  void fetchTheme()
  startCookieSession(remote.baseUrl, isSignedIn())
  if (hasMoved) void resetCsrfToken()
  const answer = fetchSite().catch((failure: unknown) => failure)
  void queryClient.prefetchQuery(homeView)
  return answer
}

async function openSite(answer: unknown, session: number): Promise<AppStatus> {
  if (answer instanceof SiteError && answer.status === 0) return { kind: 'offline' }
  if (answer instanceof Error) return { kind: 'failed' }
  const found = commonViewDataFromJson(answer)
  if (!found.settings) return { kind: 'maintenance' }

  const asked = configuration().language
  const language = nextLanguage(found, hasChosenLanguage() ? asked : undefined)
  if (language) await chooseLanguage(language)
  if (language && apiLanguageCode(language) !== apiLanguageCode(asked)) {
    // The site has answered in the old one.
    void queryClient.invalidateQueries()
    return openSite(await fetchSite().catch(() => answer), session)
  }
  // Who has signed in meanwhile knows better: part of the answer is meant for one player, or for visitors.
  const isNews = session === sessionId() && JSON.stringify(found.json) !== JSON.stringify(configuration().site.json)
  if (isNews) setSite(found)
  await applySiteTheme()
  // A closed site has still said whose it is and how to reach it.
  if (!isOpen(found)) return { kind: 'maintenance' }
  if (!isSignedIn()) void fetchCsrfToken()
  return { kind: 'open' }
}
