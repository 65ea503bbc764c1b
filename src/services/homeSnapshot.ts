import { showToast } from './popups.ts'
import { onSessionChange } from './session.ts'

// Saves the visible part of the home page as HTML. `index.html` shows it at the next start, until React has rendered
// the page.

const storageKey = 'homeScreen'

/** The rows of the snapshot. The new page shows each of them until the data of that row has arrived. */
const rows = new Map(
  [...document.querySelectorAll<HTMLElement>('#app [data-row]')].map((row) => [row.dataset.row, [...row.childNodes]])
)
export const snapshotRow = (index: number): Node[] | undefined => rows.get(String(index))
export const hasSnapshot = (): boolean => rows.size > 0

const buttonOf = (element: unknown) => (element instanceof Element ? element.closest('button') : null)

/** The label of a button without the number of new messages, which the snapshot does not have. */
function labelOf(button: HTMLButtonElement): string {
  const copy = button.cloneNode(true) as HTMLButtonElement
  for (const count of copy.querySelectorAll('[data-count]')) count.remove()
  return [copy.ariaLabel, copy.textContent, copy.querySelector('img')?.alt].join(' ')
}

/** The tap for which the player has already seen the toast about a slow connection. */
let explainedTap: MouseEvent | undefined

/** Repeats a tap on the snapshot on the real button, as soon as that is there. */
export function replayTap(): void {
  const early = window as { earlyTap?: MouseEvent }
  const tap = early.earlyTap
  if (!tap) return
  const old = buttonOf(tap.target)
  const waited = performance.now() - tap.timeStamp
  if (old?.isConnected) {
    if (waited < 1000 || explainedTap === tap) return
    explainedTap = tap
    showToast('Your connection is slow. One moment, please.')
    return
  }
  early.earlyTap = undefined
  if (!old || waited > 30_000) return
  const repeat = () => {
    const same = [...document.querySelectorAll('button')].filter((button) => labelOf(button) === labelOf(old))
    const tapped = buttonOf(document.elementFromPoint(tap.pageX - window.scrollX, tap.pageY - window.scrollY))
    // The button may have moved since the last start.
    const button = same.length === 1 ? same[0] : same.find((other) => other === tapped)
    button?.click()
  }
  // `elementFromPoint` finds a new row only after it is painted.
  requestAnimationFrame(() => setTimeout(repeat))
}

/** Saves the home page together with the CSS of the theme. Returns false if the page cannot be saved yet. */
export async function saveSnapshot(theme: string): Promise<boolean> {
  // In development there are no style sheet files: the scripts contain the styles.
  if (import.meta.env.DEV) return true
  wasCleared = false
  const { takeSnapshot } = await import('./takeSnapshot.ts')
  const snapshot = await takeSnapshot(theme)
  if (!snapshot || wasCleared) return false
  rows.clear()
  try {
    localStorage.setItem(storageKey, JSON.stringify(snapshot))
  } catch {
    console.warn('Could not save the home page')
  }
  return true
}

/** Saves the colours of the splash, for a start without a snapshot. */
export function saveSplash(style: string): void {
  try {
    localStorage.setItem('splash', style)
  } catch {
    console.warn('Could not save the splash')
  }
}

let wasCleared = false

/** Call this when the snapshot is outdated. It also stops a `saveSnapshot` that is still running. */
export function clearSnapshot(): void {
  wasCleared = true
  rows.clear()
  localStorage.removeItem(storageKey)
}

// The next player must not see the page of the last one.
onSessionChange(clearSnapshot)
