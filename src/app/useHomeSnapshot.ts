import { useEffect, useRef } from 'react'
import { clearSnapshot, replayTap, saveSnapshot } from '@/services/homeSnapshot.ts'
import { themeCss } from '@/theme/theme.ts'

/** Keeps the home screen for the next start, once the player sees it. Another `state` of it makes the kept one stale. */
export function useHomeSnapshot(inView: boolean, state: string): void {
  const kept = useRef('')
  useEffect(() => {
    if (!inView || kept.current === state) return
    // As a rule the first time, before anything on it has moved.
    const tries = setInterval(async () => {
      if (!(await saveSnapshot(themeCss()))) return
      kept.current = state
      clearInterval(tries)
    }, 2000)
    return () => clearInterval(tries)
  }, [inView, state])
  // biome-ignore lint/correctness/useExhaustiveDependencies: another state, or an obstacle in place of the whole frame
  useEffect(() => clearSnapshot, [state])
  useEffect(replayTap, [])
}
