import { randomUUID } from 'node:crypto'
import type { HonoRequest } from 'hono'
import { type JsonRecord, record } from '../src/core/read.ts'
import { bilingual } from './indonesian.ts'
import type { Player } from './players.ts'
import { perWorld, type World } from './world.ts'

// The checks for every form that moves money: a token, and the format of each field.

type Purpose = 'deposit' | 'withdrawal'

const tokens = perWorld(() => new Map<Player, Partial<Record<Purpose, string>>>())

/** A token is valid for one submission. Loading the form again replaces it. */
export function newToken(world: World, player: Player, purpose: Purpose): string {
  const token = randomUUID().replaceAll('-', '').slice(0, 16)
  tokens(world).set(player, { ...tokens(world).get(player), [purpose]: token })
  return token
}

export const isToken = (world: World, player: Player, purpose: Purpose, token: unknown): boolean =>
  typeof token === 'string' && tokens(world).get(player)?.[purpose] === token

export const endToken = (world: World, player: Player, purpose: Purpose): void =>
  void tokens(world).set(player, { ...tokens(world).get(player), [purpose]: undefined })

export const usedForm = bilingual(
  'This form has been used already. Please open it again.',
  'Formulir ini sudah dipakai. Silakan buka kembali.'
)

/** The format of each field: a pattern for a text, or a function for other values. */
export type Fields = Record<string, RegExp | ((value: unknown) => boolean)>

const wrong = bilingual('This field is not right.', 'Isian ini tidak benar.')

/** The fields that are missing, invalid or unknown. */
export function wrongFields(sent: JsonRecord, fields: Fields): Record<string, string[]> {
  const names = [...new Set([...Object.keys(fields), ...Object.keys(sent)])]
  const fits = (name: string) => {
    const rule = fields[name]
    const value = sent[name]
    return rule instanceof RegExp ? typeof value === 'string' && rule.test(value) : rule?.(value) === true
  }
  return Object.fromEntries(names.filter((name) => !fits(name)).map((name) => [name, [wrong]]))
}

/** The response with an error for each invalid field, or undefined if there are none. */
export function errorResponse(errors: Record<string, string[]>): Response | undefined {
  if (Object.keys(errors).length === 0) return undefined
  // The app looks for this exact message.
  return Response.json({ message: 'The given data was invalid.', errors }, { status: 422 })
}

/** The JSON of a request, and an error response if a field is invalid. */
export async function readForm(request: HonoRequest, fields: Fields | ((sent: JsonRecord) => Fields)) {
  const sent = record(await request.json().catch(() => ({})))
  return { sent, invalid: errorResponse(wrongFields(sent, typeof fields === 'function' ? fields(sent) : fields)) }
}
