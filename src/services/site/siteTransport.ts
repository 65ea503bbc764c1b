import { apiLanguageCode, normaliseLanguageCode } from '@/core/languages.ts'
import { configuration } from '../configuration.ts'
import { onPhone } from '../phone/platform.ts'
import { type Session, sessionId } from '../session.ts'
import { NoConnection, NoResponse, ResponseTimeout, SessionLost, SiteError } from '../siteErrors.ts'
import { inCookieSession } from './cookieSession.ts'
import { fetchJson, NetworkError } from './fetchJson.ts'
import { type Change, whilePending } from './pendingChanges.ts'

// Sends a request to the site, with its headers, and gives up after 30 s of silence. What the response means is decided in
// `siteRequest.ts`.

export type Fields = Record<string, unknown> | FormData

export const isForm = (fields?: Fields): fields is FormData => fields instanceof FormData

export interface SiteRequest {
  method: 'GET' | 'POST'
  path: string
  fields?: Fields
  /** Absent for a request that can be repeated. A change of network aborts only those. */
  change?: Change
  /** The session at the time of the request. While it waits to be sent, the session can end. */
  caller: Session
}

/** In milliseconds, for the pictures of a form on a slow line with 8 kB/s. */
const uploadTime = (fields?: Fields): number =>
  isForm(fields)
    ? [...fields.values()].reduce((time, value) => time + (value instanceof File ? value.size / 8 : 0), 0)
    : 0

export interface RawResponse {
  status: number
  /** Undefined if it is not JSON. */
  body: unknown
  /** The id of the session in which the request was sent. */
  session: number
}

export async function send({ method, path, fields, change, caller }: SiteRequest): Promise<RawResponse> {
  const baseUrl = configuration().remote?.baseUrl
  if (!baseUrl) throw new SiteError('Something went wrong!')
  try {
    return await inCookieSession(async () => {
      const session = sessionId()
      // Never send a request of one player in the session of the next.
      if (caller.player && caller.id !== session) throw new SessionLost()
      const timeout = 30_000 + uploadTime(fields)
      const response = fetchJson(baseUrl + path.replace(/^\//, ''), requestInit(method, fields), timeout, !change)
      return { ...(await whilePending(change, response)), session }
    })
  } catch (failure) {
    if (!(failure instanceof NetworkError)) throw failure
    console.warn(`${method} ${path.split('?')[0]}: ${failure.message}`)
    // The message about the end of the session has told the player. The next player must not read it.
    if (caller.player && caller.id !== sessionId()) throw new SessionLost(failure.mayHaveArrived)
    if (!failure.mayHaveArrived) throw new NoConnection()
    const ErrorClass = failure.message === 'TimeoutError' ? ResponseTimeout : NoResponse
    throw new ErrorClass('Please check your network connectivity and try again')
  }
}

function requestInit(method: string, fields?: Fields): RequestInit {
  const form = isForm(fields)
  return {
    method,
    // For a form, the browser adds the type itself, with the boundary between the fields.
    headers: form ? siteHeaders() : { ...siteHeaders(), 'Content-Type': 'application/json' },
    body: form ? fields : fields && JSON.stringify(fields),
    credentials: 'include',
    // By default, browsers cache a response with status 410 for ever.
    cache: 'no-store'
  }
}

interface CsrfToken {
  /** Empty if the site has none. */
  value?: string
  /** The request for a new one. */
  pending?: Promise<boolean>
}

/** Each cookie session has an object of its own, so that a late response cannot change the next token. */
let token: CsrfToken = {}

export const csrfToken = (): CsrfToken => token

export function dropCsrfToken(): void {
  token = {}
}

/** For any server, also that of a payment gateway: without the key and the token of the site. */
export function publicHeaders(): Record<string, string> {
  const { remote, language } = configuration()
  return {
    'is-mobile': 'true',
    Accept: 'application/json',
    'country-code': normaliseLanguageCode(language.code),
    'lang-code': apiLanguageCode(language),
    'l-state': 'Yes',
    Authorization: 'Yes',
    'd-key': remote?.dKey ?? '',
    Platform: 'apk',
    'X-Requested-With': 'XMLHttpRequest',
    // By itself, Capacitor sends the user agent of the web view only with GET requests.
    ...(onPhone && { 'User-Agent': navigator.userAgent })
  }
}

/** Only for the site itself. */
export const siteHeaders = (): Record<string, string> => ({
  ...publicHeaders(),
  'x-api-key': configuration().remote?.xApiKey ?? '',
  ...(token.value && { 'X-CSRF-TOKEN': token.value })
})
