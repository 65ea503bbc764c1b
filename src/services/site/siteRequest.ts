import { isSessionLost, isTokenRefused, mayMeanClosedSite, messageOf } from '@/core/envelope.ts'
import { record, text } from '@/core/read.ts'
import { readSiteRecord } from '@/core/siteRecord.ts'
import { configuration, setAppStatus } from '../configuration.ts'
import { onSessionChange, onSessionLost, sessionId, useSession } from '../session.ts'
import { HandledError, NoConnection, NoResponse, SessionLost, SiteError } from '../siteErrors.ts'
import { endCookieSession } from './cookieSession.ts'
import { backUpCookies } from './cookies.ts'
import { csrfToken, dropCsrfToken, type RawResponse, type SiteRequest, send } from './siteTransport.ts'

// What any response of the site can say: that the CSRF token is too old, that the session has ended, or that the site is
// closed.

type Options = Pick<SiteRequest, 'fields' | 'change'> & {
  /** The app sends the request by itself, and again later. If it is refused, the session goes on. */
  isBackground?: boolean
}

export interface SiteResponse {
  status: number
  body: unknown
  /** A part of the site is under maintenance, so the response is no success. */
  isMaintenance: boolean
}

export async function request(
  method: 'GET' | 'POST',
  path: string,
  { isBackground = false, ...options }: Options = {}
): Promise<SiteResponse> {
  const caller = useSession.getState()
  const sent = { method, path, ...options, caller }
  const { session, status, body } = method === 'POST' ? await sendWithToken(sent, isBackground) : await send(sent)
  void backUpCookies(configuration().remote?.baseUrl ?? '')
  const message = text(record(body).message)
  const isLost = isSessionLost(status, message)
  if (isLost) onSessionLost(/\s/.test(message.trim()) ? message : sessionEnded, session)
  // The result belongs to the session that made the request. The message that the session has ended is no result.
  const checkSession = () => {
    if (caller.player && (isLost || caller.id !== sessionId()))
      throw new SessionLost(!isLost && options.change !== undefined)
  }
  checkSession()
  if (status === 410) {
    setAppStatus({ kind: 'gone', message })
    throw new HandledError('Something went wrong!', { status })
  }
  const isMaintenance = path !== recordPath && mayMeanClosedSite(body, status)
  if (isMaintenance && (await isSiteClosed())) {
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

export const recordPath = 'getCommonViewData'

let siteCheck: Promise<boolean> | undefined

/**
 * Asks the site record whether the site is closed. One request serves all responses that wait for it. That the site is open
 * holds for a minute, so that a service under maintenance does not repeat the request each time.
 */
function isSiteClosed(): Promise<boolean> {
  siteCheck ??= request('GET', recordPath).then(
    ({ body }) => {
      const { settings } = readSiteRecord(record(body))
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

/** Replaces what players would not understand: a message about the token, and a bare "Unauthenticated." */
export const sessionEnded = 'Please login to proceed. Your session may have expired.'

/** The site refuses a POST with an old CSRF token unread, so it is sent once more with a new one. */
async function sendWithToken(sent: SiteRequest, isBackground: boolean): Promise<RawResponse> {
  const { caller } = sent
  // For a visitor, also status 440 means that the token is too old: there is no session that could have ended.
  const isRefused = ({ status, body }: RawResponse) =>
    isTokenRefused(status, text(record(body).message)) || (!caller.player && status === 440)
  // Without a token, the site would refuse the request. If the session has ended meanwhile, `send` says so.
  const requireToken = (isThere: boolean) => {
    if (!isThere && caller.id === sessionId()) throw new NoConnection()
  }

  if (!csrfToken().value) await fetchCsrfToken()
  requireToken(csrfToken().value !== undefined)
  const first = await send(sent)
  if (!isRefused(first)) return first
  // The refusal can set the cookie of another new session. So the next token has to arrive after it, even if another refused
  // request has replaced the token meanwhile.
  requireToken(await fetchCsrfToken())
  const second = await send(sent)
  if (!isRefused(second)) return second

  const { status, session } = second
  dropCsrfToken()
  if (isBackground) throw new SiteError('Something went wrong!', { status, isUnexplained: true })
  onSessionLost(sessionEnded, session)
  if (caller.player) throw new SessionLost()
  throw new SiteError('Page expired due to inactivity. Please refresh page and try again.', { status })
}

/** If the request fails, this resolves to false, and the old token stays. The site then refuses the next POST itself. */
export function fetchCsrfToken(): Promise<boolean> {
  const token = csrfToken()
  token.pending ??= request('GET', 'ajaxCSRFToken')
    .then(({ body, status }) => {
      if (status <= 299) token.value = text(record(body).data, token.value ?? '')
      return status <= 299
    })
    .catch(() => false)
    .finally(() => {
      token.pending = undefined
    })
  return token.pending
}

/** Call this after each successful step of a sign-in: the site then expects a new token. */
export function resetCsrfToken(): Promise<boolean> {
  dropCsrfToken()
  return fetchCsrfToken()
}

/** Continues as a visitor, without the cookies and the token of the last session. */
export function renewCookieSession(): Promise<boolean> {
  endCookieSession()
  return resetCsrfToken()
}

onSessionChange((signedIn) => {
  if (!signedIn) void renewCookieSession()
})
