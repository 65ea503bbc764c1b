import { queryClient } from './queryClient.ts'
import { sessionId } from './session.ts'

// What loads again, and when. Nobody lists what a change touches: after each one, everything that belongs to the player is
// outdated. The queries that differ say so in their `meta`.

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** The same for all players, and much to load. No change of one player concerns it. */
      isPublic?: true
      /** The site accepts it only once, like the token of a form. So it stays as long as it is on the screen. */
      isOneTime?: true
      /** Shows whether a change has worked. If that is unclear, old data would say that it has not, so they vanish. */
      isProof?: true
    }
  }
}

const outdate = (refetchType: 'active' | 'none'): Promise<void> =>
  queryClient.invalidateQueries({
    predicate: (query) => !query.meta?.isPublic && !(query.meta?.isOneTime && query.isActive()),
    refetchType
  })

let timer: ReturnType<typeof setTimeout> | undefined

/**
 * Loads again what the player sees, and everything else when it opens: after a change, a notice to this player, and the
 * return from another app, a game or a payment.
 */
export function refresh(): Promise<void> {
  clearTimeout(timer)
  timer = undefined
  return outdate('active')
}

/** For what concerns all players: spreads the requests of their phones over 30 s, so that the site is not overloaded. */
export function refreshLater(): void {
  void outdate('none')
  timer ??= setTimeout(() => void refresh(), Math.random() * 30_000)
}

/** The site client calls this after each change, whatever became of it. */
export function refreshAfterChange(isUnclear: boolean): void {
  // By then, features have removed what must vanish at once. An action of several steps refreshes at its end.
  setTimeout(() => queryClient.isMutating() > 0 || void refresh())
  if (!isUnclear) return
  void queryClient.resetQueries({ predicate: ({ meta }) => meta?.isProof === true })
  // A gateway gives up while the site is still at work, so the truth can come later.
  const session = sessionId()
  for (const seconds of [5, 15, 30, 60])
    setTimeout(() => session === sessionId() && !document.hidden && void refresh(), seconds * 1000)
}
