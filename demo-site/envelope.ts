import type { MiddlewareHandler } from 'hono'
import { type JsonRecord, record } from '../src/core/read.ts'
import { type Fields, wrongFields } from './forms.ts'
import { bilingual } from './indonesian.ts'

// The response format of the rewards centre, and the validation of its requests.

export const success = (message: string, data: unknown = null) => ({ status: 'success', message, data })

export const failure = (message: string, error_code: string | null = null) => ({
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

/** Names the first invalid field. */
export function requestError(sent: JsonRecord, fields: Fields) {
  const [wrong] = Object.keys(wrongFields(sent, fields))
  if (wrong === undefined) return undefined
  return failure(bilingual(`This request is not right (${wrong}).`, `Permintaan ini tidak benar (${wrong}).`))
}

/** Validates the fields of a request. The endpoint then reads them from `context.var.sent`. */
export const expects =
  (fields: Fields | ((sent: JsonRecord) => Fields)): MiddlewareHandler<{ Variables: { sent: JsonRecord } }> =>
  async (context, next) => {
    const { req } = context
    const isForm = req.header('content-type')?.startsWith('multipart/form-data')
    const read = async () => (isForm ? req.parseBody() : req.json())
    const sent = req.method === 'GET' ? req.query() : record(await read().catch(() => undefined))
    const invalid = requestError(sent, typeof fields === 'function' ? fields(sent) : fields)
    if (invalid) return context.json(invalid)
    context.set('sent', sent)
    return next()
  }
