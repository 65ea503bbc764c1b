import type { Context } from 'hono'
import { getCookie, setCookie } from 'hono/cookie'
import { addChoice, addControl } from './controls.ts'
import { endOtherSessions, findPlayer } from './players.ts'
import type { SiteVariables } from './site.ts'
import { newSession, type Session, type World } from './world.ts'

// The cookies that connect a request with its session. A session without requests ends after two hours.

const afterIdleTime = addChoice('sessions', 'After two hours without a request', {
  forgotten: 'Players have to sign in again',
  remembered: 'Players who are remembered go on in a new session'
})

const idleTime = 2 * 3_600_000

addControl({
  name: 'idle',
  title: 'Let two hours pass without a request',
  change: (world) => {
    for (const session of world.sessions.values()) session.usedAt = 0
  }
})

const sessionCookie = 'site_session'
export const rememberCookie = 'remember_web'

const options = { httpOnly: true, path: '/', sameSite: 'Lax' } as const

/**
 * As on the real site, requests that arrive together after the idle time get a session each, and each ends the one before.
 * The cookie of the last response stays.
 */
export function sessionOf(context: Context, world: World, isOnOtherServer: boolean): Session {
  const known = world.sessions.get(getCookie(context, sessionCookie) ?? '')
  if (known && Date.now() - known.usedAt < idleTime) return Object.assign(known, { usedAt: Date.now() })
  const session = newSession(isOnOtherServer ? undefined : world)
  const token = getCookie(context, rememberCookie)
  if (token && !isOnOtherServer && afterIdleTime(world) === 'remembered') {
    session.player = findPlayer(world, ({ rememberToken }) => rememberToken === token)
    if (session.player) endOtherSessions(world, session, session.player)
  }
  return session
}

export function saveCookies(context: Context<{ Variables: SiteVariables }>): void {
  const { world, session } = context.var
  const remembers = afterIdleTime(world) === 'remembered'
  if (remembers) {
    // Real sites name a domain, and each response extends the cookie.
    const { hostname } = new URL(context.req.url)
    setCookie(context, sessionCookie, session.id, { ...options, domain: hostname, maxAge: idleTime / 1000 })
    const token = session.player?.rememberToken
    if (token && token !== getCookie(context, rememberCookie))
      setCookie(context, rememberCookie, token, { ...options, maxAge: 400 * 24 * 3600 })
  } else if (getCookie(context, sessionCookie) !== session.id) setCookie(context, sessionCookie, session.id, options)
}

const expired = 'Page expired due to inactivity. Please refresh page and try again.'

const oldToken = addChoice('oldToken', 'Response to an old CSRF token', {
  expired419: `419: “${expired}”`,
  expired200: 'The same sentence with status 200',
  expired400: 'The same sentence with status 400',
  expired440: 'The same sentence with status 440',
  mismatch419: '419: “CSRF token mismatch.”'
})

/** The response to a POST without the CSRF token of its session. */
export function tokenError(world: World): Response {
  const chosen = oldToken(world)
  const message = chosen === 'mismatch419' ? 'CSRF token mismatch.' : expired
  return Response.json({ message }, { status: Number(chosen.slice(-3)) })
}
