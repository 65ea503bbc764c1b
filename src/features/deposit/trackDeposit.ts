import { queryClient } from '@/services/queryClient.ts'
import { NoResponse } from '@/services/site.ts'

/** What the site takes a deposit with is good for one. The keys of such queries begin with this. */
export const formKey = 'deposit form'

/** Nobody knows whether it has arrived. */
export const isOutcomeUnknown = (failure: unknown): boolean => failure instanceof NoResponse && failure.mayHaveArrived

/** Whoever looks at a balance or a history next sees what has become of the money. */
export const refreshMoney = (): Promise<void> =>
  queryClient.invalidateQueries({ predicate: ({ queryKey }) => queryKey[0] !== formKey })

/**
 * Waits for the answer to a deposit, which brings the player a new form. After a lost answer the old one stays: the site
 * takes it once, so nothing can arrive twice.
 */
export async function trackDeposit<T>(sending: Promise<T>): Promise<T> {
  let isAnswered = true
  try {
    return await sending
  } catch (failure) {
    isAnswered = !isOutcomeUnknown(failure)
    throw failure
  } finally {
    if (isAnswered) void queryClient.invalidateQueries({ queryKey: [formKey] })
    void refreshMoney()
  }
}
