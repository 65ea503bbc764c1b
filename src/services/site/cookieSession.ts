import { timeSince } from '@/core/timeSince.ts'
import { isSignedIn } from '../session.ts'
import { clearCookies, restoreCookies } from './cookies.ts'

// The site recognises a session by its cookie. Each request without one starts a new session, and so does each request
// after a long pause, in which the site has ended the session: there it signs the player in again, and many sites then end
// his other sessions. So the first request goes alone, and all others wait for its cookie.

let siteUrl = ''

/** The time of the last response. 0 if the site has set no cookie yet. */
let respondedAt = 0
const longPause = 30 * 60_000

/** The request that goes alone, until it has a response. */
let first: Promise<unknown> | undefined

/** New requests wait for this: the first request, or the cookies that are being restored or deleted. */
let setup: Promise<void> | undefined

/** Their responses can still set a cookie. */
const pendingRequests = new Set<Promise<unknown>>()

function holdRequestsFor(step: Promise<unknown>): void {
  const current: Promise<void> = step
    .catch(() => {})
    .then(() => {
      if (setup === current) setup = undefined
    })
  setup = current
}

/** If a player is signed in, restores the cookies before the first request. */
export function startCookieSession(address: string): void {
  if (address === siteUrl) return
  siteUrl = address
  respondedAt = 0
  first = undefined
  // Do not wait for requests to another address.
  setup = undefined
  if (isSignedIn()) holdRequestsFor(restoreCookies(address))
}

/** Deletes the cookies at once, and again after the pending responses, or after 3 s: they can set the old cookie again. */
export function endCookieSession(): void {
  const timeout = new Promise((resolve) => setTimeout(resolve, 3000))
  const responses = Promise.allSettled([clearCookies(siteUrl), setup, ...pendingRequests])
  holdRequestsFor(
    Promise.race([responses, timeout]).then(() => {
      respondedAt = 0
      first = undefined
      return clearCookies(siteUrl)
    })
  )
}

export async function inCookieSession<T>(send: () => Promise<T>): Promise<T> {
  while (setup) await setup
  const isFirst = !first && timeSince(respondedAt) > longPause
  const request = send()
  pendingRequests.add(request)
  const response = request
    .then((value) => {
      respondedAt = Date.now()
      return value
    })
    .finally(() => {
      pendingRequests.delete(request)
      if (first === response) first = undefined
    })
  if (isFirst) {
    first = response
    // Without a response, the others follow later. Those of a player could end the session that this one begins.
    const longestWait = isSignedIn() ? 15_000 : 5000
    holdRequestsFor(Promise.race([response, new Promise((resolve) => setTimeout(resolve, longestWait))]))
  }
  return response
}
