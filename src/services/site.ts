import { describeError, errorIn, isInconclusive, type Success } from '@/core/envelope.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { isBlocked } from './configuration.ts'
import { dropForm } from './forms/formBackup.ts'
import { refreshAfterChange } from './refresh.ts'
import { useRoute } from './route.ts'
import { sessionId } from './session.ts'
import { request, type SiteResponse } from './site/siteRequest.ts'
import { type Fields, isForm } from './site/siteTransport.ts'
import { HandledError, NoResponse, SessionLost, SiteError, UnclearOutcome } from './siteErrors.ts'

// All requests to the site. Here it is decided what became of a request: few features have to judge a status or a text.

/** Reads the data of a response. Never throws: if required data is missing, it returns undefined. */
export type Reader<T> = (response: JsonRecord, status: number) => T | undefined

interface Options {
  /** How to recognise a success, if the endpoint differs from most others. */
  success?: Success
  /**
   * A second request does no harm, so nobody has to know whether the first one has arrived. By default, this holds for each GET
   * and for no POST.
   */
  isRepeatable?: boolean
  /** The player's name for the change, such as "Withdrawal". If the outcome is unclear, it is the title of the message. */
  title?: UiText
  /** The request moves money, so the history shows whether it has arrived. */
  movesMoney?: true
  /** What the player can do if the site does not confirm the change. Replaces the usual advice. */
  ifUnclear?: UiText
  /** The app sends the request by itself, and again later. If it is refused, the session goes on. */
  isBackground?: true
}

export const site = {
  /** Throws a `SiteError` if the site responds with an error. */
  get: <T>(path: string, read: Reader<T>, query?: Record<string, string>, options?: Options): Promise<T> =>
    run({ method: 'GET', path: query ? `${path}?${new URLSearchParams(query)}` : path, read, ...options }),

  /** Sends an object as JSON, and `FormData` as it is. Throws a `SiteError` if the site responds with an error. */
  send: <T = void>(path: string, fields: Fields, read?: Reader<T>, options?: Options): Promise<T> =>
    run({ method: 'POST', path, fields, read, ...options }),

  /** Sends a POST that only reads, and returns the raw body: some endpoints respond with a bare value such as `true`. */
  sendRaw: async (path: string, fields: Fields, { isBackground }: Pick<Options, 'isBackground'> = {}) => {
    const { status, body } = await quietIfBlocked(request('POST', path, { fields, isBackground }))
    // An object with an error status is about the server or the CSRF token. It is no result of the request.
    if (status > 299 && status !== 422 && typeof body === 'object')
      throw new SiteError('Something went wrong!', { status, isUnexplained: true })
    return body
  }
}

interface SiteCall<T> extends Options {
  method: 'GET' | 'POST'
  path: string
  fields?: Fields
  read?: Reader<T>
}

const run = <T>(sent: SiteCall<T>): Promise<T> =>
  (sent.isRepeatable ?? sent.method === 'GET') ? quietIfBlocked(load(sent)) : change(sent)

async function load<T>({ method, path, fields, isBackground, read, success }: SiteCall<T>): Promise<T> {
  const response = await request(method, path, { fields, isBackground })
  return accept(response, read, success, method === 'GET' ? 'Failed to load data!' : undefined)
}

const seeHistory =
  'The site did not confirm this. Your statement shows whether your transaction arrived, which can take some minutes: please look there before you send it again.'
const checkFirst =
  'The site did not confirm this. Your request may have arrived all the same, which can take some minutes to show: please check before you send it again.'

/**
 * While a status page shows, the player reads no other errors. So the reason of the site is dropped. But he has to know that a
 * change may have arrived.
 */
const quietIfBlocked = <T>(response: Promise<T>): Promise<T> =>
  response.catch((failure: SiteError) => {
    if (failure instanceof HandledError || failure instanceof UnclearOutcome || !isBlocked()) throw failure
    throw new HandledError('Something went wrong!', { status: failure.status })
  })

function accept<T>(
  { body, status, isMaintenance }: SiteResponse,
  read: Reader<T> | undefined,
  success: Success | undefined,
  fallback: UiText = 'Something went wrong!'
): T {
  const response = record(body)
  const error = isMaintenance ? describeError(body, status) : errorIn(body, status, success)
  const data = error ? undefined : read?.(response, status)
  if (!error && (data !== undefined || !read)) return data as T
  const { message = '', details = [] } = error ?? {}
  throw new SiteError(message === '' ? fallback : { literal: message }, {
    status,
    response,
    details: details.map((literal) => ({ literal })),
    isUnexplained: message === ''
  })
}

const pendingRequests = new Map<string, Promise<unknown>>()

/** A page that opens again gets new ones. They do not make a request another one. */
const oneTimeFields = [
  'deposit_token',
  'withdraw_token',
  'register_token',
  'reset_token',
  'captcha',
  'forgotPwCaptchaimg'
]

/** What a change does, without its token and captcha. A picture that is chosen again has another name, so its size counts. */
const effectOf = ({ path, fields = {} }: SiteCall<unknown>) =>
  JSON.stringify([
    path,
    ...(isForm(fields) ? [...fields] : Object.entries(fields))
      .filter(([name]) => !oneTimeFields.includes(name))
      .map(([name, value]) => [name, value instanceof File ? value.size : value])
  ])

/** The player may leave a page and send the same change again. While it is pending, both get the same response. */
function change<T>(sent: SiteCall<T>): Promise<T> {
  const key = `${sessionId()} ${effectOf(sent)}`
  const pending =
    (pendingRequests.get(key) as Promise<T> | undefined) ??
    quietIfBlocked(sendChange(sent)).finally(() => pendingRequests.delete(key))
  pendingRequests.set(key, pending)
  return pending
}

async function sendChange<T>({
  method,
  path,
  fields,
  read,
  success,
  title,
  movesMoney,
  ifUnclear = movesMoney ? seeHistory : checkFirst
}: SiteCall<T>): Promise<T> {
  const from = useRoute.getState()
  const change = { from, session: sessionId(), title, ifUnclear }
  try {
    const response = await request(method, path, { fields, change })
    const { body, status } = response
    if (isInconclusive(body, status, success))
      throw new UnclearOutcome(change, status, record(body), describeError(body, status).message)
    const result = accept(response, read, success)
    dropForm(from)
    refreshAfterChange('success')
    return result
  } catch (failure) {
    const error = failure instanceof NoResponse ? new UnclearOutcome(change, failure.status) : failure
    const mayHaveArrived = error instanceof UnclearOutcome || (error instanceof SessionLost && error.mayHaveArrived)
    if (mayHaveArrived) {
      console.warn(`${method} ${path.split('?')[0]}: ${error.status}, unclear outcome`)
      dropForm(from)
    }
    refreshAfterChange(mayHaveArrived ? 'unclear' : 'failure')
    throw error
  }
}

/** For endpoints that take a form instead of JSON. */
export function toFormData(fields: Record<string, string | Blob>): FormData {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.set(name, value)
  return form
}
