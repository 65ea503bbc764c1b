import { apiLanguageCode } from '@/core/languages.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import { checkAppVersion, type RemoteConfig, readRemoteConfig } from '@/core/remoteConfig.ts'
import { nextLanguage, readSiteRecord, type SiteRecord } from '@/core/siteRecord.ts'
import { timeSince } from '@/core/timeSince.ts'
import { homeView } from '@/features/home/api.ts'
import {
  type AppStatus,
  configuration,
  isBlocked,
  setAppStatus,
  setSiteRecord,
  useConfiguration
} from '@/services/configuration.ts'
import { chooseLanguage, hasChosenLanguage } from '@/services/language.ts'
import { appInfo } from '@/services/phone/appInfo.ts'
import { preference, savePreference, storedRecord } from '@/services/phone/preferences.ts'
import { profile } from '@/services/profile.ts'
import { queryClient } from '@/services/queryClient.ts'
import { refetchAll, refetchFailed } from '@/services/refresh.ts'
import { fetchSite } from '@/services/reloadSite.ts'
import { isSignedIn, sessionId } from '@/services/session.ts'
import { startCookieSession } from '@/services/site/cookieSession.ts'
import { abortRepeatable, fetchJson, NetworkError } from '@/services/site/fetchJson.ts'
import { fetchCsrfToken, resetCsrfToken } from '@/services/site/siteRequest.ts'
import { publicHeaders } from '@/services/site/siteTransport.ts'
import { SessionLost, SiteError } from '@/services/siteErrors.ts'
import { siteConfiguration } from './earlyConfiguration.ts'
import { applySiteTheme, fetchTheme } from './siteTheme.ts'

let isRunning = false
/** The responses to the current attempt may be missing or outdated. */
let isRestarted = false
let nextAttempt: ReturnType<typeof setTimeout> | undefined

/** Finds the site and opens it, or shows why that is not possible. Each new attempt calls this again. */
export async function findSite(retryDelay = 5000): Promise<void> {
  clearTimeout(nextAttempt)
  nextAttempt = undefined
  // If the site is cached, the player can use it while the app checks whether it is still up to date.
  const { kind } = configuration().appStatus
  const isUsable = kind === 'open' || (kind === 'starting' && navigator.onLine && canShowCachedSite())
  setAppStatus({ kind: isUsable ? 'open' : 'starting' })
  if (isRunning) {
    restartAttempt()
    return
  }
  isRunning = true
  let status: AppStatus
  do {
    isRestarted = false
    status = await connect().catch((failure: Error): AppStatus => {
      console.warn(`The start failed: ${failure.name}`)
      return { kind: 'failed' }
    })
  } while (isRestarted && status.kind !== 'open')
  isRunning = false
  // A missing response must not interrupt a game or a form, so the app tries again in the background.
  if (configuration().appStatus.kind === 'open' && isWithoutResponse(status)) tryLater(retryDelay)
  // The response to another request may have closed the site meanwhile, for example for maintenance.
  else if (!isBlocked()) setAppStatus(status)
  // Phones often need some seconds after a pause until the network is there.
  if (status.kind === 'open') refetchFailed()
}

let searchedAt = 0
let searchPause = 60_000

/**
 * Call this if the site may have moved. Mostly it has not, and only one of its responses is missing, so the pauses double as
 * long as that lasts.
 */
export function searchSite(): void {
  const elapsed = timeSince(searchedAt)
  if (isRunning || nextAttempt || elapsed < searchPause) return
  searchedAt = Date.now()
  searchPause = elapsed > searchPause * 3 ? 60_000 : Math.min(searchPause * 2, 60 * 60_000)
  void findSite()
}

function restartAttempt(): void {
  isRestarted = true
  abortRepeatable()
}

function tryLater(delay: number): void {
  nextAttempt = setTimeout(() => {
    // On a status page, the player may be downloading a new version.
    if (isBlocked()) tryLater(delay)
    else void findSite(Math.min(delay * 2, 60_000))
  }, delay)
}

/** Restarts a pending attempt, and repeats a failed one. */
export function reconnect(): void {
  restartAttempt()
  const { kind } = configuration().appStatus
  if (kind === 'offline' || (kind === 'open' && nextAttempt)) void findSite()
}

const isWithoutResponse = ({ kind }: AppStatus) => kind === 'offline' || kind === 'failed'

/** Not if the last start ended on a status page, such as maintenance. */
const canShowCachedSite = () =>
  isOpen(configuration().siteRecord) && storedRecord('remoteConfig') !== undefined && !preference('wasBlocked')

const isOpen = ({ settings }: SiteRecord) => settings?.isOpen ?? false

const addressIn = (json?: JsonRecord) => readRemoteConfig(json).baseUrl

/** Whether there is a site at the address of this configuration. A response with an error shows that too. */
async function hasSite({ baseUrl, dKey, xApiKey }: RemoteConfig): Promise<boolean> {
  const headers = { ...publicHeaders(), 'd-key': dKey, 'x-api-key': xApiKey }
  const init: RequestInit = { headers, credentials: 'omit' }
  const response = await fetchJson(`${baseUrl}getCommonViewData`, init, 10_000).catch(() => undefined)
  return response?.body !== undefined
}

async function connect(): Promise<AppStatus> {
  const session = sessionId()
  const stored = storedRecord('remoteConfig')
  const cached = addressIn(stored) ? stored : undefined
  // The configuration rarely changes, so the request to the site does not wait for it.
  const earlyResponse = cached && requestSite(cached)
  const response = await siteConfiguration().catch((failure: Error) => failure)
  // A configuration without a valid address is damaged and does not replace the cached one.
  const latest = addressIn(record(response)) ? record(response) : cached
  if (!latest) return { kind: response instanceof NetworkError ? 'offline' : 'unknownSite' }

  const remote = readRemoteConfig(latest)
  const version = checkAppVersion(remote, await appInfo())
  useConfiguration.setState({ version })
  if (version.updateRequired) {
    useConfiguration.setState({ remote })
    return { kind: 'update' }
  }
  // If no site responds at a new address, the cached configuration stays too.
  const isUnreachable = cached !== undefined && addressIn(cached) !== remote.baseUrl && !(await hasSite(remote))
  const chosen = isUnreachable ? cached : latest
  if (JSON.stringify(chosen) === JSON.stringify(cached)) return openSite(await earlyResponse, session)

  savePreference('remoteConfig', chosen)
  const isOtherFamily = readRemoteConfig(chosen).merchant !== configuration().remote?.merchant
  // Responses from the old address do not count any more, whether they have arrived or are pending.
  void refetchAll()
  // This includes a response that has closed the site. Another family has another home page, so show the splash first.
  if (isBlocked() || isOtherFamily) setAppStatus({ kind: 'starting' })
  return openSite(await requestSite(chosen), session)
}

/**
 * Fetches the site record, and at the same time the theme and the data of the home page. Resolves with the error if the
 * site record cannot be fetched, because the caller may not be waiting for it yet.
 */
async function requestSite(json: JsonRecord): Promise<unknown> {
  const remote = readRemoteConfig(json)
  const hasMoved = (configuration().remote?.baseUrl ?? remote.baseUrl) !== remote.baseUrl
  useConfiguration.setState({ remote })
  void fetchTheme()
  startCookieSession(remote.baseUrl)
  if (hasMoved) void resetCsrfToken()
  // The first request goes alone, and the site record is large: the balance would wait long for it.
  if (isSignedIn()) void queryClient.prefetchQuery(profile)
  const response = fetchSite()
    // The session has ended, so the player continues as a visitor.
    .catch((failure: unknown) => (failure instanceof SessionLost ? fetchSite() : failure))
    .catch((failure: unknown) => failure)
  void queryClient.prefetchQuery(homeView)
  return response
}

async function openSite(response: unknown, session: number): Promise<AppStatus> {
  if (response instanceof SiteError && response.status === 0) return { kind: 'offline' }
  if (response instanceof Error) return { kind: 'failed' }
  const siteRecord = readSiteRecord(response)
  if (!siteRecord.settings) return { kind: 'maintenance' }

  const oldLanguage = configuration().language
  const language = nextLanguage(siteRecord, hasChosenLanguage() ? oldLanguage : undefined)
  if (language) await chooseLanguage(language)
  if (language && apiLanguageCode(language) !== apiLanguageCode(oldLanguage)) {
    // The site has responded in the old language.
    void refetchAll()
    return openSite(await fetchSite().catch(() => response), session)
  }
  // Ignore the response if somebody has signed in or out meanwhile: parts of it depend on the player.
  const isUpdate =
    session === sessionId() && JSON.stringify(siteRecord.json) !== JSON.stringify(configuration().siteRecord.json)
  if (isUpdate) setSiteRecord(siteRecord)
  await applySiteTheme()
  // A closed site can send its settings too: its logo, theme and contacts show on the status page.
  if (!isOpen(siteRecord)) return { kind: 'maintenance' }
  if (!isSignedIn()) void fetchCsrfToken()
  return { kind: 'open' }
}
