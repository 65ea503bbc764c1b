import { filled, flag, isEmpty, type JsonRecord, record, text } from './read.ts'

// How the site reports success and failure. Its endpoints come from several generations, each with its own fields.

const isSuccess = (value: unknown): boolean => ['1', 'true', 'yes', 's', 'success'].includes(text(value).toLowerCase())

const fieldErrors = (response: JsonRecord): string[] =>
  Object.values(record(response.errors))
    .flat()
    .map((error) => text(error))
    .filter(Boolean)

/** The site's message to the player, of a success or an error; empty if there is none. */
export const messageOf = (response: JsonRecord): string =>
  [response.m, response.message, response.msg, fieldErrors(response)[0], response.error]
    .map((message) => text(message))
    .find(Boolean) ?? ''

/**
 * For endpoints that respond with a bare yes or no, or with the reason for a no. Returns "true", "false" or the reason.
 */
export function replyText(body: unknown): string {
  const reply = (text(body) || messageOf(record(body))).replaceAll('"', '').trim()
  return /^([01]|yes|no|true|false)$/i.test(reply) ? String(flag(reply)) : reply
}

export interface ResponseError {
  /** Empty if the site gives no reason. */
  message: string
  /** Further errors of a form. */
  details: string[]
}

/** Finds the error in a response, if there is one. */
export type ErrorReader = (body: unknown, status: number) => ResponseError | undefined

const hasData = ({ data }: JsonRecord) => Object.keys(record(data)).length > 0

/** Whether the message says more than "Success". */
const hasMessage = (response: JsonRecord) => !/^((success|sukses)[.!]?)?$/i.test(messageOf(response).trim())

/**
 * An HTTP status that is not 2xx is always an error. Otherwise the "s" or "status" of the response decides. If it has
 * neither, one of these rules decides whether it is a success.
 */
const rules = {
  /** Data, or no message. The default. */
  dataOrNoMessage: (response: JsonRecord) =>
    !hasMessage(response) || !(isEmpty(response.data) || response.data === false),
  /** An object with members in "data". Without it, even an explicit success is an error. */
  data: hasData,
  /** No message, even if there are data. */
  noMessage: (response: JsonRecord) => !hasMessage(response),
  /** Always: the HTTP status alone decides. */
  httpStatus: () => true,
  /** Never: the site has to confirm the success. For signing in, new passwords, money and prizes. */
  stated: () => false
}

/**
 * One of the rules; "any" if every JSON object is a success; "anyData" if data that are not empty are a success, even with
 * an error beside them; or a function for an endpoint that fits no rule.
 */
export type Success = keyof typeof rules | 'any' | 'anyData' | ErrorReader

/** True also for an object that was sent as a text, as some servers do. */
const isObject = (body: unknown) =>
  Object.keys(record(body)).length > 0 || (typeof body === 'object' && body !== null && !Array.isArray(body))

export function errorIn(
  body: unknown,
  status: number,
  success: Success = 'dataOrNoMessage'
): ResponseError | undefined {
  if (typeof success === 'function') return success(body, status)
  const response = record(body)
  if (success === 'any') return isObject(body) ? undefined : { message: '', details: [] }
  if (success === 'anyData') return isEmpty(response.data) ? errorIn(body, status) : undefined
  const stated = statusOf(response, status)
  const accepted = isEmpty(stated) ? rules[success](response) : isSuccess(stated)
  const lacksData = success === 'data' && !hasData(response)
  if (isObject(body) && status >= 200 && status <= 299 && accepted && !lacksData) return undefined
  return describeError(body, status)
}

/** For a response that is known to be an error. */
export function describeError(body: unknown, status: number): ResponseError {
  const response = record(body)
  const message = isFromGateway(response, status) ? '' : messageOf(response) || text(response.exception)
  return { message, details: fieldErrors(response).filter((error) => error !== message) }
}

/** Ignores a "status" that only repeats the HTTP status. */
const statusOf = ({ s, status }: JsonRecord, httpStatus: number): unknown =>
  filled(s, Number(status) === httpStatus ? undefined : status)

/** Whether the message is from a gateway in front of the site, such as "Endpoint request timed out". */
const isFromGateway = (response: JsonRecord, status: number): boolean =>
  isUnexplainedServerError(response, status) &&
  /\b(server error|bad gateway|service unavailable|timed? ?out)\b/i.test(messageOf(response))

/**
 * Whether the server failed without saying what became of the request. The site's own errors can have a status of 5xx
 * too, but then they have more than a "message". A "message" alone comes from a gateway in front of the site.
 */
export function isUnexplainedServerError(body: unknown, status: number): boolean {
  const response = record(body)
  const isExplained = [statusOf(response, status), response.m, response.errors].some((reason) => !isEmpty(reason))
  return status === 502 || status === 504 || (status >= 500 && !isExplained)
}

/** Whether a response leaves open if the site has carried out the change that was requested. */
export function isInconclusive(body: unknown, status: number, success?: Success): boolean {
  if (status > 299) return isUnexplainedServerError(body, status)
  const hasNoReason = errorIn(body, status, success)?.message === '' && isEmpty(statusOf(record(body), status))
  return !isObject(body) || hasNoReason
}

const endedSession = [
  'unauthorized',
  'unauthorised',
  'unauthenticated',
  'please login',
  'your user has login in another device. please contact cs for any issue.',
  'page expired due to inactivity',
  'mohon login untuk melanjutkan. sesi anda sudah berakhir.',
  'silahkan masuk'
]

export const isSessionLost = (status: number, message: string): boolean =>
  message !== '' && (status === 440 || endedSession.some((ended) => message.toLowerCase().includes(ended)))

/** Whether the site has refused a POST unread, because its CSRF token is too old. */
export const isTokenRefused = (status: number, message: string): boolean =>
  status === 419 || /page expired due to inactivity/i.test(message)

/**
 * Whether a response may mean that the whole site is under maintenance. It can also be about a bank, a studio or a service,
 * which it calls by any name, so only the site record can tell.
 */
export function mayMeanClosedSite(body: unknown, status: number): boolean {
  const response = record(body)
  const message = messageOf(response)
  const isAboutGame = /\bgames?\b/i.test(message) && !/\b(web)?site\b/i.test(message)
  return (
    /maintenance/i.test(message) &&
    !isAboutGame &&
    (isEmpty(response.data) || response.data === false) &&
    !isSuccess(statusOf(response, status))
  )
}
