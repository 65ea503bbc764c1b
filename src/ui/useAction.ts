import { CancelledError } from '@tanstack/react-query'
import { useRef, useState } from 'react'
import { showAlert, type Tone } from '@/services/popups.ts'
import { isStillOn, useRoute } from '@/services/route.ts'
import { sessionId, useSession } from '@/services/session.ts'
import { HandledError, SiteError, UnclearOutcome } from '@/services/siteErrors.ts'

/**
 * Runs an action of the player, and ignores further calls until the action has ended. An error is shown in an alert.
 * Use `then` for the next step after a success, such as opening another page: it is skipped if the player has left the
 * page meanwhile. A message about the success is a part of `act`: it reaches the player everywhere. The library's
 * `useMutation` would start a second time at a quick second tap, and knows nothing of pages.
 */
export function useAction<Input extends unknown[], Output = void>(
  act: (...input: Input) => Promise<Output>,
  then?: (output: Output) => unknown,
  { tone }: { tone?: Tone } = {}
) {
  const [busy, setBusy] = useState(false)
  const running = useRef(false)

  const run = async (...input: Input): Promise<void> => {
    if (running.current) return
    running.current = true
    setBusy(true)
    const from = useRoute.getState()
    const { id, player } = useSession.getState()
    try {
      const output = await act(...input)
      if (isStillOn(from)) await then?.(output)
    } catch (error) {
      // If the session has ended meanwhile, the player knows why the action has failed, and the next player must not read it.
      // Not awaited: the action has ended, even while the alert is still open.
      if (!player || id === sessionId()) void showError(error, tone)
    } finally {
      running.current = false
      setBusy(false)
    }
  }

  return { run, busy }
}

/** Whether the player knows the reason. A query is cancelled when the session ends, which has a message of its own. */
export const isHandled = (error: unknown): boolean => error instanceof HandledError || error instanceof CancelledError

export async function showError(error: unknown, tone: Tone = 'error'): Promise<void> {
  if (isHandled(error)) return
  if (!(error instanceof SiteError)) console.error(error)
  const { text, details } = error instanceof SiteError ? error : new SiteError('Something went wrong!')
  const body = [text, ...details]
  if (error instanceof UnclearOutcome)
    await showAlert({ tone: 'warning', title: error.title, body, waitsForSite: true })
  else await showAlert({ tone, body })
}
