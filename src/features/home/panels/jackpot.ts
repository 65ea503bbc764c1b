import { queryOptions } from '@tanstack/react-query'
import { amount } from '@/core/money.ts'
import { queryClient } from '@/services/queryClient.ts'
import { SiteError, site } from '@/services/site.ts'

/** What players saw last. The site's own amount lags behind it, and a jackpot does not fall. */
let reached = 0

/** The site answers a whole number, or an object with its reason when it is asked too often. */
async function askForAmount(): Promise<number> {
  const found = amount(await site.sendRaw('getPokerJackpotAmt', {}), Number.NaN)
  if (!Number.isInteger(found)) throw new SiteError('Failed to load data!')
  return found === 0 ? 0 : Math.max(found, reached)
}

/**
 * One amount for every panel that shows it. After an error it is requested again while a panel is in view: after 10 s, then
 * later and later. The wait goes on while the player is elsewhere.
 */
export const jackpotAmount = queryOptions({
  queryKey: ['jackpot'],
  queryFn: askForAmount,
  retry: false,
  retryOnMount: false,
  refetchInterval: ({ state }) => {
    if (state.status !== 'error' || state.fetchStatus === 'fetching') return false
    const wait = Math.min(5000 * 2 ** state.errorUpdateCount, 300_000)
    return Math.max(1, state.errorUpdatedAt + wait - Date.now())
  }
})

/** Between two answers of the site the amount climbs by itself; one of 0 stands still. */
export function tickJackpot(): void {
  const step = 10 + Math.floor(Math.random() * 4990)
  queryClient.setQueryData(jackpotAmount.queryKey, (amount) => {
    if (amount) reached = amount + step
    return amount && reached
  })
}
