import { queryOptions } from '@tanstack/react-query'
import { amount } from '@/core/money.ts'
import { queryClient } from '@/services/queryClient.ts'
import { site } from '@/services/site.ts'
import { SiteError } from '@/services/siteErrors.ts'

/** The highest amount on the screen so far. The site may send a lower one, but a jackpot must not fall. */
let highest = 0

/** The response is a whole number, or an object with an error if there were too many requests. */
async function fetchAmount(): Promise<number> {
  const received = amount(await site.sendRaw('getPokerJackpotAmt', {}, { isBackground: true }), Number.NaN)
  if (!Number.isInteger(received)) throw new SiteError('Failed to load data!')
  return received === 0 ? 0 : Math.max(received, highest)
}

/**
 * After an error, the amount is requested again if a panel is in view: 10 s later, then after twice as long each time, up
 * to 5 min. The time counts from the error, also while no panel is in view.
 */
export const jackpotAmount = queryOptions({
  queryKey: ['jackpot'],
  meta: { isPublic: true },
  queryFn: fetchAmount,
  retry: false,
  retryOnMount: false,
  refetchInterval: ({ state }) => {
    if (state.status !== 'error' || state.fetchStatus === 'fetching') return false
    const delay = Math.min(5000 * 2 ** state.errorUpdateCount, 300_000)
    return Math.max(1, state.errorUpdatedAt + delay - Date.now())
  }
})

/** Raises the amount between two responses. An amount of 0 stays. */
export function tickJackpot(): void {
  const step = 10 + Math.floor(Math.random() * 4990)
  queryClient.setQueryData(jackpotAmount.queryKey, (amount) => {
    if (amount) highest = amount + step
    return amount && highest
  })
}
