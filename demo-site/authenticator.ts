import { createHmac } from 'node:crypto'
import { drawQr } from './qr.ts'
import { seededRandom } from './seededRandom.ts'

// Time-based one-time passwords (RFC 6238), as any authenticator app creates them.

const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'

export const secretOf = (userName: string): string =>
  Array.from({ length: 16 }, (_, index) => letters[Math.floor(seededRandom(userName, `secret${index}`) * 32)]).join('')

export function setUpPicture(userName: string): string {
  const picture = drawQr(`otpauth://totp/DemoPlay:${userName}?secret=${secretOf(userName)}&issuer=DemoPlay`)
  return `data:image/svg+xml;base64,${btoa(picture)}`
}

/** The code that an authenticator app shows for a secret. */
export function codeNow(secret: string, now = Date.now()): string {
  const bits = [...secret].map((letter) => letters.indexOf(letter).toString(2).padStart(5, '0')).join('')
  const key = Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)))
  const period = Buffer.alloc(8)
  period.writeBigUInt64BE(BigInt(Math.floor(now / 30_000)))
  const hash = createHmac('sha1', key).update(period).digest()
  const number = hash.readUInt32BE((hash.at(-1) ?? 0) & 15) & 0x7fffffff
  return String(number % 1_000_000).padStart(6, '0')
}
