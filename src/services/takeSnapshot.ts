// Copies the visible part of the home page. Loaded only once the page is complete, so that the app starts sooner.

const idle = () => new Promise((resolve) => requestIdleCallback(resolve))

/** While the page shows any of these, it is not saved: rows of the last snapshot, placeholders, alerts, spinners. */
const temporary = '[data-snapshot], [data-skeleton], [role=alert], [role=status]:is([aria-label], :has(*))'

/** The HTML of the visible part of the home page. Undefined if something covers the page, or if it is still loading. */
function visibleHome(app: Element): string | undefined {
  // The jackpot has the number -1, and shows before there are any games. A row without data is hidden.
  const rows = '[data-frame]:not([data-panel]) > main:not([inert]) [data-row]:not([data-row="-1"])'
  if (window.scrollY > 0 || ![...document.querySelectorAll(rows)].some((row) => row.checkVisibility())) return undefined
  const copy = document.createElement('div')
  copy.append(...[...app.children].flatMap((part) => copyVisible(part) ?? []))
  return copy.querySelector(temporary) ? undefined : copy.innerHTML
}

/**
 * The page with the CSS that it needs. It refers to the style sheet of this build, so other builds ignore it. The pauses
 * between the steps keep the app responsive.
 */
export async function takeSnapshot(theme: string): Promise<object | undefined> {
  const app = document.getElementById('app')
  await idle()
  const screen = app && visibleHome(app)
  if (!screen) return undefined
  await idle()
  const { lang, dir } = document.documentElement
  const [mainSheet, ...otherSheets] = [...document.styleSheets].filter(({ href }) => href)
  const styles = otherSheets.filter((sheet) => isUsed(sheet, screen)).map(textOf)
  await idle()
  return { mainSheet: mainSheet?.href, theme, styles: styles.join(''), screen, lang, dir }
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
