// The second half of a double tap must not hit what the first half has opened, closed or enabled.

let end: ReturnType<typeof setTimeout> | undefined

/** Ignores all taps for 300 ms. In a component that opens: `useEffect(pauseTaps, [])`. */
export function pauseTaps(): void {
  document.body.style.pointerEvents = 'none'
  clearTimeout(end)
  end = setTimeout(() => document.body.style.removeProperty('pointer-events'), 300)
}

/** True until a new page has its first frame. */
let isPageNew = false

/** The same for a new page. `pauseTaps` changes the style of all elements, which would delay the first frame. */
export function pauseTapsOnPage(): void {
  isPageNew = true
  requestAnimationFrame(() =>
    setTimeout(() => {
      isPageNew = false
      pauseTaps()
    })
  )
}

/** During the pause, taps hit the root element. An open dialog would take them for taps beside it, and close. */
const stopTap = (event: Event): void => {
  if (!isPageNew && event.target !== document.documentElement) return
  event.stopImmediatePropagation()
  if (event.type === 'click') event.preventDefault()
}
for (const type of ['pointerdown', 'mousedown', 'touchstart', 'pointerup', 'mouseup', 'touchend', 'click'])
  window.addEventListener(type, stopTap, { capture: true, passive: type !== 'click' })
