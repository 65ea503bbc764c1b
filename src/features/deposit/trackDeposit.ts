import { queryClient } from '@/services/queryClient.ts'
import { UnclearOutcome } from '@/services/siteErrors.ts'

/** The query keys of all deposit forms begin with this. */
export const formKey = 'deposit form'

/** Makes balance, histories and everything else load again, except the deposit forms. */
export const refreshMoney = (): Promise<void> =>
  queryClient.invalidateQueries({ predicate: ({ queryKey }) => queryKey[0] !== formKey })

/**
 * Wraps the request of a deposit and then refreshes what depends on it. The site accepts each form only once, so a response
 * is followed by a new one. If the outcome is unknown, the old form stays: sent again, it cannot cause a second deposit.
 */
export async function trackDeposit<T>(request: Promise<T>): Promise<T> {
  let isOutcomeKnown = true
  try {
    return await request
  } catch (failure) {
    isOutcomeKnown = !(failure instanceof UnclearOutcome)
    throw failure
  } finally {
    if (isOutcomeKnown) void queryClient.invalidateQueries({ queryKey: [formKey] })
    void refreshMoney()
  }
}
