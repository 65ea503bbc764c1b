import { useRef, useState } from 'react'
import { showAlert } from '@/services/notices.ts'
import { SessionLost, SiteError } from '@/services/site.ts'

/**
 * Runs what the player asked for: busy while it lasts, and deaf to a second tap. A failure shows the site's message,
 * or "Something went wrong!", unless the action deals with it itself.
 */
export function useAction<Input extends unknown[]>(act: (...input: Input) => Promise<void>) {
  const [busy, setBusy] = useState(false)
  const running = useRef(false)

  const run = async (...input: Input): Promise<void> => {
    if (running.current) return
    running.current = true
    setBusy(true)
    try {
      await act(...input)
    } catch (failure) {
      if (failure instanceof SessionLost) return
      const body = failure instanceof SiteError ? failure.message : 'Something went wrong!'
      await showAlert({ tone: 'error', body })
    } finally {
      running.current = false
      setBusy(false)
    }
  }

  return { run, busy }
}
