import type { MiddlewareHandler } from 'hono'
import { type JsonRecord, record } from '../src/core/read.ts'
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

type Rule = (value: unknown) => boolean

export const oneOf =
  (...values: unknown[]): Rule =>
  (value) =>
    values.includes(value)
export const matching =
  (pattern: RegExp): Rule =>
  (value) =>
    typeof value === 'string' && pattern.test(value)
export const anyText = matching(/^/)
export const filled = matching(/\S/)

type Rules = Record<string, Rule>

/** A field may stay away when its name in the rules ends in a question mark; no other may come along. */
export function refuseFields(sent: JsonRecord, rules: Rules) {
  const wrong =
    Object.keys(rules).find((rule) => {
      const name = rule.replace('?', '')
      return name in sent ? !rules[rule]?.(sent[name]) : name === rule
    }) ?? Object.keys(sent).find((name) => !(name in rules) && !(`${name}?` in rules))
  return wrong === undefined
    ? undefined
    : refused(say(`This request is not right (${wrong}).`, `Permintaan ini tidak benar (${wrong}).`))
}

/** Stands before an endpoint, which then finds the fields in `context.var.sent`, each of the right kind. */
export const expects =
  (rules: Rules): MiddlewareHandler<{ Variables: { sent: JsonRecord } }> =>
  async (context, next) => {
    const { req } = context
    const sent = req.method === 'GET' ? req.query() : record(await req.json().catch(() => undefined))
    const refusal = refuseFields(sent, rules)
    if (refusal) return context.json(refusal)
    context.set('sent', sent)
    return next()
  }
