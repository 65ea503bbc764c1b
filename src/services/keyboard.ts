import { useSyncExternalStore } from 'react'

// The keyboard of a phone takes a good part of the page's height, and nothing else does while the width stays.

let fullHeight = 0
let width = 0

function isShown(): boolean {
  const height = window.visualViewport?.height ?? window.innerHeight
  if (window.innerWidth !== width) fullHeight = 0
  width = window.innerWidth
  fullHeight = Math.max(fullHeight, height)
  return height < fullHeight - 150
}

function subscribe(onChange: () => void): () => void {
  window.visualViewport?.addEventListener('resize', onChange)
  return () => window.visualViewport?.removeEventListener('resize', onChange)
}

export const useKeyboardShown = (): boolean => useSyncExternalStore(subscribe, isShown)
