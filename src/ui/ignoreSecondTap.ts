import type { MouseEvent } from 'react'

/** How far apart the two halves of a double tap are, in pixels. */
const spread = 30

/** Call this when a tap closes something: the second half of a double tap must not hit what lay below it. */
export function ignoreSecondTap({ clientX, clientY, detail }: MouseEvent): void {
  // Keys and screen readers click as well, without a place.
  if (detail === 0) return
  const stop = (event: globalThis.MouseEvent) => {
    if (Math.hypot(event.clientX - clientX, event.clientY - clientY) > spread) return
    event.stopPropagation()
    event.preventDefault()
  }
  window.addEventListener('click', stop, true)
  setTimeout(() => window.removeEventListener('click', stop, true), 300)
}
