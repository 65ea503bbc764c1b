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

const idle = () => new Promise((resolve) => requestIdleCallback(resolve))

/** While the page shows any of these, it is not saved: rows of the last snapshot, placeholders, alerts, spinners. */
const temporary = '[data-snapshot], [data-skeleton], [role=alert], [role=status]:is([aria-label], :has(*))'

/** The HTML of the visible part of the home page. Undefined if something covers the page, or if it is still loading. */
function visibleHome(app: Element): string | undefined {
  const home = document.querySelector('[data-frame]:not([data-panel]) > main:not([inert]) [data-row="0"]')
  if (window.scrollY > 0 || !home?.checkVisibility()) return undefined
  const copy = document.createElement('div')
  copy.append(...[...app.children].flatMap((part) => copyVisible(part) ?? []))
  return copy.querySelector(temporary) ? undefined : copy.innerHTML
}

/**
 * Saves the home page together with the CSS of the theme. Returns false if the page cannot be saved yet. The snapshot
 * needs the style sheet of this build, so other builds ignore it. The pauses between the steps keep the app responsive.
 */
export async function saveSnapshot(theme: string): Promise<boolean> {
  const app = document.getElementById('app')
  // In development there are no style sheet files: the scripts contain the styles.
  if (!app || import.meta.env.DEV) return true
  await idle()
  const screen = visibleHome(app)
  if (!screen) return false
  rows.clear()
  wasCleared = false
  await idle()
  const { lang, dir } = document.documentElement
  const [mainSheet, ...otherSheets] = [...document.styleSheets].filter(({ href }) => href)
  const styles = otherSheets.filter((sheet) => isUsed(sheet, screen)).map(textOf)
  await idle()
  if (wasCleared) return false
  try {
    localStorage.setItem(
      storageKey,
      JSON.stringify({ mainSheet: mainSheet?.href, theme, styles: styles.join(''), screen, lang, dir })
    )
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

const textOf = ({ cssRules }: CSSStyleSheet) => [...cssRules].map((rule) => rule.cssText).join('')

const isUsed = ({ cssRules }: CSSStyleSheet, html: string) =>
  [...cssRules].some(
    (rule) => rule instanceof CSSStyleRule && html.includes(/\.([\w-]+)/.exec(rule.selectorText)?.[1] ?? html)
  )

/**
 * Copies the part of an element that is on the screen. Elements outside of `data-public` may belong to the player, so
 * only their height is saved. After a start, all rows are scrolled to their first element. `scrolled` is how far the
 * row around the element is from there.
 */
function copyVisible(node: Node, isPublic = false, scrolled = 0): Node | undefined {
  if (!(node instanceof HTMLElement)) return isPublic ? node.cloneNode(true) : undefined
  // Leave out the number of new messages: it may have changed by the next start.
  if (node.dataset.count !== undefined) return undefined
  const box = node.getBoundingClientRect()
  const { top, bottom, left, right, height } = box
  const isOnScreen =
    bottom >= 0 && top <= window.innerHeight && right + scrolled > 0 && left + scrolled < window.innerWidth
  if (!isOnScreen) return undefined
  const first = node.scrollLeft === 0 ? undefined : [...node.children].find(({ ariaHidden }) => ariaHidden !== 'true')
  const edge = document.dir === 'rtl' ? 'right' : 'left'
  const scrolledInside = first ? scrolled + box[edge] - first.getBoundingClientRect()[edge] : scrolled
  // An endless carousel has copies of its last elements before the first one. Leave them out.
  const children = [...node.childNodes].slice(first && [...node.childNodes].indexOf(first))
  const copy = node.cloneNode() as HTMLElement
  const isShown = isPublic || node.dataset.public !== undefined
  if (isShown || node.querySelector('[data-public]'))
    copy.append(...children.flatMap((child) => copyVisible(child, isShown, scrolledInside) ?? []))
  else copy.style.height = `${height}px`
  return copy
}

// The next player must not see the page of the last one.
onSessionChange(clearSnapshot)
