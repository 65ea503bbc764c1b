import { queryClient } from '@/services/queryClient.ts'
import { markAsSent } from '@/services/refresh.ts'
import { UnclearOutcome } from '@/services/siteErrors.ts'

/** The query keys of all deposit forms begin with this. */
export const formKey = 'deposit form'

/** Loads the open deposit form again: the site accepts each one only once. */
export const renewForm = (): Promise<void> => queryClient.invalidateQueries({ queryKey: [formKey] })

/**
 * Wraps the request of a deposit. If the site refuses the deposit, the player gets a new form. If the outcome is unknown, the
 * old form stays: sent again, it cannot cause a second deposit.
 */
export async function trackDeposit<T>(form: object, request: Promise<T>): Promise<T> {
  markAsSent(form)
  try {
    const response = await request
    // The player leaves the form. The next one loads when it opens.
    void queryClient.invalidateQueries({ queryKey: [formKey], refetchType: 'none' })
    return response
  } catch (failure) {
    if (!(failure instanceof UnclearOutcome)) void renewForm()
    throw failure
  }
}
