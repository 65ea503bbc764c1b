/*
 * Draws captcha pictures and checks what the visitor types against them. newCaptcha stores a code
 * for the session and returns its picture, and isCaptcha compares an answer with the stored code,
 * so a picture has to be requested first.
 */
import { randomInt } from 'node:crypto'
import { seededRandom } from './seededRandom.ts'
import type { Session } from './world.ts'

// The form for a forgotten password has a captcha of its own.

export type CaptchaKind = 'form' | 'forgotPassword'

/**
 * Held weakly, so the codes of a session go when the session itself is dropped.
 */
const codes = new WeakMap<Session, Partial<Record<CaptchaKind, string>>>()

/** The code is valid until the next picture is requested. */
export function newCaptcha(session: Session, kind: CaptchaKind): string {
  // The upper bound is exclusive: codes run from 1000 to 9999 and have exactly four digits.
  const code = String(randomInt(1000, 10_000))
  // The spread keeps the code of the other kind, so both forms can be open at once.
  codes.set(session, { ...codes.get(session), [kind]: code })
  return drawCaptcha(code)
}

/** Undefined if this session has no captcha yet. */
export function isCaptcha(session: Session, kind: CaptchaKind, code: unknown): boolean | undefined {
  const right = codes.get(session)?.[kind]
  // The comparison is strict, so the number 1234 doesn't match the code "1234".
  return right === undefined ? undefined : code === right
}

function drawCaptcha(code: string): string {
  // The digits stand at x = 22, 47, 72 and 97, which fits four of them into the width of 120.
  const digits = [...code].map((digit, index) => {
    const [x, y, turn] = [
      22 + index * 25,
      33 + seededRandom(code, `y${index}`) * 8,
      seededRandom(code, `turn${index}`) * 44 - 22
    ]
    return `<text x="${x}" y="${y}" transform="rotate(${turn} ${x} ${y - 8})" fill="hsl(${seededRandom(code, `hue${index}`) * 360} 60% 32%)">${digit}</text>`
  })
  const lines = [0, 1, 2, 3, 4].map((line) => {
    const [from, to] = [seededRandom(code, `from${line}`) * 46, seededRandom(code, `to${line}`) * 46]
    return `<path d="M0 ${from} Q60 ${46 - to} 120 ${to}" stroke="hsl(${line * 70} 40% 55%)" fill="none"/>`
  })
  // The lines come before the digits, because SVG paints later elements on top.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="46" font-family="Verdana, sans-serif" font-size="26" font-weight="700" text-anchor="middle"><rect width="120" height="46" fill="#f2efe6"/>${lines.join('')}${digits.join('')}</svg>`
  return `data:image/svg+xml;base64,${Buffer.from(picture).toString('base64')}`
}
