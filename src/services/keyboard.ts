import { useSyncExternalStore } from 'react'

// The keyboard of a phone takes a good part of the page's height, and nothing else does while the width stays.

let fullHeight = 0
let width = 0
let shown = false

function measure(): void {
  const height = window.visualViewport?.height ?? window.innerHeight
  if (window.innerWidth !== width) fullHeight = 0
  width = window.innerWidth
  fullHeight = Math.max(fullHeight, height)
  shown = height < fullHeight - 150
}

function subscribe(onChange: () => void): () => void {
  const follow = () => {
    measure()
    onChange()
  }
  // Asking for the height has the page laid out at once, so the first time waits until that has happened anyway.
  const idle = requestIdleCallback(measure)
  window.visualViewport?.addEventListener('resize', follow)
  return () => {
    cancelIdleCallback(idle)
    window.visualViewport?.removeEventListener('resize', follow)
  }
}

export const useKeyboardShown = (): boolean => useSyncExternalStore(subscribe, () => shown)
