import type { MiddlewareHandler } from 'hono'
import { type JsonRecord, record } from '../src/core/read.ts'
import { type Fields, wrongFields } from './forms.ts'
import { say } from './indonesian.ts'

// How the rewards centre answers, and how exactly it looks at what the app sends.

export const granted = (message: string, data: unknown = null) => ({ status: 'success', message, data })

export const refused = (message: string, error_code: string | null = null) => ({
  status: 'f',
  message,
  exception: null,
  error_code,
  data: null
})

export const oneOf =
  (...values: unknown[]) =>
  (value: unknown) =>
    values.includes(value)

/** Says which field is to blame. */
export function refuseRequest(sent: JsonRecord, fields: Fields) {
  const [wrong] = Object.keys(wrongFields(sent, fields))
  if (wrong === undefined) return undefined
  return refused(say(`This request is not right (${wrong}).`, `Permintaan ini tidak benar (${wrong}).`))
}

/** Stands before an endpoint, which then finds the fields in `context.var.sent`, each of the right kind. */
export const expects =
  (fields: Fields | ((sent: JsonRecord) => Fields)): MiddlewareHandler<{ Variables: { sent: JsonRecord } }> =>
  async (context, next) => {
    const { req } = context
    const sent = req.method === 'GET' ? req.query() : record(await req.json().catch(() => undefined))
    const refusal = refuseRequest(sent, typeof fields === 'function' ? fields(sent) : fields)
    if (refusal) return context.json(refusal)
    context.set('sent', sent)
    return next()
  }
