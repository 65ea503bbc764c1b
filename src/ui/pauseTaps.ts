// The second half of a double tap must not hit what the first half has opened, closed or enabled.

let end: ReturnType<typeof setTimeout> | undefined

/** Ignores all taps for 300 ms. In a component that opens: `useEffect(pauseTaps, [])`. */
export function pauseTaps(): void {
  document.body.style.pointerEvents = 'none'
  clearTimeout(end)
  end = setTimeout(() => document.body.style.removeProperty('pointer-events'), 300)
}

/** Meanwhile, taps hit the root element. An open dialog would take them for taps beside it, and close. */
const stopOnRoot = (event: Event): void => {
  if (event.target === document.documentElement) event.stopImmediatePropagation()
}
for (const type of ['pointerdown', 'mousedown', 'touchstart', 'pointerup', 'mouseup', 'touchend', 'click'])
  window.addEventListener(type, stopOnRoot, { capture: true, passive: true })
