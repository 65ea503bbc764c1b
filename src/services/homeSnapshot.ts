import { showToast } from './popups.ts'
import { onSessionChange } from './session.ts'

// The home screen as it was last seen. `index.html` shows it at the next start, long before anything can be drawn anew.

const storageKey = 'homeScreen'

/** Its rows that wait for answers of the site. Each stands on in the page that is drawn anew until it has them. */
const rows = new Map(
  [...document.querySelectorAll<HTMLElement>('#app [data-row]')].map((row) => [row.dataset.row, [...row.childNodes]])
)
export const snapshotRow = (index: number): Node[] | undefined => rows.get(String(index))
export const hasSnapshot = (): boolean => rows.size > 0

const buttonOf = (element: unknown) => (element instanceof Element ? element.closest('button') : null)

/** What a button says, but for figures: they may have changed since the last start. */
const wordsOf = (button: HTMLButtonElement) =>
  [button.ariaLabel, button.textContent, button.querySelector('img')?.alt].join(' ').replace(/[\d+]/g, '')

let excused: MouseEvent | undefined

/** A tap on what is left of the last start counts as soon as the new button stands in that place. */
export function replayTap(): void {
  const early = window as { earlyTap?: MouseEvent }
  const tap = early.earlyTap
  if (!tap) return
  const old = buttonOf(tap.target)
  const waited = performance.now() - tap.timeStamp
  if (old?.isConnected) {
    if (waited < 1000 || excused === tap) return
    excused = tap
    showToast('Your connection is slow. One moment, please.')
    return
  }
  early.earlyTap = undefined
  if (!old || waited > 30_000) return
  const repeat = () => {
    const button = buttonOf(document.elementFromPoint(tap.pageX - window.scrollX, tap.pageY - window.scrollY))
    if (button && wordsOf(old) === wordsOf(button)) button.click()
  }
  // A row that has just come cannot be hit before it is painted.
  requestAnimationFrame(() => setTimeout(repeat))
}

const idle = () => new Promise((resolve) => requestIdleCallback(resolve))

/** What the next start must not begin with. */
const passing = '[data-snapshot], [data-skeleton], [role=alert], [role=status]:is([aria-label], :has(*))'

/** The home screen as the player sees it, if nothing lies over it and all of it has come. */
function homeInSight(app: Element): string | undefined {
  const home = document.querySelector('[data-frame]:not([data-panel]) > main:not([inert]) [data-row="0"]')
  if (window.scrollY > 0 || !home?.checkVisibility()) return undefined
  const copy = document.createElement('div')
  copy.append(...[...app.children].flatMap((part) => copyInSight(part) ?? []))
  return copy.querySelector(passing) ? undefined : copy.innerHTML
}

/**
 * Keeps what a player sees without scrolling, in the `look` it wears, and says whether that was worth keeping. It counts
 * for this build only, whose style sheet it needs. It takes several small steps, so that it never holds up a tap.
 */
export async function saveSnapshot(look: string): Promise<boolean> {
  const app = document.getElementById('app')
  // While developing, styles come with their scripts.
  if (!app || import.meta.env.DEV) return true
  await idle()
  const screen = homeInSight(app)
  if (!screen) return false
  rows.clear()
  forgotten = false
  await idle()
  const { lang, dir } = document.documentElement
  const [own, ...later] = [...document.styleSheets].filter(({ href }) => href)
  const styles = later.filter((sheet) => isUsed(sheet, screen)).map(textOf)
  await idle()
  if (forgotten) return false
  try {
    localStorage.setItem(
      storageKey,
      JSON.stringify({ own: own?.href, look, styles: styles.join(''), screen, lang, dir })
    )
  } catch {
    console.warn('Could not keep the screen')
  }
  return true
}

/** Keeps the style of the splash, for a start that has nothing else to show. */
export function saveSplash(style: string): void {
  try {
    localStorage.setItem('splash', style)
  } catch {
    console.warn('Could not keep the splash')
  }
}

let forgotten = false

/** The next start would show something that is not so any more. */
export function clearSnapshot(): void {
  forgotten = true
  rows.clear()
  localStorage.removeItem(storageKey)
}

const textOf = ({ cssRules }: CSSStyleSheet) => [...cssRules].map((rule) => rule.cssText).join('')

const isUsed = ({ cssRules }: CSSStyleSheet, by: string) =>
  [...cssRules].some(
    (rule) => rule instanceof CSSStyleRule && by.includes(/\.([\w-]+)/.exec(rule.selectorText)?.[1] ?? by)
  )

/**
 * Of what is not marked as public, only the room that it takes is kept. `back` is how far the row around it has to go to
 * stand at its first element again, as it does after a start.
 */
function copyInSight(node: Node, isPublic = false, back = 0): Node | undefined {
  if (!(node instanceof HTMLElement)) return isPublic ? node.cloneNode(true) : undefined
  // What waited for the player then may not wait any more.
  if (node.dataset.count !== undefined) return undefined
  const place = node.getBoundingClientRect()
  const { top, bottom, left, right, height } = place
  if (bottom < 0 || top > window.innerHeight || right + back <= 0 || left + back >= window.innerWidth) return undefined
  const first = node.scrollLeft === 0 ? undefined : [...node.children].find(({ ariaHidden }) => ariaHidden !== 'true')
  const edge = document.dir === 'rtl' ? 'right' : 'left'
  const within = first ? back + place[edge] - first.getBoundingClientRect()[edge] : back
  // A loop has copies before its first element, which would take its place.
  const children = [...node.childNodes].slice(first && [...node.childNodes].indexOf(first))
  const copy = node.cloneNode() as HTMLElement
  const isShown = isPublic || node.dataset.public !== undefined
  if (isShown || node.querySelector('[data-public]'))
    copy.append(...children.flatMap((child) => copyInSight(child, isShown, within) ?? []))
  else copy.style.height = `${height}px`
  return copy
}

// What a player has seen is not for whoever comes next.
onSessionChange(clearSnapshot)
