import { clearCookies, restoreCookies } from './cookies.ts'

// The site knows who asks by a cookie. Without one each request would begin a visit of its own, and the cookie that comes
// last would take the place of the one that a token, or a player, belongs to.

let siteUrl = ''
let hasCookie = false

/** What every further request waits for. */
let opening: Promise<void> | undefined

/** Requests that may still bring a cookie. */
const pendingRequests = new Set<Promise<unknown>>()

function waitFor(step: Promise<unknown>): void {
  const mine: Promise<void> = step
    .catch(() => {})
    .then(() => {
      if (opening === mine) opening = undefined
    })
  opening = mine
}

/** Comes to the site at this address. A player's cookies are put back before anything is asked. */
export function startCookieSession(address: string, isPlayer: boolean): void {
  if (address === siteUrl) return
  siteUrl = address
  hasCookie = false
  // Nobody waits for what another address may still answer.
  opening = undefined
  if (isPlayer)
    waitFor(
      restoreCookies(address).then(() => {
        hasCookie = true
      })
    )
}

/** Becomes a stranger to the site. What the old visit still answers must not bring it back. */
export function endCookieSession(): void {
  const late = new Promise((resolve) => setTimeout(resolve, 3000))
  const answered = Promise.allSettled([opening, ...pendingRequests])
  waitFor(
    Promise.race([answered, late]).then(() => {
      hasCookie = false
      return clearCookies()
    })
  )
}

/** Sends a request once its visit stands; the first one of a stranger goes alone. */
export async function inCookieSession<T>(send: () => Promise<T>): Promise<T> {
  while (opening) await opening
  const answer = send()
  pendingRequests.add(answer)
  const answered = answer.finally(() => pendingRequests.delete(answer))
  if (!hasCookie)
    waitFor(
      answered.then(() => {
        hasCookie = true
      })
    )
  return answered
}
