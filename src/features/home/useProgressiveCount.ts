import { useEffect, useState } from 'react'

/** How many of a number of parts may show: one more each time the phone has nothing better to do. */
export function useProgressiveCount(parts: number): number {
  const [shown, setShown] = useState(1)
  useEffect(() => {
    if (shown >= parts) return
    const next = requestIdleCallback(() => setShown(shown + 1), { timeout: 300 })
    return () => cancelIdleCallback(next)
  }, [shown, parts])
  return shown
}
