import { openPage } from '@/services/navigation.ts'
import { goBack, useRoute } from '@/services/route.ts'

/** Leads from a deposit form back to the payment methods. In a browser the form can be the first page. */
export const leaveForm = (): void => (useRoute.getState().depth > 0 ? goBack() : openPage('deposit'))

/** An action that ends with this stays busy until its page is gone. A hurried tap would pay a second time. */
export const untilLeft = (): Promise<never> => new Promise(() => {})
