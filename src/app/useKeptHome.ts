import { useEffect, useRef } from 'react'
import { forgetScreen, keepScreen, repeatTap } from '@/services/keptScreen.ts'
import { lookRules } from '@/theme/look.ts'

/** Keeps the home screen for the next start, once the player sees it. Another `state` of it makes the kept one stale. */
export function useKeptHome(inSight: boolean, state: string): void {
  const kept = useRef('')
  useEffect(() => {
    if (!inSight || kept.current === state) return
    // As a rule the first time, before anything on it has moved.
    const tries = setInterval(async () => {
      if (!(await keepScreen(lookRules()))) return
      kept.current = state
      clearInterval(tries)
    }, 2000)
    return () => clearInterval(tries)
  }, [inSight, state])
  // biome-ignore lint/correctness/useExhaustiveDependencies: another state, or an obstacle in place of the whole frame
  useEffect(() => forgetScreen, [state])
  useEffect(repeatTap, [])
}
