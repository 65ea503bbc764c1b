import { queryOptions } from '@tanstack/react-query'
import { amount } from '@/core/money.ts'
import { queries } from '@/services/queries.ts'
import { SiteError, site } from '@/services/site.ts'

/** What players saw last. The site's own amount lags behind it, and a jackpot does not fall. */
let reached = 0

/** The site answers a whole number, or an object with its reason when it is asked too often. */
async function askForAmount(): Promise<number> {
  const found = amount(await site.ask('getPokerJackpotAmt', {}), Number.NaN)
  if (!Number.isInteger(found)) throw new SiteError('Failed to load data!')
  return found === 0 ? 0 : Math.max(found, reached)
}

/**
 * One amount for every panel that shows it. After a refusal the site is asked again while a player looks, ever more
 * seldom.
 */
export const jackpotAmount = queryOptions({
  queryKey: ['jackpot'],
  queryFn: askForAmount,
  retry: false,
  retryOnMount: false,
  refetchInterval: ({ state }) => state.status === 'error' && Math.min(5000 * 2 ** state.errorUpdateCount, 300_000)
})

/** Between two answers of the site the amount climbs by itself; one of 0 stands still. */
export function climb(): void {
  const step = 10 + Math.floor(Math.random() * 4990)
  queries.setQueryData(jackpotAmount.queryKey, (amount) => {
    if (amount) reached = amount + step
    return amount && reached
  })
}
