import { queryClient } from '@/services/queryClient.ts'
import { outdateAll, sentForms } from '@/services/refresh.ts'
import { NoConnection, UnclearOutcome } from '@/services/siteErrors.ts'

/** The query keys of all deposit forms begin with this. */
export const formKey = 'deposit form'

/** Loads the open deposit form again, since the site accepts each one only once. Not if it may have arrived. */
export const renewForm = (): Promise<void> => outdateAll([formKey])

/** The `refetchOnReconnect` of a deposit form. */
export const unlessSent = ({ state }: { state: { data?: object } }): boolean =>
  state.data === undefined || !sentForms.has(state.data)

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
    // Without a connection, the site has not refused the form, and an earlier request may have arrived.
    if (!(failure instanceof UnclearOutcome || (mayHaveArrived && failure instanceof NoConnection))) {
      sentForms.delete(form)
      void renewForm()
    }
    throw failure
  }
}
