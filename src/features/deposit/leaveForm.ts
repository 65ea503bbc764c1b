import { closeOverlay, goBack } from '@/services/route.ts'

/** A menu may have opened over the form. */
export const leaveForm = (): void => closeOverlay(goBack)

/**
 * Never resolves. An action that awaits it stays busy until its page closes, so that a quick second tap does not pay again.
 */
export const stayBusy = (): Promise<never> => new Promise(() => {})
