import { filled, flag, isEmpty, type JsonRecord, record, text } from './read.ts'

// How the site reports success and failure. Its endpoints come from several generations, each with fields of its own.

/** The words with which endpoints state a success. */
const isSuccess = (value: unknown): boolean => ['1', 'true', 'yes', 's', 'success'].includes(text(value).toLowerCase())

/** The errors of a form, field by field. */
const fieldErrors = (response: JsonRecord): string[] =>
  Object.values(record(response.errors))
    .flat()
    .map((error) => text(error))
    .filter(Boolean)

/** What the site says to the player, good or bad; empty when it says nothing. */
export const messageOf = (response: JsonRecord): string =>
  [response.m, response.message, response.msg, fieldErrors(response)[0], response.error]
    .map((message) => text(message))
    .find(Boolean) ?? ''

/** The site answers some requests with a bare truth, here always "true" or "false", or with the reason against it. */
export function replyText(body: unknown): string {
  const reply = (text(body) || messageOf(record(body))).replaceAll('"', '').trim()
  return /^([01]|yes|no|true|false)$/i.test(reply) ? String(flag(reply)) : reply
}

export interface ResponseError {
  /** Empty when the site gives no reason. */
  message: string
  /** Further errors of a form. */
  details: string[]
}

/** Finds the error in a response, if there is one. */
export type ErrorReader = (body: unknown, status: number) => ResponseError | undefined

const hasData = ({ data }: JsonRecord) => Object.keys(record(data)).length > 0

/**
 * What makes a response a success. Its "s" or "status" decides where it has one; these rules judge the others, and an HTTP
 * status that is not 2xx is always an error.
 */
const rules = {
  /** Data, or no message at all: the rule for all endpoints that have no other. */
  dataOrSilence: (response: JsonRecord) =>
    messageOf(response) === '' || !(isEmpty(response.data) || response.data === false),
  /** An object with members in "data": without it even a stated success is an error. */
  data: (response: JsonRecord) => hasData(response),
  /** No message, also where there are data. */
  noMessage: (response: JsonRecord) => messageOf(response) === '',
  /** The HTTP status alone. */
  httpStatus: () => true,
  /** Nothing but an explicit "s" or "status": for signing in, new passwords, money and prizes. */
  stated: () => false
}

/** The name of a rule; "any", with which every JSON object is a success; or a function for an endpoint like no other. */
export type Success = keyof typeof rules | 'any' | ErrorReader

/** Some servers send an object as a text. */
const isObject = (body: unknown) =>
  Object.keys(record(body)).length > 0 || (typeof body === 'object' && body !== null && !Array.isArray(body))

/** Finds the error in a response by one of the rules. */
export function errorIn(body: unknown, status: number, success: Success = 'dataOrSilence'): ResponseError | undefined {
  if (typeof success === 'function') return success(body, status)
  const response = record(body)
  if (success === 'any') return isObject(body) ? undefined : { message: '', details: [] }
  const stated = statusOf(response, status)
  const accepted = isEmpty(stated) ? rules[success](response) : isSuccess(stated)
  const isMissing = success === 'data' && !hasData(response)
  if (isObject(body) && status >= 200 && status <= 299 && accepted && !isMissing) return undefined
  return describeError(body, status)
}

/** What a response that is an error says to the player. */
export function describeError(body: unknown, status: number): ResponseError {
  const response = record(body)
  const message = isFromGateway(response, status) ? '' : messageOf(response) || text(response.exception)
  return { message, details: fieldErrors(response).filter((error) => error !== message) }
}

/** A "status" that only repeats the HTTP status says nothing. */
const statusOf = ({ s, status: said }: JsonRecord, status: number): unknown =>
  filled(s, Number(said) === status ? undefined : said)

/** "Endpoint request timed out" and the like are not for players. */
const isFromGateway = (response: JsonRecord, status: number): boolean =>
  isUnexplainedServerError(response, status) &&
  /\b(server error|bad gateway|service unavailable|timed? ?out)\b/i.test(messageOf(response))

/**
 * Whether a server gave up before it was known what became of the request. The site's own errors may also come with a
 * status of 5xx; a bare "message" is that of a server in front of it.
 */
export function isUnexplainedServerError(body: unknown, status: number): boolean {
  const response = record(body)
  const isExplained = [statusOf(response, status), response.m, response.errors].some((said) => !isEmpty(said))
  return status === 502 || status === 504 || (status >= 500 && !isExplained)
}

/** Whether a response leaves open what became of a request that moved money. */
export function isOutcomeUnknown(body: unknown, status: number, success?: Success): boolean {
  if (status > 299) return isUnexplainedServerError(body, status)
  // A bare value is no response about money, and neither is an error without a word.
  const isSilent = errorIn(body, status, success)?.message === '' && isEmpty(statusOf(record(body), status))
  return !isObject(body) || isSilent
}

const endedSession = [
  'unauthorized',
  'unauthorised',
  'please login',
  'your user has login in another device. please contact cs for any issue.',
  'page expired due to inactivity',
  'mohon login untuk melanjutkan. sesi anda sudah berakhir.',
  'silahkan masuk'
]

/** Whether an answer tells the player that the session is over. */
export const isSessionLost = (status: number, message: string): boolean =>
  message !== '' && (status === 440 || endedSession.some((ended) => message.toLowerCase().includes(ended)))

/**
 * Whether a message says that the whole site is closed. Games, banks and payment methods go by their own names, so only
 * the request tells them apart: pass true if it concerned one of them.
 */
export const isSiteClosed = (message: string, concernsOneItem = false): boolean =>
  /maintenance/i.test(message) && (/\b(web)?site\b/i.test(message) || !(concernsOneItem || /\bgames?\b/i.test(message)))
