import { useEffect, useState } from 'react'

/** How many parts may render: one more whenever the browser is idle, so that taps and scrolling stay fast. */
export function useProgressiveCount(total: number): number {
  const [shown, setShown] = useState(1)
  useEffect(() => {
    if (shown >= total) return
    const next = requestIdleCallback(() => setShown(shown + 1), { timeout: 300 })
    return () => cancelIdleCallback(next)
  }, [shown, total])
  return shown
}
