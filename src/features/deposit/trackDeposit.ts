import { queryClient, sentForms } from '@/services/queryClient.ts'
import { outdateAll } from '@/services/refresh.ts'
import { NoConnection, UnclearOutcome } from '@/services/siteErrors.ts'

/** The query keys of all deposit forms begin with this. */
export const formKey = 'deposit form'

/** Loads the open deposit form again, since the site accepts each one only once. Not if it may have arrived. */
export const renewForm = (): Promise<void> => outdateAll([formKey])

/**
 * Wraps the request of a deposit. If the site refuses the deposit, the player gets a new form. If the outcome is unknown, the
 * old form stays: sent again, it cannot cause a second deposit.
 */
export async function trackDeposit<T>(form: object, request: Promise<T>): Promise<T> {
  const mayHaveArrived = sentForms.has(form)
  sentForms.add(form)
  try {
    const response = await request
    sentForms.delete(form)
    // The player leaves the form. The next one loads when it opens.
    void queryClient.invalidateQueries({ queryKey: [formKey], refetchType: 'none' })
    return response
  } catch (failure) {
    if (failure instanceof NoConnection) {
      // The site has not read the form, unless an earlier request has arrived.
      if (!mayHaveArrived) sentForms.delete(form)
    } else if (!(failure instanceof UnclearOutcome)) {
      sentForms.delete(form)
      void renewForm()
    }
    throw failure
  }
}
