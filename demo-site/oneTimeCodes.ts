import { randomBytes, randomInt } from 'node:crypto'
import { demoCode, type Player } from './players.ts'

// One-time codes that verify an e-mail address or a phone number.

interface Code {
  /** Shown with the code, so that the player finds the right message. */
  prefix: string
  sentAt: number
  /** The token that the app receives for the right code. */
  proof?: string
}

/** The last code of each contact. A verified contact stays verified while the player tries another one. */
const codes = new WeakMap<Player, Map<string, Code>>()

const resendDelay = 60_000

/** Returns the prefix of the new code, or undefined if the last one was sent less than 60 s ago. */
export function sendCode(player: Player, contact: string): string | undefined {
  const sent = codes.get(player) ?? new Map<string, Code>()
  codes.set(player, sent)
  const last = sent.get(contact)
  if (last && Date.now() - last.sentAt < resendDelay) return undefined
  const prefix = Array.from({ length: 3 }, () => String.fromCharCode(65 + randomInt(26))).join('')
  sent.set(contact, { ...last, prefix, sentAt: Date.now() })
  return prefix
}

export function exchangeCode(player: Player, contact: string, prefix: unknown, code: unknown): string | undefined {
  const sent = codes.get(player)?.get(contact)
  if (!sent || sent.prefix !== prefix || code !== demoCode) return undefined
  sent.proof = randomBytes(5).toString('hex')
  return sent.proof
}

export function isVerified(player: Player, contact: string, proof: unknown): boolean {
  const sent = codes.get(player)?.get(contact)
  return sent?.proof !== undefined && sent.proof === proof
}
