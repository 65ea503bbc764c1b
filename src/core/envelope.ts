import { type JsonRecord, record, text } from './read.ts'

/** What most endpoints answer: whether it worked, a message for the player, and the data. */
export interface ResponseEnvelope<T> {
  status: boolean
  message: string
  exception: string
  error_code: string
  data: T
}

/** Server generations say "it worked" as 1, true, "s" or "success". */
export const isSuccessStatus = (value: unknown): boolean =>
  ['1', 'true', 's', 'success'].includes(text(value).toLowerCase())

export function readEnvelope<T>(body: unknown, readData: (data: unknown) => T): ResponseEnvelope<T> {
  const answer: JsonRecord = record(body)
  return {
    status: isSuccessStatus(answer.status ?? answer.s),
    message: text(answer.message ?? answer.msg ?? answer.m),
    exception: text(answer.exception),
    error_code: text(answer.error_code),
    data: readData(answer.data)
  }
}

/** The short answer of everything that has to do with an account. */
export interface StatusReply {
  ok: boolean
  message: string
  /** What the site wants next, for example "validate-pin". */
  action: string
  resetToken: string
  data: JsonRecord
}

export function readStatus(body: unknown): StatusReply {
  const answer = record(body)
  const [complaint] = Object.values(record(answer.errors)).flat()
  return {
    ok: isSuccessStatus(answer.s ?? answer.status),
    message:
      [answer.m, answer.message, answer.msg, complaint, answer.error].map((said) => text(said)).find(Boolean) ?? '',
    action: text(answer.action),
    resetToken: text(answer.resetToken),
    data: record(answer.data)
  }
}

/** For answers that may say no more than "200". One that also says it has failed has failed. */
export function readOutcome(body: unknown, status: number): StatusReply {
  const reply = readStatus(body)
  const told = record(body).s ?? record(body).status
  return { ...reply, ok: status === 200 && (told === undefined || reply.ok) }
}

const endedSession = [
  'unauthorized',
  'unauthorised',
  'please login to proceed. your session may have expired.',
  'your user has login in another device. please contact cs for any issue.',
  'page expired due to inactivity. please refresh page and try again.',
  'mohon login untuk melanjutkan. sesi anda sudah berakhir.',
  'silahkan masuk'
]

/** Whether an answer tells the player that the session is over. */
export const isSessionLost = (status: number, message: string): boolean =>
  message !== '' && (status === 440 || endedSession.some((told) => message.toLowerCase().includes(told)))

/** Whether a message closes the whole site, and not one of its games. */
export const isSiteClosed = (message: string): boolean => /maintenance/i.test(message) && !/game/i.test(message)
