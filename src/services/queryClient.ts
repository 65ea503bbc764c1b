import { QueryClient } from '@tanstack/react-query'
import { onSessionChange } from './session.ts'
import { ResponseTimeout, SiteError } from './siteErrors.ts'

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: 30_000,
      refetchOnWindowFocus: false,
      // Without a network, a query fails with an error instead of waiting silently.
      networkMode: 'always',
      refetchOnReconnect: true,
      // Retry only after a lost connection. The site would repeat its error, and a timeout has taken 30 s already.
      retry: (failures, error) =>
        failures < 1 && error instanceof SiteError && error.status === 0 && !(error instanceof ResponseTimeout)
    }
  }
})

/** Forms that the player has sent. With a new token, the site would accept the same form a second time. */
const sentForms = new WeakSet<object>()

/** `form` is the data of its query. */
export const markAsSent = (form: object): void => void sentForms.add(form)

/** Loads everything again, or all queries whose keys begin with `queryKey`, but no form on the screen that may have arrived. */
export const outdateAll = (queryKey: string[] = []): Promise<void> =>
  queryClient.invalidateQueries({
    queryKey,
    predicate: (query) => !(query.isActive() && sentForms.has(query.state.data as object))
  })

/** Responses that are still on their way do not count either. */
export const refetchAll = (): Promise<void> => queryClient.cancelQueries().then(() => outdateAll())

onSessionChange((signedIn, isOther) => {
  // After a sign-out, remove the data of the player at once. After a sign-in, show the old data until the new data is
  // there.
  if (signedIn && !isOther) void refetchAll()
  else void queryClient.resetQueries()
  // A pending action of the last player would keep the buttons of the next one busy.
  if (isOther) queryClient.getMutationCache().clear()
})
