import { QueryClient } from '@tanstack/react-query'
import { ResponseTimeout, SiteError } from './siteErrors.ts'

/** The data of forms that may have arrived. With a new token, the site would accept the same form a second time. */
export const sentForms = new WeakSet<object>()

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: 30_000,
      refetchOnWindowFocus: false,
      // Without a network, a query fails with an error instead of waiting silently.
      networkMode: 'always',
      refetchOnReconnect: ({ state }) => !sentForms.has(state.data as object),
      // Retry only after a lost connection. The site would repeat its error, and a timeout has taken 30 s already.
      retry: (failures, error) =>
        failures < 1 && error instanceof SiteError && error.status === 0 && !(error instanceof ResponseTimeout)
    }
  }
})
