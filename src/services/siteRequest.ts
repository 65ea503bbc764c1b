import { isSessionLost, isTokenRefused, mayMeanClosedSite, messageOf } from '@/core/envelope.ts'
import { apiLanguageCode, normaliseLanguageCode } from '@/core/languages.ts'
import { record, text } from '@/core/read.ts'
import { commonViewDataFromJson } from '@/core/siteRecord.ts'
import { configuration, isBlocked, setAppStatus } from './configuration.ts'
import { endCookieSession, inCookieSession } from './cookieSession.ts'
import { backUpCookies } from './cookies.ts'
import { fetchJson, NetworkError } from './fetchJson.ts'
import { captureForm } from './formBackup.ts'
import { type Change, whilePending } from './pendingChanges.ts'
import { onPhone } from './platform.ts'
import { useRoute } from './route.ts'
import { onSessionChange, onSessionLost, sessionId, useSession } from './session.ts'
import { HandledError, NoConnection, NoResponse, ResponseTimeout, SessionLost, SiteError } from './siteErrors.ts'

// One request to the site, and what any response can say: that the CSRF token is too old, that the session has ended, or
// that the site is closed. The browser or Capacitor handles the cookies, this file handles the token.

export type Fields = Record<string, unknown> | FormData

export const isForm = (fields?: Fields): fields is FormData => fields instanceof FormData

interface Options {
  fields?: Fields
  /** Absent for a request that only reads. A change of network aborts only those. */
  change?: Change
  /** The app sends the request by itself, and again later. If it is refused, the session goes on. */
  isBackground?: boolean
}

export interface SiteResponse {
  status: number
  body: unknown
  /** A part of the site is under maintenance, so the response is no success. */
  isMaintenance: boolean
}

/** In milliseconds. It includes the wait for the cookie session and the CSRF token. */
const timeout = 30_000

/** In milliseconds, for the pictures of a form on a slow line with 8 kB/s. */
const uploadTime = (fields?: Fields): number =>
  isForm(fields)
    ? [...fields.values()].reduce((time, value) => time + (value instanceof File ? value.size / 8 : 0), 0)
    : 0

/** The session that makes a request, and the time at which it gives up. */
const currentCaller = () => ({ ...useSession.getState(), deadline: performance.now() + timeout })

export async function request(method: 'GET' | 'POST', path: string, options: Options = {}): Promise<SiteResponse> {
  const { change, isBackground = false } = options
  const caller = currentCaller()
  if (method === 'POST') await ensureCsrfToken(caller.id)
  let response = await send(method, path, options, caller)
  // The site has refused the request unread, so it can be sent once more.
  if (method === 'POST' && isRefusedToken(response)) {
    await replaceCsrfToken(caller.id)
    response = await send(method, path, options, { ...caller, deadline: performance.now() + timeout })
  }
  const { session, status, body } = response
  const { message } = record(body)
  void backUpCookies(configuration().remote?.baseUrl ?? '')
  if (method === 'POST' && isRefusedToken(response)) {
    token = {}
    if (isBackground) throw new SiteError('Something went wrong!', { status, isUnexplained: true })
    onSessionLost(sessionEnded, session)
    if (caller.player) throw new SessionLost()
    throw new SiteError('Page expired due to inactivity. Please refresh page and try again.', { status })
  }
  const isLost = isSessionLost(status, text(message))
  if (isLost) onSessionLost(/\s/.test(text(message).trim()) ? text(message) : sessionEnded, session)
  // The result belongs to the session that made the request. The message that the session has ended is no result.
  const checkSession = () => {
    if (caller.player && (isLost || caller.id !== sessionId())) throw new SessionLost(!isLost && change !== undefined)
  }
  checkSession()
  if (status === 410) {
    setAppStatus({ kind: 'gone', message: text(message) })
    throw new HandledError('Something went wrong!', { status })
  }
  const isMaintenance = path !== recordPath && mayMeanClosedSite(body, status)
  if (isMaintenance && (await isSiteClosed())) {
    // The status page replaces the form until the site is open again. Below a payment page, the form has already been sent.
    if (!isBlocked() && useRoute.getState().overlay !== 'webPage') captureForm()
    setAppStatus({ kind: 'maintenance' })
    throw new HandledError('Something went wrong!', { status })
  }
  checkSession()
  if (body === undefined) {
    console.warn(`${method} ${path.split('?')[0]}: ${status}, unreadable`)
    // With a status from 400 to 499, the site has refused the request.
    const ErrorClass = status >= 400 && status <= 499 ? SiteError : NoResponse
    throw new ErrorClass('Something went wrong!', { status, isUnexplained: true })
  }
  return { status, body, isMaintenance }
}

async function send(
  method: string,
  path: string,
  { fields, change }: Options,
  caller: ReturnType<typeof currentCaller>
) {
  const baseUrl = configuration().remote?.baseUrl
  if (!baseUrl) throw new SiteError('Something went wrong!')
  return inCookieSession(async () => {
    const session = sessionId()
    // Never send a request of one player in the session of the next.
    if (caller.player && caller.id !== session) throw new SessionLost()
    const remainingTime = Math.max(0, caller.deadline - performance.now()) + uploadTime(fields)
    const response = fetchJson(baseUrl + path.replace(/^\//, ''), requestInit(method, fields), remainingTime, !change)
    return { session, isVisitor: !caller.player, ...(await whilePending(change, response)) }
  }).catch((failure: Error) => {
    if (!(failure instanceof NetworkError)) throw failure
    console.warn(`${method} ${path.split('?')[0]}: ${failure.message}`)
    const mayHaveArrived = failure.message === 'TimeoutError' || failure.mayHaveArrived
    // The message about the end of the session has told the player. The next player must not read it.
    if (caller.player && caller.id !== sessionId()) throw new SessionLost(mayHaveArrived)
    if (!mayHaveArrived) throw new NoConnection()
    const ErrorClass = failure.message === 'TimeoutError' ? ResponseTimeout : NoResponse
    throw new ErrorClass('Please check your network connectivity and try again')
  })
}

function requestInit(method: string, fields?: Fields): RequestInit {
  const form = isForm(fields)
  return {
    method,
    headers: headers(!form),
    body: form ? fields : fields && JSON.stringify(fields),
    credentials: 'include',
    // By default, browsers cache a response with status 410 for ever.
    cache: 'no-store'
  }
}

export function headers(json: boolean): Record<string, string> {
  const { remote, language } = configuration()
  return {
    'is-mobile': 'true',
    Accept: 'application/json',
    'country-code': normaliseLanguageCode(language.code),
    'lang-code': apiLanguageCode(language),
    'l-state': 'Yes',
    Authorization: 'Yes',
    'd-key': remote?.dKey ?? '',
    'x-api-key': remote?.xApiKey ?? '',
    Platform: 'apk',
    'X-Requested-With': 'XMLHttpRequest',
    // For a form, the browser adds the type itself, with the boundary between the fields.
    ...(json && { 'Content-Type': 'application/json' }),
    // By itself, Capacitor sends the user agent of the web view only with GET requests.
    ...(onPhone && { 'User-Agent': navigator.userAgent }),
    ...(token.value && { 'X-CSRF-TOKEN': token.value })
  }
}

export const recordPath = 'getCommonViewData'

let siteCheck: Promise<boolean> | undefined

/**
 * Asks the site record whether the site is closed. One request serves all responses that wait for it. That the site is open
 * holds for a minute, so that a service under maintenance does not repeat the request each time.
 */
function isSiteClosed(): Promise<boolean> {
  siteCheck ??= request('GET', recordPath).then(
    ({ body }) => {
      const { settings } = commonViewDataFromJson(record(body))
      const isClosed = settings ? !settings.isOpen : /maintenance/i.test(messageOf(record(body)))
      setTimeout(forgetCheck, isClosed ? 0 : 60_000)
      return isClosed
    },
    () => {
      forgetCheck()
      return false
    }
  )
  return siteCheck
}

const forgetCheck = () => {
  siteCheck = undefined
}

const tokenPath = 'ajaxCSRFToken'

/** Replaces what players would not understand: a message about the token, and a bare "Unauthenticated." */
const sessionEnded = 'Please login to proceed. Your session may have expired.'

/** The CSRF token. Each cookie session has an object of its own, so that a late response cannot change the next token. */
let token: { value?: string; pending?: Promise<boolean> } = {}

/** For a visitor, also status 440 means that the token is too old: there is no session that could have ended. */
const isRefusedToken = ({ status, body, isVisitor }: Awaited<ReturnType<typeof send>>) =>
  isTokenRefused(status, text(record(body).message)) || (isVisitor && status === 440)

/**
 * Some sites have no token: its value is then empty. If the site has not responded at all, nothing may be sent: the
 * site would refuse the request. If the session has ended meanwhile, `send` says so.
 */
async function ensureCsrfToken(session: number): Promise<void> {
  if (!token.value) await fetchCsrfToken()
  if (token.value === undefined && session === sessionId()) throw new NoConnection()
}

/**
 * A refusal can set the cookie of another new session. So the next token has to arrive after it, even if another refused
 * request has replaced the token meanwhile.
 */
async function replaceCsrfToken(session: number): Promise<void> {
  if (!(await fetchCsrfToken()) && session === sessionId()) throw new NoConnection()
}

/** If the request fails, this resolves to false, and the old token stays. The site then refuses the next POST itself. */
export function fetchCsrfToken(): Promise<boolean> {
  const current = token
  current.pending ??= request('GET', tokenPath)
    .then(({ body, status }) => {
      if (status <= 299) current.value = text(record(body).data, current.value ?? '')
      return status <= 299
    })
    .catch(() => false)
    .finally(() => {
      current.pending = undefined
    })
  return current.pending
}

/** Call this after each successful step of a sign-in: the site then expects a new token. */
export function resetCsrfToken(): Promise<boolean> {
  token = {}
  return fetchCsrfToken()
}

/** Continues as a visitor, without the cookies and the token of the last session. */
export function renewCookieSession(): Promise<boolean> {
  token = {}
  endCookieSession()
  return fetchCsrfToken()
}

onSessionChange((signedIn) => {
  if (!signedIn) void renewCookieSession()
})
