import { QueryClient } from '@tanstack/react-query'
import { onSessionChange } from './session.ts'
import { ResponseTimeout, SiteError } from './site.ts'

export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: 30_000,
      refetchOnWindowFocus: false,
      // Without a network a question fails and says so, instead of waiting without a word.
      networkMode: 'always',
      refetchOnReconnect: true,
      // Only a lost connection is worth a second try: an answer stays an answer, and a silence has been waited for.
      retry: (failures, error) =>
        failures < 1 && error instanceof SiteError && error.status === 0 && !(error instanceof ResponseTimeout)
    }
  }
})

onSessionChange((signedIn) => {
  // The next player must not see what the last one had; a new one gets news behind what stands there.
  if (signedIn) void queryClient.invalidateQueries()
  else void queryClient.resetQueries()
})
