import { clearCookies, restoreCookies } from './cookies.ts'

// The site recognises a session by its cookie. Each request without one starts a new session. If several went out at
// once, the last cookie would replace the one that the CSRF token belongs to. So the first request goes alone, and all
// others wait.

let siteUrl = ''
let hasCookie = false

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
export function startCookieSession(address: string, isPlayer: boolean): void {
  if (address === siteUrl) return
  siteUrl = address
  hasCookie = false
  // Do not wait for requests to another address.
  setup = undefined
  if (isPlayer)
    holdRequestsFor(
      restoreCookies(address).then(() => {
        hasCookie = true
      })
    )
}

/** Deletes the cookies. Waits up to 3 s for pending responses first: a late one would set the old cookie again. */
export function endCookieSession(): void {
  const timeout = new Promise((resolve) => setTimeout(resolve, 3000))
  const responses = Promise.allSettled([setup, ...pendingRequests])
  holdRequestsFor(
    Promise.race([responses, timeout]).then(() => {
      hasCookie = false
      return clearCookies()
    })
  )
}

export async function inCookieSession<T>(send: () => Promise<T>): Promise<T> {
  while (setup) await setup
  const request = send()
  pendingRequests.add(request)
  const response = request.finally(() => pendingRequests.delete(request))
  if (!hasCookie)
    holdRequestsFor(
      response.then(() => {
        hasCookie = true
      })
    )
  return response
}
