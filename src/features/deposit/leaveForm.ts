import { openPage } from '@/services/navigation.ts'
import { goBack, useRoute } from '@/services/route.ts'

/** In a browser, the form can be the first page, so there may be nothing to go back to. */
export const leaveForm = (): void => (useRoute.getState().depth > 0 ? goBack() : openPage('deposit'))

/**
 * Never resolves. An action that awaits it stays busy until its page closes, so that a quick second tap does not pay again.
 */
export const stayBusy = (): Promise<never> => new Promise(() => {})
