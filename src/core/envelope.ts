import { type JsonRecord, record, text } from './read.ts'

// How the site says yes and no. Its endpoints come from several generations, which all end here.

/** Every generation has its own word for "it worked". */
const isSuccess = (value: unknown): boolean => ['1', 'true', 's', 'success'].includes(text(value).toLowerCase())

/** The complaints of a form, field by field. */
const complaintsOf = (answer: JsonRecord): string[] =>
  Object.values(record(answer.errors))
    .flat()
    .map((complaint) => text(complaint))
    .filter(Boolean)

/** What the site says to the player, good or bad; empty when it says nothing. */
export const messageOf = (answer: JsonRecord): string =>
  [answer.m, answer.message, answer.msg, complaintsOf(answer)[0], answer.error]
    .map((said) => text(said))
    .find(Boolean) ?? ''

/** The site answers some questions with a bare `true`, or with the reason against it in the player's words. */
export const wordOf = (answer: unknown): string =>
  (text(answer) || messageOf(record(answer))).trim().replaceAll('"', '')

export interface Refusal {
  /** Empty when the site gives no reason. */
  message: string
  details: string[]
}

/** Gives the refusal that an answer is, if it is one. */
export type RefusalReader = (body: unknown, status: number) => Refusal | undefined

/** Some servers send an object as a text. */
const isObject = (body: unknown) =>
  Object.keys(record(body)).length > 0 || (typeof body === 'object' && body !== null && !Array.isArray(body))

/** A status in the answer decides; `works` judges answers without one. */
export const refusalUnless =
  (works: (answer: JsonRecord) => boolean): RefusalReader =>
  (body, status) => {
    const answer = record(body)
    const said = answer.s ?? answer.status
    const accepted = said === undefined || said === null ? works(answer) : isSuccess(said)
    if (isObject(body) && status >= 200 && status <= 299 && accepted) return undefined
    const message = messageOf(answer) || text(answer.exception)
    return { message, details: complaintsOf(answer).filter((complaint) => complaint !== message) }
  }

/**
 * The one reading for all endpoints that tell no other rule: data count, also beside a message, and a message alone is a
 * refusal.
 */
export const refusalOf = refusalUnless(
  (answer) => messageOf(answer) === '' || (answer.data !== undefined && answer.data !== null)
)

/** For endpoints whose HTTP status decides where the answer does not. */
export const refusalByStatus = refusalUnless(() => true)

/** For endpoints that always say whether it worked: whoever lets somebody in, or takes a new password. */
export const refusalUnlessSaid = refusalUnless(() => false)

/** For endpoints where a message is a refusal, also beside data. */
export const refusalByMessage = refusalUnless((answer) => messageOf(answer) === '')

/** For answers that say nothing without their data. */
export const refusalWithoutData: RefusalReader = (body, status) => {
  const isEmpty = Object.keys(record(record(body).data)).length === 0
  return refusalOf(body, status) ?? (isEmpty ? { message: '', details: [] } : undefined)
}

/** For endpoints that tell a refusal in fields of their own: only what is no JSON object is a failure. */
export const refusalOfNonsense: RefusalReader = (body) => (isObject(body) ? undefined : { message: '', details: [] })

/** Whether the server itself gave up, which is no word of the site on what was asked. */
export const isBreakdown = (body: unknown, status: number): boolean =>
  status >= 500 && /^(internal )?server error\.?$/i.test(messageOf(record(body)))

const endedSession = [
  'unauthorized',
  'unauthorised',
  'please login',
  'your user has login in another device. please contact cs for any issue.',
  'page expired due to inactivity. please refresh page and try again.',
  'mohon login untuk melanjutkan. sesi anda sudah berakhir.',
  'silahkan masuk'
]

/** Whether an answer tells the player that the session is over. */
export const isSessionLost = (status: number, message: string): boolean =>
  message !== '' && (status === 440 || endedSession.some((ended) => message.toLowerCase().includes(ended)))

/** Whether a message closes the whole site, and not one of its games or one way to pay. */
export const isSiteClosed = (message: string): boolean =>
  /maintenance/i.test(message) && !/game|bank|wallet|pay|deposit|withdraw/i.test(message)
