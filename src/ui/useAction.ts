import { useRef, useState } from 'react'
import { showAlert, type Tone } from '@/services/popups.ts'
import { useRoute } from '@/services/route.ts'
import { HandledError, SiteError } from '@/services/site.ts'

/**
 * Runs what the player asked for: busy while it lasts, and deaf to a second tap. A failure is told: the site's message,
 * or "Something went wrong!". What follows a success, such as going to another page, belongs into `then`: it does not
 * happen once the player has gone elsewhere.
 */
export function useAction<Input extends unknown[], Output = void>(
  act: (...input: Input) => Promise<Output>,
  then?: (output: Output) => unknown,
  tone?: Tone
) {
  const [busy, setBusy] = useState(false)
  const running = useRef(false)

  const run = async (...input: Input): Promise<void> => {
    if (running.current) return
    running.current = true
    setBusy(true)
    const from = useRoute.getState()
    try {
      const output = await act(...input)
      if (useRoute.getState() === from) await then?.(output)
    } catch (failure) {
      // What has failed is over, also while the player still reads about it.
      void showError(failure, tone)
    } finally {
      running.current = false
      setBusy(false)
    }
  }

  return { run, busy }
}

/** Says why something did not work, unless the player knows already. */
export async function showError(failure: unknown, tone: Tone = 'error'): Promise<void> {
  if (failure instanceof HandledError) return
  if (!(failure instanceof SiteError)) console.error(failure)
  const { text, details } = failure instanceof SiteError ? failure : new SiteError('Something went wrong!')
  await showAlert({ tone, body: [text, ...details.map((site) => ({ site }))] })
}
