import { useState } from 'react'

// If a control disappears, the browser focuses nothing, and screen readers start again at the top of the screen. So the focus
// moves to what has taken the place of the control.

interface Place {
  /** The page or the dialog. */
  layer: Element
  control: HTMLElement
  /** Starts at the control. If that is removed, the browser updates the range, which then starts at the next element. */
  range: Range
}

/** The control that was used last in each layer, the uppermost layer first. */
let places: Place[] = []

export const lastControlIn = (layer: Element): HTMLElement | undefined =>
  places.find((place) => place.layer === layer)?.control

function remember(control: HTMLElement): void {
  const layer = control.closest('main, [role$=dialog]')
  if (!layer || layer === control) return
  const range = document.createRange()
  range.setStartBefore(control)
  places = [{ layer, control, range }, ...places.filter((place) => place.layer !== layer && place.layer.isConnected)]
}

/** The page takes the focus once the dialog over it has closed, not the control that was used last. */
export function focusPageAfterDialog(): void {
  const page = document.querySelector('main') as HTMLElement
  places = [...places.filter(({ layer }) => layer !== page), { layer: page, control: page, range: new Range() }]
}

/**
 * For the `finalFocus` of a dialog. If the control that had the focus before cannot take it, the dialog would focus the one that
 * has opened an earlier dialog. With this, it focuses nothing, and `restoreFocus` finds the place.
 */
export function useOpener(): () => HTMLElement | false {
  const [opener] = useState(() => document.activeElement as HTMLElement)
  return () => opener !== document.body && opener
}

document.addEventListener('focusin', ({ target }) => remember(target as HTMLElement))
// The player may have used a control before this file has loaded.
remember(document.activeElement as HTMLElement)

const isBlocked = (control: Element) => control.matches(':disabled') || control.closest('[inert]') !== null

document.addEventListener('focusout', ({ target, relatedTarget }) => {
  if (relatedTarget) return
  const control = target as Element
  const wasBlocked = isBlocked(control)
  // A new dialog needs a moment to take the focus.
  setTimeout(() => {
    if (wasBlocked || !control.isConnected) restoreFocus()
    // The player has left the control, for example to close the keyboard.
    else places = places.filter((place) => place.control !== control)
  }, 100)
})

const observer = new MutationObserver(restoreFocus)

function restoreFocus(): void {
  observer.disconnect()
  const place = places.find(({ layer }) => layer.isConnected)
  if (!place || document.activeElement !== document.body) return
  const { control, range } = place
  if (!control.isConnected) focusReplacement(control, range)
  else if (!isBlocked(control)) control.focus({ preventScroll: true })
  else observer.observe(document.body, { subtree: true, childList: true, attributeFilter: ['disabled', 'inert'] })
}

function focusReplacement(control: HTMLElement, { startContainer, startOffset }: Range): void {
  // A new page takes the focus itself, and a long list removes the rows that leave the screen.
  if (startContainer.nodeName === 'MAIN' || control.closest('[aria-setsize]')) return
  const siblings = [...startContainer.childNodes]
  const element = firstIn([...siblings.slice(startOffset), ...siblings.slice(0, startOffset).reverse()])
  if (!element) return
  if (element.tabIndex < 0 && !element.hasAttribute('tabindex')) {
    element.tabIndex = -1
    element.addEventListener('blur', () => element.removeAttribute('tabindex'), { once: true })
  }
  element.focus({ preventScroll: true })
}

/** The first control or text. */
function firstIn(nodes: Iterable<Node>): HTMLElement | undefined {
  for (const node of nodes) {
    if (!(node instanceof HTMLElement) || !node.checkVisibility() || node.matches(':disabled, [aria-hidden=true]'))
      continue
    const hasText = [...node.childNodes].some((child) => child instanceof Text && child.data.trim() !== '')
    const found = node.tabIndex >= 0 || node.ariaLabel || hasText ? node : firstIn(node.children)
    if (found) return found
  }
  return undefined
}
