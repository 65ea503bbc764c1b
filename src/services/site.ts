import {
  isBreakdown,
  isSessionLost,
  isSiteClosed,
  type RefusalReader,
  refusalOf,
  refusalOfNonsense
} from '@/core/envelope.ts'
import { apiLanguageCode, normaliseLanguageCode } from '@/core/languages.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import type { Text } from '@/locales/keys.ts'
import { configuration, setSituation } from './configuration.ts'
import { keepCookies } from './cookies.ts'
import { exchange, Unreachable } from './exchange.ts'
import { onPhone } from './platform.ts'
import { onSessionChange, onSessionLost, sessionNumber, useSession } from './session.ts'
import { inVisit, leaveVisit } from './visit.ts'

// Every exchange with the site's server. Cookies are the platform's business; the anti-forgery token is ours.

/** Turns an answer into what a feature needs. It never throws. */
export type Reader<T> = (answer: JsonRecord, status: number) => T

type Fields = Record<string, unknown> | FormData

/** What the player is told when something did not work. */
export class SiteError extends Error {
  readonly text: Text
  readonly status: number
  /** What a form of the site complains of besides. */
  readonly details: string[]
  /** The answer itself: some refusals say what to do next. */
  readonly answer: JsonRecord

  constructor(text: Text, { status = 0, details = [] as string[], answer = {} as JsonRecord } = {}) {
    super(typeof text === 'string' ? text : text.site)
    this.text = text
    this.status = status
    this.details = details
    this.answer = answer
  }
}

/** A failure that the player has heard of already, by a page or a dialog of its own. */
export class Told extends SiteError {}

/** The session of whoever asked is over: nothing has happened, and what came of it is nobody else's business. */
export class SessionLost extends Told {}

const noReason: Text[] = ['Something went wrong!', 'Failed to load data!']

/** Says in a feature's own words what the site refuses without a reason: `site.send(...).catch(unexplained('...'))`. */
export const unexplained =
  (text: Text) =>
  (failure: SiteError): never => {
    throw noReason.includes(failure.text) && !(failure instanceof Told) ? new SiteError(text, failure) : failure
  }

interface Options {
  /** For endpoints with a rule of their own for what a refusal is. */
  refusal?: RefusalReader
}

interface SendOptions extends Options {
  /** What is sent moves money. Without a readable answer it may have arrived all the same, and the player is told so. */
  movesMoney?: true
  /** Whoever sends the same again while it is on its way gets the one answer, as always with money. */
  once?: true
}

export const site = {
  ask,

  /** Reads. What the site refuses is thrown. */
  get: async <T>(
    path: string,
    read: Reader<T>,
    query?: Record<string, string>,
    { refusal }: Options = {}
  ): Promise<T> => {
    const { body, status } = await request('GET', query ? `${path}?${new URLSearchParams(query)}` : path)
    return accept(body, status, 'Failed to load data!', read, refusal)
  },

  /** Sends fields as JSON, or a form with files as it is. What the site refuses is thrown. */
  send: <T = void>(
    path: string,
    fields: Fields,
    read: Reader<T> = () => undefined as T,
    options: SendOptions = {}
  ): Promise<T> => {
    const send = () => post(path, fields, read, options)
    return options.movesMoney || options.once
      ? once(JSON.stringify([path, isForm(fields) ? [...fields] : fields]), send)
      : send()
  }
}

const isForm = (fields?: Fields): fields is FormData => fields instanceof FormData

/** What is sent once, and is on its way. */
const underWay = new Map<string, Promise<unknown>>()

/** Whoever sends the same again meanwhile, from a page that was left and opened anew, waits for the one answer. */
function once<T>(what: string, send: () => Promise<T>): Promise<T> {
  const key = `${sessionNumber()} ${what}`
  const sent = (underWay.get(key) as Promise<T> | undefined) ?? send().finally(() => underWay.delete(key))
  underWay.set(key, sent)
  return sent
}

async function post<T>(path: string, fields: Fields, read: Reader<T>, { refusal, movesMoney }: SendOptions) {
  const asked = whoAsks()
  await antiForgeryToken()
  try {
    const { body, status } = await request('POST', path, fields, asked)
    // Nobody refuses money with a bare value, and a server may break down when the money has gone already.
    if (movesMoney && (status <= 299 ? refusalOfNonsense(body, status) : isBreakdown(body, status)))
      throw new NoAnswer('Something went wrong!', { status })
    return accept(body, status, 'Something went wrong!', read, refusal)
  } catch (failure) {
    if (movesMoney && failure instanceof NoAnswer && failure.mayHaveArrived)
      throw new NoAnswer(
        'No answer came. Your history shows whether it arrived: please look there before you send it again.'
      )
    throw failure
  }
}

/** Sends, and gives what came, for endpoints that answer a bare value such as `true`. */
async function ask(path: string, fields: Fields): Promise<unknown> {
  const asked = whoAsks()
  await antiForgeryToken()
  const { status, body } = await request('POST', path, fields, asked)
  // A server that is busy, or wants another token, says so in an object. That is no word on what was asked.
  if (status > 299 && status !== 422 && typeof body === 'object')
    throw new NoAnswer('Something went wrong!', { status })
  return body
}

/** Nothing came back that could be read. */
export class NoAnswer extends SiteError {
  /** A status that blames the request says that nothing has come of it. */
  readonly mayHaveArrived = this.status < 400 || this.status > 499
}

/** The site has kept silent for as long as anybody waits for it. */
export class Silence extends NoAnswer {}

/** How long a player waits for an answer, with all that has to come before it. */
const patience = 30_000

const whoAsks = () => ({ ...useSession.getState(), until: performance.now() + patience })

function accept<T>(body: unknown, status: number, unexplained: Text, read: Reader<T>, refusal = refusalOf): T {
  const refused = refusal(body, status)
  const answer = record(body)
  if (!refused) return read(answer, status)
  const { message, details } = refused
  throw new SiteError(message === '' ? unexplained : { site: message }, { status, details, answer })
}

/** For endpoints that take a form instead of JSON. */
export function formOf(fields: Record<string, string | Blob>): FormData {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.set(name, value)
  return form
}

async function request(method: string, path: string, fields?: Fields, asked = whoAsks()) {
  const baseUrl = configuration().remote?.baseUrl
  if (!baseUrl) throw new SiteError('Something went wrong!')
  const answer = await inVisit(async () => {
    const session = sessionNumber()
    // What a player wanted is not done for the next one.
    if (asked.player && asked.number !== session) throw new SessionLost('Session Expired')
    const left = Math.max(0, asked.until - performance.now())
    return { session, ...(await exchange(baseUrl + path.replace(/^\//, ''), messageOf(method, fields), left)) }
  }).catch((failure: Error) => {
    if (!(failure instanceof Unreachable)) throw failure
    console.warn(`${method} ${path.split('?')[0]}: ${failure.message}`)
    const Kind = failure.message === 'TimeoutError' ? Silence : NoAnswer
    throw new Kind(
      method === 'POST' && failure.mayHaveArrived
        ? 'No answer came. It may have arrived all the same: please look before you send it again.'
        : 'Please check your network connectivity and try again'
    )
  })
  const { session, status, body } = answer
  void keepCookies(baseUrl)
  // Refused for an old token: the next form takes a new one.
  if (status === 419) token = { value: '' }
  const closed = checkBackendResponse(status, body, session)
  // What came of it is for whoever asked, and no reader may take the end of a session for an answer.
  if (asked.player && (asked.number !== sessionNumber() || isSessionLost(status, text(record(body).message))))
    throw new SessionLost('Session Expired', { status })
  if (closed) throw new Told('Something went wrong!', { status })
  if (body === undefined) {
    console.warn(`${method} ${path.split('?')[0]}: ${status}, unreadable`)
    throw new NoAnswer('Something went wrong!', { status })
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
function checkBackendResponse(status: number, body: unknown, session: number): boolean {
  const message = text(record(body).message)
  if (isSessionLost(status, message)) onSessionLost(message, session)
  if (status === 410) setSituation({ kind: 'gone', message })
  else if (status === 500 && isSiteClosed(message)) setSituation({ kind: 'maintenance' })
  else return false
  return true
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

/** Comes to the site as a stranger. */
export function beginVisit(): Promise<void> {
  token = { value: '' }
  leaveVisit()
  return refreshToken()
}

onSessionChange((signedIn) => {
  if (!signedIn) void beginVisit()
})
