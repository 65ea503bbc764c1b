import type { MouseEvent } from 'react'

/** In pixels. The two taps of a double tap do not hit exactly the same point. */
const maxDistance = 30

/** Call this when a tap closes something: the second half of a double tap must not hit the element below. */
export function ignoreSecondTap({ clientX, clientY, detail }: MouseEvent): void {
  // Clicks by keyboard or screen reader have no position.
  if (detail === 0) return
  const stop = (event: globalThis.MouseEvent) => {
    if (Math.hypot(event.clientX - clientX, event.clientY - clientY) > maxDistance) return
    event.stopPropagation()
    event.preventDefault()
  }
  window.addEventListener('click', stop, true)
  setTimeout(() => window.removeEventListener('click', stop, true), 300)
}
