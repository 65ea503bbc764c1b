import { isSessionLost, isSiteClosed } from '@/core/envelope.ts'
import { apiLanguageCode, normaliseLanguageCode } from '@/core/languages.ts'
import { record, text } from '@/core/read.ts'
import { configuration, setSituation } from './configuration.ts'
import { clearCookies, keepCookies } from './cookies.ts'
import { exchange } from './exchange.ts'
import { onSessionChange, onSessionLost, sessionNumber, useSession } from './session.ts'

// Every exchange with the site's server. Cookies are the platform's business; the anti-forgery token is ours.

/** Turns an answer into what a feature needs. It never throws; the status tells answers apart that look alike. */
export type Reader<T> = (body: unknown, status: number) => T

type Fields = Record<string, unknown> | FormData

/** A request that gave nothing to read. Its message is the site's, or a text of our own table. */
export class SiteError extends Error {
  readonly status: number

  constructor(message: string, status = 0) {
    super(message)
    this.status = status
  }
}

/** The session was over before the request could do anything. The player has been told. */
export class SessionLost extends SiteError {}

export const site = {
  /** Reads; any status but a good one is a failure. */
  get: async <T>(path: string, read: Reader<T>, query?: Record<string, string>): Promise<T> => {
    const { body, status } = await request('GET', query ? `${path}?${new URLSearchParams(query)}` : path)
    if (status < 200 || status > 299) throw new SiteError(text(record(body).message) || 'Failed to load data!', status)
    return read(body, status)
  },

  /** Sends fields as JSON, or a form with files as it is. The answer is read whatever its status. */
  post: async <T>(path: string, fields: Fields, read: Reader<T>): Promise<T> => {
    const asked = useSession.getState()
    await antiForgeryToken()
    const { body, status } = await request('POST', path, fields, asked)
    return read(body, status)
  }
}

/** For endpoints that take a form instead of JSON. */
export function formOf(fields: Record<string, string | Blob>): FormData {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.set(name, value)
  return form
}

async function request(method: string, path: string, fields?: Fields, asked = useSession.getState()) {
  const baseUrl = configuration().remote?.baseUrl
  if (!baseUrl) throw new SiteError('Something went wrong!')
  if (path !== tokenPath) await newVisit
  const session = sessionNumber()
  // What a player wanted is not done for the next one.
  if (asked.player && asked.number !== session) throw new SessionLost('', 440)
  const form = fields instanceof FormData
  const init: RequestInit = {
    method,
    headers: headers(!form),
    body: form ? fields : fields && JSON.stringify(fields),
    credentials: 'include',
    // Browsers keep a 410 for ever.
    cache: 'no-store'
  }
  const answer = await exchange(baseUrl + path.replace(/^\//, ''), init, 30_000).catch((failure: Error) => {
    console.warn(`${method} ${path.split('?')[0]}: ${failure.message}`)
    throw new SiteError('Please check your network connectivity and try again')
  })
  const { body, status } = answer
  void keepCookies(baseUrl)
  // Refused for an old token: the next form takes a new one.
  if (status === 419) token = { value: '' }
  checkBackendResponse(status, body, session)
  // No reader may take this for an answer to what the player wanted.
  const message = text(record(body).message)
  if (asked.player && isSessionLost(status, message)) throw new SessionLost(message, status)
  if (body === undefined) {
    console.warn(`${method} ${path.split('?')[0]}: ${status}, unreadable`)
    throw new SiteError('Something went wrong!', status)
  }
  return answer
}

function headers(json: boolean): Record<string, string> {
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
    // A form with files names its own type.
    ...(json && { 'Content-Type': 'application/json' }),
    ...(token.value && { 'X-CSRF-TOKEN': token.value })
  }
}

/** The one place that sees every answer: lost sessions, maintenance, and a service that is gone. */
function checkBackendResponse(status: number, body: unknown, session: number): void {
  const answer = record(body)
  const message = text(answer.message)
  if (isSessionLost(status, message)) onSessionLost(message, session)
  if (status === 410) setSituation({ kind: 'gone', message })
  if (status === 500 && isSiteClosed(message)) setSituation({ kind: 'maintenance' })
}

const tokenPath = 'ajaxCSRFToken'

/** The anti-forgery token of the session. Each session fills its own, so a late answer cannot mix two. */
let token: { value: string; arrived?: Promise<void> } = { value: '' }

/** Waits until there is a token to send with a form. */
const antiForgeryToken = (): Promise<void> | undefined => (token.value === '' ? refreshToken() : undefined)

/** Takes a new token. A failed fetch keeps the old one, and the site then refuses the form itself. */
export function refreshToken(): Promise<void> {
  const mine = token
  mine.arrived ??= request('GET', tokenPath)
    .then(({ body }) => {
      mine.value = text(record(body).data, mine.value)
    })
    .catch(() => {})
    .finally(() => {
      mine.arrived = undefined
    })
  return mine.arrived
}

/** After each accepted step of a sign-in the site has a new token for us. */
export function renewToken(): Promise<void> {
  token = { value: '' }
  return refreshToken()
}

let newVisit: Promise<void> | undefined

/** Comes to the site as a stranger. Other requests wait: without a cookie, each would begin a visit of its own. */
export function beginVisit(): Promise<void> {
  newVisit ??= clearCookies()
    .then(renewToken)
    .finally(() => {
      newVisit = undefined
    })
  return newVisit
}

onSessionChange((signedIn) => {
  if (!signedIn) void beginVisit()
})
