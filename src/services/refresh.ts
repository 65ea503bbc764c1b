import type { Query } from '@tanstack/react-query'
import { timeSince } from '@/core/timeSince.ts'
import { queryClient, sentForms } from './queryClient.ts'
import { isAppVisible } from './route.ts'
import { isSignedIn, onSessionChange } from './session.ts'
import { NoConnection, NoResponse, SiteError } from './siteErrors.ts'

// What loads again, and when. Nobody lists what a change touches: after each one, everything that belongs to the player is
// outdated. The queries that differ say so in their `meta`.

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** The same for all players. No change of one player concerns it. */
      isPublic?: true
      /** The site accepts it only once, like the token of a form. So it stays as long as the player can use it. */
      isOneTime?: true
      /**
       * Shows whether a change has worked. If that is unclear, old data would say that it has not, so they vanish. The same after
       * a long pause: players trust what they see.
       */
      isProof?: true
    }
  }
}

/** While the app repeats the request by itself, the player waits for the site, and there is no form that he could lose. */
const isFormInUse = (query: Query): boolean =>
  query.meta?.isOneTime === true &&
  query.isActive() &&
  query.state.data !== undefined &&
  !query.observers.some(({ options: { refetchInterval } }) =>
    typeof refetchInterval === 'function' ? refetchInterval(query) : refetchInterval
  )

const outdate = (refetchType: 'active' | 'none'): Promise<void> =>
  queryClient.invalidateQueries({ predicate: (query) => !query.meta?.isPublic && !isFormInUse(query), refetchType })

let timer: ReturnType<typeof setTimeout> | undefined

/** When the last change had an unclear outcome. Not by the clock, since that can jump. */
let unclearAt = Number.NEGATIVE_INFINITY

/** In milliseconds after an unclear outcome. A gateway gives up while the site is still at work, so the result can come later. */
const laterReloads = [5000, 15_000, 30_000, 60_000]

/** The refresh that is about to begin. */
let next: Promise<void> | undefined

/**
 * Loads again what the player sees, and everything else when it opens: after a change, a notice to this player, and the
 * return from another app, a game or a payment.
 */
export function refresh(): Promise<void> {
  // Several reasons often come together: a tapped push message is also a return, and the site announces most events twice.
  next ??= new Promise((resolve) => setTimeout(resolve, 100)).then(load)
  return next
}

function load(): Promise<void> {
  next = undefined
  clearTimeout(timer)
  const elapsed = performance.now() - unclearAt
  const delay = laterReloads.find((time) => time > elapsed + 1000)
  timer = delay === undefined ? undefined : setTimeout(refresh, delay - elapsed)
  // In the background and below a game, nobody sees the data. The return loads them.
  return outdate(isAppVisible() ? 'active' : 'none')
}

/** For what concerns all players: spreads the requests of their phones over 30 s, so that the site is not overloaded. */
export function refreshLater(): void {
  void outdate('none')
  timer ??= setTimeout(refresh, Math.random() * 30_000)
}

const resetProof = () => queryClient.resetQueries({ predicate: ({ meta }) => meta?.isProof === true })

/** Loads everything again, or all queries whose keys begin with `queryKey`, but no form on the screen that may have arrived. */
export const outdateAll = (queryKey: string[] = []): Promise<void> =>
  queryClient.invalidateQueries({
    queryKey,
    predicate: (query) => !(query.isActive() && sentForms.has(query.state.data as object))
  })

/** Responses that are still on their way do not count either. */
export const refetchAll = (): Promise<void> => queryClient.cancelQueries().then(() => outdateAll())

/** When the last change has worked. */
let changedAt = 0

// If proof from before the change fails to load again, it vanishes too. Only after an empty response with status 200, it stays.
queryClient.getQueryCache().subscribe((event) => {
  if (event.type !== 'updated' || event.action.type !== 'error') return
  const { meta, state } = event.query
  const { status } = event.action.error as Partial<SiteError>
  if (meta?.isProof && state.dataUpdatedAt < changedAt && status !== 200) event.query.setState({ data: undefined })
})

/** The site may have moved. */
const isWithoutSite = (error: unknown): boolean =>
  (error instanceof NoConnection || error instanceof NoResponse) && error.status < 500

/** Any other error would come again. */
const mayPass = (error: unknown): boolean =>
  isWithoutSite(error) || (error instanceof SiteError && error.status >= 500 && !error.isFromSite)

// `isDue` counts only the errors since the last success.
queryClient.getQueryCache().subscribe((event) => {
  if (event.type !== 'updated' || event.action.type !== 'success') return
  if (event.query.state.errorUpdateCount > 0) event.query.setState({ errorUpdateCount: 0 })
})

/** If the site responds with errors, the pauses double up to 5 min, so that it can recover. */
const isDue = ({ error, errorUpdateCount, errorUpdatedAt }: Query['state']): boolean =>
  (error as SiteError).status === 0 || timeSince(errorUpdatedAt) > Math.min(5000 * 2 ** errorUpdateCount, 300_000)

/** Loads again what has failed on the screen, or only what is due. Returns whether the site may have moved. */
export function refetchFailed(onlyDue = false): boolean {
  const failed = queryClient.getQueryCache().findAll({
    type: 'active',
    fetchStatus: 'idle',
    predicate: (query) => mayPass(query.state.error) && (!onlyDue || isDue(query.state)) && !isFormInUse(query)
  })
  for (const query of failed) {
    const { error } = query.state
    query.fetch().catch(() => {})
    // The error stays on the screen until there are data.
    query.setState({ status: 'error', error })
  }
  return failed.some(({ state }) => isWithoutSite(state.error))
}

/** The site may have responded before the change. `refresh` waits for such a response if it is the first one of a query. */
const restartFirstLoads = () =>
  queryClient.resetQueries({
    type: 'active',
    fetchStatus: 'fetching',
    predicate: ({ meta, state }) => state.data === undefined && !meta?.isPublic && !meta?.isOneTime
  })

/**
 * Loads everything again, also what is the same for all players. With `withForms` also the form on the screen, which keeps
 * what the player has typed.
 */
export function refreshAfterPause(withForms: boolean): void {
  // Proof can depend on other data, which seem new if the clock was set back.
  void outdate('none')
  void resetProof()
  void (withForms ? outdateAll() : queryClient.invalidateQueries({ predicate: ({ meta }) => !meta?.isOneTime }))
}

/** The site client calls this after each change, whatever became of it. */
export function refreshAfterChange(outcome: 'success' | 'failure' | 'unclear'): void {
  if (outcome === 'unclear') {
    unclearAt = performance.now()
    void resetProof()
  } else if (outcome === 'success') {
    changedAt = Date.now()
    void restartFirstLoads()
  }
  // A visitor has no data.
  if (!isSignedIn()) return
  // An action of several steps refreshes at its end. If another change comes meanwhile, that can be too early for its data.
  if (queryClient.isMutating() === 0) void refresh()
  else timer ??= setTimeout(refresh, 10_000)
}

onSessionChange((signedIn, isOther) => {
  // After a sign-out, remove the data of the player at once. After a sign-in, show the old data until the new data is
  // there.
  if (signedIn && !isOther) void refetchAll()
  else void queryClient.resetQueries()
  // A pending action of the last player would keep the buttons of the next one busy.
  if (isOther) queryClient.getMutationCache().clear()
})
