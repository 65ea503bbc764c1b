import { errorIn, isInconclusive, isSessionLost, isSiteClosed, type Success } from '@/core/envelope.ts'
import { apiLanguageCode, normaliseLanguageCode } from '@/core/languages.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { configuration, setAppStatus } from './configuration.ts'
import { endCookieSession, inCookieSession } from './cookieSession.ts'
import { backUpCookies } from './cookies.ts'
import { fetchJson, NetworkError } from './fetchJson.ts'
import { onPhone } from './platform.ts'
import { onSessionChange, onSessionLost, sessionId, useSession } from './session.ts'

// All requests to the site. The browser or Capacitor handles the cookies, this file handles the CSRF token.

/** Reads the data of a response. Never throws: if required data is missing, it returns undefined. */
export type Reader<T> = (response: JsonRecord, status: number) => T | undefined

type Fields = Record<string, unknown> | FormData

/** An error with a message for the player. */
export class SiteError extends Error {
  readonly text: UiText
  readonly status: number
  /** Further errors of a form. */
  readonly details: string[]
  /** The response body: some errors have a code or data that says what to do next. */
  readonly response: JsonRecord

  constructor(text: UiText, { status = 0, details = [] as string[], response = {} as JsonRecord } = {}) {
    super(typeof text === 'string' ? text : text.site)
    this.text = text
    this.status = status
    this.details = details
    this.response = response
  }
}

/** A page or a dialog already shows this error to the player. */
export class HandledError extends SiteError {}

/** The session that made the request has ended, so its result is dropped. */
export class SessionLost extends HandledError {}

const genericMessages: UiText[] = ['Something went wrong!', 'Failed to load data!']

/** Replaces the message of an error for which the site gives no reason: `site.send(...).catch(fallbackMessage('...'))`. */
export const fallbackMessage =
  (text: UiText) =>
  (failure: SiteError): never => {
    throw genericMessages.includes(failure.text) && !(failure instanceof HandledError)
      ? new SiteError(text, failure)
      : failure
  }

interface Options {
  /** How to recognise a success, if the endpoint differs from most others. */
  success?: Success
  /** The request concerns one game, bank or payment method: maintenance in its response does not close the whole site. */
  scope?: 'item'
}

interface GetOptions extends Options {
  /**
   * The request changes something on the site, though it is a GET. It is sent once, and a change of network does not
   * abort it.
   */
  hasEffect?: true
}

interface SendOptions extends Options {
  /** The request moves money. If there is no readable response, the player is told that it may have arrived. */
  movesMoney?: true
  /** While the request is pending, sending it again returns the same response. Always so if it moves money. */
  dedupe?: true
}

export const site = {
  sendRaw,

  /** Throws a `SiteError` if the site responds with an error. */
  get: <T>(path: string, read: Reader<T>, query?: Record<string, string>, options: GetOptions = {}): Promise<T> => {
    const address = query ? `${path}?${new URLSearchParams(query)}` : path
    const send = async () => accept(await request('GET', address, options), 'Failed to load data!', read, options)
    return options.hasEffect ? dedupe(address, send) : send()
  },

  /** Sends an object as JSON, and `FormData` as it is. Throws a `SiteError` if the site responds with an error. */
  send: <T = void>(path: string, fields: Fields, read?: Reader<T>, options: SendOptions = {}): Promise<T> => {
    const send = () => post(path, fields, read, options)
    return options.movesMoney || options.dedupe
      ? dedupe(JSON.stringify([path, isForm(fields) ? [...fields] : fields]), send)
      : send()
  }
}

const isForm = (fields?: Fields): fields is FormData => fields instanceof FormData

const pendingRequests = new Map<string, Promise<unknown>>()

/** A page that is closed and opened again sends the same request again. It gets the response to the first one. */
function dedupe<T>(name: string, send: () => Promise<T>): Promise<T> {
  const key = `${sessionId()} ${name}`
  const pending =
    (pendingRequests.get(key) as Promise<T> | undefined) ?? send().finally(() => pendingRequests.delete(key))
  pendingRequests.set(key, pending)
  return pending
}

async function post<T>(path: string, fields: Fields, read: Reader<T> | undefined, options: SendOptions) {
  const { movesMoney, scope = movesMoney && 'item' } = options
  const caller = currentCaller()
  await ensureCsrfToken()
  try {
    const response = await request('POST', path, { fields, scope }, caller)
    const { body, status } = response
    if (movesMoney && isInconclusive(body, status, options.success))
      throw new NoResponse('Something went wrong!', { status })
    return accept(response, 'Something went wrong!', read, { ...options, scope })
  } catch (failure) {
    if (movesMoney && failure instanceof NoResponse && failure.mayHaveArrived)
      throw new NoResponse(
        'The site did not respond. Your history shows whether your request arrived: please look there before you send it again.'
      )
    throw failure
  }
}

/** Sends a POST and returns the raw body, for endpoints that respond with a bare value such as `true`. */
async function sendRaw(path: string, fields: Fields): Promise<unknown> {
  const caller = currentCaller()
  await ensureCsrfToken()
  const { status, body } = await request('POST', path, { fields, scope: 'item' }, caller)
  // An object with an error status is about the server or the CSRF token. It is no result of the request.
  if (status > 299 && status !== 422 && typeof body === 'object')
    throw new NoResponse('Something went wrong!', { status })
  return body
}

/** There is no response, or it is unreadable. */
export class NoResponse extends SiteError {
  /** With a status from 400 to 499 the site has rejected the request. */
  readonly mayHaveArrived = this.status < 400 || this.status > 499
}

/** The site has not responded within `timeout`. */
export class ResponseTimeout extends NoResponse {}

/** The request has not reached the site. In a browser, it can also be a connection that broke before the response. */
export class NoConnection extends NoResponse {}

/** In milliseconds. It includes the wait for the cookie session and the CSRF token. */
const timeout = 30_000

/** The session that makes a request, and the time at which it gives up. */
const currentCaller = () => ({ ...useSession.getState(), deadline: performance.now() + timeout })

function accept<T>(
  { body, status }: { body: unknown; status: number },
  fallback: UiText,
  read: Reader<T> | undefined,
  { success, scope }: Options
): T {
  const response = record(body)
  const error = errorIn(body, status, success)
  const data = error ? undefined : read?.(response, status)
  if (!error && (data !== undefined || !read)) return data as T
  const { message = '', details = [] } = error ?? {}
  if (isSiteClosed(message, scope === 'item')) closeSite(status)
  throw new SiteError(message === '' ? fallback : { site: message }, { status, details, response })
}

/** The status page tells the player, so the error is already handled. */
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
  caller = currentCaller()
) {
  const changesData = method === 'POST' || hasEffect
  const baseUrl = configuration().remote?.baseUrl
  if (!baseUrl) throw new SiteError('Something went wrong!')
  const response = await inCookieSession(async () => {
    const session = sessionId()
    // Never send a request of one player in the session of the next.
    if (caller.player && caller.id !== session) throw new SessionLost('Session Expired')
    const remainingTime = Math.max(0, caller.deadline - performance.now())
    const url = baseUrl + path.replace(/^\//, '')
    return { session, ...(await fetchJson(url, requestInit(method, fields), remainingTime, !changesData)) }
  }).catch((failure: Error) => {
    if (!(failure instanceof NetworkError)) throw failure
    console.warn(`${method} ${path.split('?')[0]}: ${failure.message}`)
    const ErrorClass =
      failure.message === 'TimeoutError' ? ResponseTimeout : failure.mayHaveArrived ? NoResponse : NoConnection
    throw new ErrorClass(
      changesData && failure.mayHaveArrived
        ? 'The site did not respond. Your request may have arrived all the same: please check before you send it again.'
        : 'Please check your network connectivity and try again'
    )
  })
  const { session, status, body } = response
  void backUpCookies(baseUrl)
  // The CSRF token is too old. The next POST fetches a new one.
  if (status === 419) token = {}
  const isBlocked = checkBackendResponse(status, body, session, scope === 'item')
  // The result belongs to the session that made the request. The message that the session has ended is no result.
  if (caller.player && (caller.id !== sessionId() || isSessionLost(status, text(record(body).message))))
    throw new SessionLost('Session Expired', { status })
  if (isBlocked) throw new HandledError('Something went wrong!', { status })
  if (body === undefined) {
    console.warn(`${method} ${path.split('?')[0]}: ${status}, unreadable`)
    throw new NoResponse('Something went wrong!', { status })
  }
  return response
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

/**
 * Handles what any response can say: that the session has ended, or that the site is in maintenance or gone. Returns
 * true if a status page now replaces the app.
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

/** The CSRF token. Each cookie session has an object of its own, so that a late response cannot change the next token. */
let token: { value?: string; pending?: Promise<void> } = {}

/**
 * Some sites have no token: its value is then empty. If the site has not responded at all, nothing may be sent: the
 * site would take the missing token for the end of the session.
 */
async function ensureCsrfToken(): Promise<void> {
  if (!token.value) await fetchCsrfToken()
  if (token.value === undefined) throw new SiteError('Please check your network connectivity and try again')
}

/** If the request fails, the old token stays. The site then rejects the next POST itself. */
export function fetchCsrfToken(): Promise<void> {
  const current = token
  current.pending ??= request('GET', tokenPath)
    .then(({ body, status }) => {
      if (status <= 299) current.value = text(record(body).data, current.value ?? '')
    })
    .catch(() => {})
    .finally(() => {
      current.pending = undefined
    })
  return current.pending
}

/** Call this after each successful step of a sign-in: the site then expects a new token. */
export function resetCsrfToken(): Promise<void> {
  token = {}
  return fetchCsrfToken()
}

/** Continues as a visitor, without the cookies and the token of the last session. */
export function renewCookieSession(): Promise<void> {
  token = {}
  endCookieSession()
  return fetchCsrfToken()
}

onSessionChange((signedIn) => {
  if (!signedIn) void renewCookieSession()
})
