import { queryOptions, useQuery } from '@tanstack/react-query'
import type { Player } from '@/core/player.ts'
import type { JsonRecord } from '@/core/read.ts'
import { showAlertOnce } from './popups.ts'
import { queryClient } from './queryClient.ts'
import { reloadSite } from './reloadSite.ts'
import { isSignedIn, sessionId, setPlayer, useSession } from './session.ts'
import { site } from './site.ts'
import { SiteError } from './siteErrors.ts'

/** A response with a message is an error, even if it also has a profile. */
export const fetchProfile = (): Promise<JsonRecord> =>
  site.get('profile', (response) => response, undefined, { success: 'noMessage' })

/**
 * Updates the player, or shows the message of the site, for example that the account is on hold. `useSession` has the data,
 * also while this query has none.
 */
export const profile = queryOptions({
  queryKey: ['profile'],
  meta: { isProof: true },
  enabled: isSignedIn,
  staleTime: Number.POSITIVE_INFINITY,
  queryFn: async ({ signal }) => {
    const session = sessionId()
    const response = await fetchProfile().catch((failure: SiteError) => failure)
    // A later change has made this response outdated, or the session has ended.
    if (signal.aborted || session !== sessionId()) return true
    if (response instanceof SiteError) {
      if (response.isFromSite) showAlertOnce({ tone: 'warning', body: response.text })
      throw response
    }
    setPlayer(response)
    // The profile names somebody else, so the site record is that of the last player.
    if (session !== sessionId()) void reloadSite()
    return true
  }
})

export const refreshProfile = (): Promise<void> => queryClient.prefetchQuery({ ...profile, staleTime: 0 })

/** The player whose data a component shows. While it is on the screen, they are kept up to date. */
export function usePlayer(): Player | undefined {
  useQuery(profile)
  return useSession((session) => session.player)
}
