import { errorIn, isOutcomeUnknown, isSessionLost, isSiteClosed, type Success } from '@/core/envelope.ts'
import { apiLanguageCode, normaliseLanguageCode } from '@/core/languages.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { configuration, setAppStatus } from './configuration.ts'
import { endCookieSession, inCookieSession } from './cookieSession.ts'
import { keepCookies } from './cookies.ts'
import { fetchJson, NetworkError } from './fetchJson.ts'
import { onPhone } from './platform.ts'
import { onSessionChange, onSessionLost, sessionId, useSession } from './session.ts'

// Every exchange with the site's server. Cookies are the platform's business; the anti-forgery token is ours.

/** Turns a response into what a feature needs. It never throws: undefined says that the response lacks what it must have. */
export type Reader<T> = (response: JsonRecord, status: number) => T | undefined

type Fields = Record<string, unknown> | FormData

/** What the player is told when something did not work. */
export class SiteError extends Error {
  readonly text: UiText
  readonly status: number
  /** What a form of the site complains of besides. */
  readonly details: string[]
  /** The answer itself: some refusals say what to do next. */
  readonly answer: JsonRecord

  constructor(text: UiText, { status = 0, details = [] as string[], answer = {} as JsonRecord } = {}) {
    super(typeof text === 'string' ? text : text.site)
    this.text = text
    this.status = status
    this.details = details
    this.answer = answer
  }
}

/** A failure that the player has heard of already, by a page or a dialog of its own. */
export class HandledError extends SiteError {}

/** The session of whoever asked is over: nothing has happened, and what came of it is nobody else's business. */
export class SessionLost extends HandledError {}

const noReason: UiText[] = ['Something went wrong!', 'Failed to load data!']

/** Says in a feature's own words what the site refuses without a reason: `site.send(...).catch(unexplained('...'))`. */
export const fallbackMessage =
  (text: UiText) =>
  (failure: SiteError): never => {
    throw noReason.includes(failure.text) && !(failure instanceof HandledError) ? new SiteError(text, failure) : failure
  }

interface Options {
  /** What makes a response a success, for endpoints that differ from most others. */
  success?: Success
  /** The request concerns one game, bank or payment method: maintenance in its response does not close the whole site. */
  scope?: 'item'
}

interface GetOptions extends Options {
  /** The request changes something on the site, though it is a GET. It goes out once, and a change of network does not stop it. */
  hasEffect?: true
}

interface SendOptions extends Options {
  /** The request moves money. Without a readable response it may have arrived all the same, and the player is told so. */
  movesMoney?: true
  /** The same request, sent again while it is pending, gets the one response. Requests that move money always do. */
  dedupe?: true
}

export const site = {
  sendRaw,

  /** Reads. An error of the site is thrown. */
  get: <T>(path: string, read: Reader<T>, query?: Record<string, string>, options: GetOptions = {}): Promise<T> => {
    const address = query ? `${path}?${new URLSearchParams(query)}` : path
    const send = async () => accept(await request('GET', address, options), 'Failed to load data!', read, options)
    return options.hasEffect ? dedupe(address, send) : send()
  },

  /** Sends fields as JSON, or a form with files as it is. An error of the site is thrown. */
  send: <T = void>(path: string, fields: Fields, read?: Reader<T>, options: SendOptions = {}): Promise<T> => {
    const send = () => post(path, fields, read, options)
    return options.movesMoney || options.dedupe
      ? dedupe(JSON.stringify([path, isForm(fields) ? [...fields] : fields]), send)
      : send()
  }
}

const isForm = (fields?: Fields): fields is FormData => fields instanceof FormData

const pendingRequests = new Map<string, Promise<unknown>>()

/** A page that was left and opened again sends the same request once more: it gets the response to the first one. */
function dedupe<T>(what: string, send: () => Promise<T>): Promise<T> {
  const key = `${sessionId()} ${what}`
  const pending =
    (pendingRequests.get(key) as Promise<T> | undefined) ?? send().finally(() => pendingRequests.delete(key))
  pendingRequests.set(key, pending)
  return pending
}

async function post<T>(path: string, fields: Fields, read: Reader<T> | undefined, options: SendOptions) {
  const { movesMoney } = options
  const asked = whoAsks()
  await antiForgeryToken()
  try {
    const response = await request('POST', path, { scope: movesMoney && 'item', ...options, fields }, asked)
    const { body, status } = response
    if (movesMoney && isOutcomeUnknown(body, status, options.success))
      throw new NoResponse('Something went wrong!', { status })
    return accept(response, 'Something went wrong!', read, { scope: movesMoney && 'item', ...options })
  } catch (failure) {
    if (movesMoney && failure instanceof NoResponse && failure.mayHaveArrived)
      throw new NoResponse(
        'The site did not respond. Your history shows whether your request arrived: please look there before you send it again.'
      )
    throw failure
  }
}

/** Sends, and gives the raw body, for endpoints that answer a bare value such as `true`. */
async function sendRaw(path: string, fields: Fields): Promise<unknown> {
  const asked = whoAsks()
  await antiForgeryToken()
  const { status, body } = await request('POST', path, { fields, scope: 'item' }, asked)
  // A server that is busy, or wants another token, says so in an object. That is no word on what was asked.
  if (status > 299 && status !== 422 && typeof body === 'object')
    throw new NoResponse('Something went wrong!', { status })
  return body
}

/** Nothing came back that could be read. */
export class NoResponse extends SiteError {
  /** A status that blames the request says that nothing has come of it. */
  readonly mayHaveArrived = this.status < 400 || this.status > 499
}

/** The site has kept silent for as long as anybody waits for it. */
export class ResponseTimeout extends NoResponse {}

/** How long a player waits for an answer, with all that has to come before it. */
const timeout = 30_000

const whoAsks = () => ({ ...useSession.getState(), until: performance.now() + timeout })

function accept<T>(
  { body, status }: { body: unknown; status: number },
  unexplained: UiText,
  read: Reader<T> | undefined,
  { success, scope }: Options
): T {
  const answer = record(body)
  const error = errorIn(body, status, success)
  // Without a reader nobody waits for data.
  const data = error ? undefined : read?.(answer, status)
  if (!error && (data !== undefined || !read)) return data as T
  const { message = '', details = [] } = error ?? {}
  if (isSiteClosed(message, scope === 'item')) closeSite(status)
  throw new SiteError(message === '' ? unexplained : { site: message }, { status, details, answer })
}

/** A page of its own says so, in place of all others. */
function closeSite(status: number): never {
  setAppStatus({ kind: 'maintenance' })
  throw new HandledError('Something went wrong!', { status })
}

/** For endpoints that take a form instead of JSON. */
export function toFormData(fields: Record<string, string | Blob>): FormData {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.set(name, value)
  return form
}

interface RequestOptions extends Pick<GetOptions, 'hasEffect' | 'scope'> {
  fields?: Fields
}

async function request(
  method: 'GET' | 'POST',
  path: string,
  { fields, hasEffect, scope }: RequestOptions = {},
  asked = whoAsks()
) {
  const mayArrive = method === 'POST' || hasEffect
  const baseUrl = configuration().remote?.baseUrl
  if (!baseUrl) throw new SiteError('Something went wrong!')
  const answer = await inCookieSession(async () => {
    const session = sessionId()
    // What a player wanted is not done for the next one.
    if (asked.player && asked.id !== session) throw new SessionLost('Session Expired')
    const left = Math.max(0, asked.until - performance.now())
    const url = baseUrl + path.replace(/^\//, '')
    return { session, ...(await fetchJson(url, messageOf(method, fields), left, !mayArrive)) }
  }).catch((failure: Error) => {
    if (!(failure instanceof NetworkError)) throw failure
    console.warn(`${method} ${path.split('?')[0]}: ${failure.message}`)
    const Kind = failure.message === 'TimeoutError' ? ResponseTimeout : NoResponse
    throw new Kind(
      mayArrive && failure.mayHaveArrived
        ? 'The site did not respond. Your request may have arrived all the same: please check before you send it again.'
        : 'Please check your network connectivity and try again'
    )
  })
  const { session, status, body } = answer
  void keepCookies(baseUrl)
  // Refused for an old token: the next form takes a new one.
  if (status === 419) token = {}
  const closed = checkBackendResponse(status, body, session, scope === 'item')
  // What came of it is for whoever asked, and no reader may take the end of a session for an answer.
  if (asked.player && (asked.id !== sessionId() || isSessionLost(status, text(record(body).message))))
    throw new SessionLost('Session Expired', { status })
  if (closed) throw new HandledError('Something went wrong!', { status })
  if (body === undefined) {
    console.warn(`${method} ${path.split('?')[0]}: ${status}, unreadable`)
    throw new NoResponse('Something went wrong!', { status })
  }
  return answer
}

function messageOf(method: string, fields?: Fields): RequestInit {
  const form = isForm(fields)
  return {
    method,
    headers: headers(!form),
    body: form ? fields : fields && JSON.stringify(fields),
    credentials: 'include',
    // Browsers keep a 410 for ever.
    cache: 'no-store'
  }
}

/** What goes along with every request. */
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
    // A form with files names its own type.
    ...(json && { 'Content-Type': 'application/json' }),
    // The phone would give its own only to what it reads.
    ...(onPhone && { 'User-Agent': navigator.userAgent }),
    ...(token.value && { 'X-CSRF-TOKEN': token.value })
  }
}

/**
 * The one place that sees every answer: lost sessions, maintenance, and a service that is gone. True when a page of its
 * own takes the place of all others.
 */
function checkBackendResponse(status: number, body: unknown, session: number, concernsOneItem: boolean): boolean {
  const message = text(record(body).message)
  if (isSessionLost(status, message)) onSessionLost(message, session)
  if (status === 410) setAppStatus({ kind: 'gone', message })
  else if (status === 500 && isSiteClosed(message, concernsOneItem)) setAppStatus({ kind: 'maintenance' })
  else return false
  return true
}

const tokenPath = 'ajaxCSRFToken'

/** The anti-forgery token of the session. Each session fills its own, so a late answer cannot mix two. */
let token: { value?: string; arrived?: Promise<void> } = {}

/**
 * Waits until there is a token to send with a form. Some sites have none. If the site has not answered, nothing is sent: it
 * would take the missing token for the end of the session.
 */
async function antiForgeryToken(): Promise<void> {
  if (!token.value) await fetchCsrfToken()
  if (token.value === undefined) throw new SiteError('Please check your network connectivity and try again')
}

/** Takes a new token. A failed fetch keeps the old one, and the site then refuses the form itself. */
export function fetchCsrfToken(): Promise<void> {
  const mine = token
  mine.arrived ??= request('GET', tokenPath)
    .then(({ body, status }) => {
      if (status <= 299) mine.value = text(record(body).data, mine.value ?? '')
    })
    .catch(() => {})
    .finally(() => {
      mine.arrived = undefined
    })
  return mine.arrived
}

/** After each accepted step of a sign-in the site has a new token for us. */
export function resetCsrfToken(): Promise<void> {
  token = {}
  return fetchCsrfToken()
}

/** Comes to the site as a stranger. */
export function renewCookieSession(): Promise<void> {
  token = {}
  endCookieSession()
  return fetchCsrfToken()
}

onSessionChange((signedIn) => {
  if (!signedIn) void renewCookieSession()
})
