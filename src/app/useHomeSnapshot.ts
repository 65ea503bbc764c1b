import { useEffect, useRef } from 'react'
import { homeView } from '@/features/home/api.ts'
import { clearSnapshot, replayTap, saveSnapshot } from '@/services/homeSnapshot.ts'
import { queryClient } from '@/services/queryClient.ts'
import { themeCss } from '@/theme/theme.ts'

/**
 * Saves the home page for the next start while it is in view, and again once its data are of another day. If `state` changes,
 * the saved page is out of date.
 */
export function useHomeSnapshot(inView: boolean, state: string): void {
  const savedState = useRef('')
  useEffect(() => {
    if (!inView) return
    const timer = setInterval(async () => {
      const { dataUpdatedAt = 0 } = queryClient.getQueryState(homeView.queryKey) ?? {}
      const newState = `${new Date(dataUpdatedAt).toDateString()} ${state}`
      // `saveSnapshot` returns false while the page is loading or scrolled.
      if (newState !== savedState.current && (await saveSnapshot(themeCss()))) savedState.current = newState
    }, 2000)
    return () => clearInterval(timer)
  }, [inView, state])
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for a new state, and when a status page replaces all
  useEffect(() => clearSnapshot, [state])
  useEffect(replayTap, [])
}
