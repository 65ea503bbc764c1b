import { pendingDeposit } from '@/features/deposit/pendingDeposit.ts'
import { inboxItems, messageCounters } from '@/features/inbox/api.ts'
import { balance } from '@/features/wallet/api.ts'
import { queryClient } from '@/services/queryClient.ts'

// Loads again what the site can change at any time: messages, the balance, deposits and withdrawals.

/** In milliseconds. */
const longestWait = 30_000

let timer: ReturnType<typeof setTimeout> | undefined

/** For what concerns this player alone, such as a confirmed deposit or the return to the app. */
export function refresh(): void {
  clearTimeout(timer)
  timer = undefined
  invalidate('active')
}

/**
 * For what concerns all players: spreads the requests of their phones over 30 s, so that the site is not overloaded. A page
 * that the player opens in the meantime loads its data at once.
 */
export function refreshLater(): void {
  invalidate('none')
  timer ??= setTimeout(refresh, Math.random() * longestWait)
}

function invalidate(refetchType: 'active' | 'none'): void {
  // The statement loads again only if the player has it open.
  const statement = { queryKey: ['getStatement'] }
  for (const { queryKey } of [inboxItems, messageCounters, balance, pendingDeposit, statement])
    void queryClient.invalidateQueries({ queryKey, refetchType })
}
