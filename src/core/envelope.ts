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
