import { onSessionChange } from './session.ts'

// The home screen as it was last seen. `index.html` shows it at the next start, long before anything can be drawn anew.

const storageKey = 'homeScreen'

/** Its rows that wait for answers of the site. Each stands on in the page that is drawn anew until it has them. */
const rows = new Map(
  [...document.querySelectorAll<HTMLElement>('#app [data-row]')].map((row) => [row.dataset.row, [...row.childNodes]])
)
export const keptRow = (place: number): Node[] | undefined => rows.get(String(place))
export const isScreenKept = (): boolean => rows.size > 0

/** Does what a tap wanted that came before the app could answer it. */
export function repeatTap(): void {
  const { earlyTap } = window as { earlyTap?: MouseEvent }
  if (earlyTap) document.elementFromPoint(earlyTap.clientX, earlyTap.clientY)?.closest('button')?.click()
  // From now on the app hears them itself.
  window.onclick = null
  Object.assign(window, { earlyTap: undefined })
}

const idle = () => new Promise((resolve) => requestIdleCallback(resolve))

/**
 * Keeps what a player sees without scrolling. It counts for this build only, whose style sheet it needs. It takes
 * several small steps, so that it never holds up a tap.
 */
export async function keepScreen(): Promise<void> {
  rows.clear()
  const app = document.getElementById('app')
  // While developing, styles come with their scripts.
  if (!app || import.meta.env.DEV) return
  const [own, ...later] = [...document.styleSheets].filter(({ href }) => href)
  await idle()
  const look = document.adoptedStyleSheets.map(textOf).join('')
  await idle()
  const styles = later
    .filter((sheet) => isUsed(sheet, app))
    .map(textOf)
    .join('')
  await idle()
  // Meanwhile the player may have gone elsewhere.
  const atRest = document.querySelector('[data-frame]:not([data-panel]) [data-row]')?.checkVisibility()
  if (!atRest || window.scrollY > 0) return
  const screen = [...app.children].map((part) => (copyInSight(part) as Element | undefined)?.outerHTML ?? '').join('')
  try {
    localStorage.setItem(storageKey, JSON.stringify({ own: own?.href, look, styles, screen }))
  } catch {
    console.warn('Could not keep the screen')
  }
}

const textOf = ({ cssRules }: CSSStyleSheet) => [...cssRules].map((rule) => rule.cssText).join('')

const isUsed = ({ cssRules }: CSSStyleSheet, by: Element) =>
  [...cssRules].some((rule) => rule instanceof CSSStyleRule && by.querySelector(rule.selectorText))

function copyInSight(node: Node): Node | undefined {
  if (!(node instanceof HTMLElement)) return node.cloneNode(true)
  const { top, bottom, left, right, height } = node.getBoundingClientRect()
  if (bottom < 0 || top > window.innerHeight || right <= 0 || left >= window.innerWidth) return undefined
  const copy = node.cloneNode() as HTMLElement
  // Of what is the player's own, only the place is kept.
  if (node.dataset.private !== undefined) copy.style.height = `${height}px`
  else copy.append(...[...node.childNodes].flatMap((child) => copyInSight(child) ?? []))
  return copy
}

// What a player has seen is not for whoever comes next.
onSessionChange(() => {
  rows.clear()
  localStorage.removeItem(storageKey)
})
