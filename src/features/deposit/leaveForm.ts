import { openPage } from '@/services/navigation.ts'
import { closeOverlay, goBack, useRoute } from '@/services/route.ts'

/** A menu may have opened over the form. In a browser, the form can be the first page: then there is no page to go back to. */
export const leaveForm = (): void =>
  closeOverlay(() => (useRoute.getState().depth > 0 ? goBack() : openPage('deposit')))

/**
 * Never resolves. An action that awaits it stays busy until its page closes, so that a quick second tap does not pay again.
 */
export const stayBusy = (): Promise<never> => new Promise(() => {})
