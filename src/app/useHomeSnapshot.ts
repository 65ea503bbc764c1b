import { useEffect, useRef } from 'react'
import { clearSnapshot, replayTap, saveSnapshot } from '@/services/homeSnapshot.ts'
import { themeCss } from '@/theme/theme.ts'

/** Saves the home page for the next start while it is in view. If `state` changes, the saved page is out of date. */
export function useHomeSnapshot(inView: boolean, state: string): void {
  const savedState = useRef('')
  useEffect(() => {
    if (!inView || savedState.current === state) return
    // `saveSnapshot` returns false while the page is loading or scrolled.
    const timer = setInterval(async () => {
      if (!(await saveSnapshot(themeCss()))) return
      savedState.current = state
      clearInterval(timer)
    }, 2000)
    return () => clearInterval(timer)
  }, [inView, state])
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for a new state, and when a status page replaces all
  useEffect(() => clearSnapshot, [state])
  useEffect(replayTap, [])
}
