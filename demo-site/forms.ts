import { randomUUID } from 'node:crypto'
import type { HonoRequest } from 'hono'
import { type JsonRecord, record } from '../src/core/read.ts'
import { say } from './indonesian.ts'
import type { Player } from './players.ts'
import { perWorld, type World } from './world.ts'

// What the site checks about every form that moves money: its token, and how each field is written.

type Purpose = 'deposit' | 'withdrawal'

const tokens = perWorld(() => new Map<Player, Partial<Record<Purpose, string>>>())

/** A form carries a token that is good for one post. A form that is loaded again gets a new one, and only that counts. */
export function newToken(world: World, player: Player, purpose: Purpose): string {
  const token = randomUUID().replaceAll('-', '').slice(0, 16)
  tokens(world).set(player, { ...tokens(world).get(player), [purpose]: token })
  return token
}

export const isToken = (world: World, player: Player, purpose: Purpose, token: unknown): boolean =>
  typeof token === 'string' && tokens(world).get(player)?.[purpose] === token

export const endToken = (world: World, player: Player, purpose: Purpose): void =>
  void tokens(world).set(player, { ...tokens(world).get(player), [purpose]: undefined })

export const usedForm = say(
  'This form has been used already. Please open it again.',
  'Formulir ini sudah dipakai. Silakan buka kembali.'
)

/** How a field is written: a text by its pattern, anything else by a test. */
export type Fields = Record<string, RegExp | ((value: unknown) => boolean)>

const wrong = say('This field is not right.', 'Isian ini tidak benar.')

/** The fields that are missing, written otherwise than they should be, or not part of the form. */
export function wrongFields(sent: JsonRecord, fields: Fields): Record<string, string[]> {
  const names = [...new Set([...Object.keys(fields), ...Object.keys(sent)])]
  const fits = (name: string) => {
    const rule = fields[name]
    const value = sent[name]
    return rule instanceof RegExp ? typeof value === 'string' && rule.test(value) : rule?.(value) === true
  }
  return Object.fromEntries(names.filter((name) => !fits(name)).map((name) => [name, [wrong]]))
}

/** The refusal of a form, with a text for each field that is to blame; none when no field is. */
export function refuseFields(errors: Record<string, string[]>): Response | undefined {
  if (Object.keys(errors).length === 0) return undefined
  // The app knows this sentence.
  return Response.json({ message: 'The given data was invalid.', errors }, { status: 422 })
}

/** What the app has posted as JSON, and the refusal if that does not fit. */
export async function readForm(request: HonoRequest, fields: Fields | ((sent: JsonRecord) => Fields)) {
  const sent = record(await request.json().catch(() => ({})))
  return { sent, refusal: refuseFields(wrongFields(sent, typeof fields === 'function' ? fields(sent) : fields)) }
}
