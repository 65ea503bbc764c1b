import { create } from 'zustand'
import { type PageKey, pageNamed, pages } from '@/core/pages.ts'
import { isSignedIn } from './session.ts'

// The current page is an entry of the browser's history. An overlay is an entry of its own, so that "back" closes it first.

export type Panel = 'menu' | 'account' | 'funds' | 'chat' | 'language'

export interface Route {
  page: PageKey
  args: object
  /** A panel or an external page that covers the page. */
  overlay?: Panel | 'webPage'
  /** The number of pages before this one. */
  depth: number
  /** Absent for the page that the app starts with. */
  direction?: 'forward' | 'back'
}

/** The state of a history entry. Entries from before the last sign-out cannot be opened again. */
interface Entry extends Route {
  signOuts: number
}

const isEntry = (state: unknown): state is Entry => typeof state === 'object' && state !== null && 'signOuts' in state

export const home: Route = { page: 'home', args: {}, depth: 0 }

/** Changes at once with a tap. */
export const useRoute = create<Route>()(() => home)

/** The route that is rendered. It follows `useRoute` after one frame, in which the tapped button can react. */
export const useRenderedRoute = create<Route>()(() => home)

const render = () => useRenderedRoute.setState(useRoute.getState(), true)

// Not a React transition: it would render the new page in slices and paint the old page after each of them. Not a timer
// after the first frame: on a busy phone, it waits while the old page is painted again.
useRoute.subscribe(() => requestAnimationFrame(() => requestAnimationFrame(render)))

let signOuts = 0

/** The last scroll position of each page in the history, by its depth. */
const scrolled: number[] = []

export const scrollOf = ({ depth }: Route): number => scrolled[depth] ?? 0

/** Pages of the same screen replace each other in the history. */
export const screenOf = (page: PageKey): string => pages[page].screen ?? page

export function go(route: Route, how: 'push' | 'replace'): void {
  const now = useRoute.getState()
  scrolled[now.depth] = window.scrollY
  if (route.depth !== now.depth || route.page !== now.page) scrolled[route.depth] = 0
  const entry: Entry = { ...route, args: pages[route.page].hasSecretArgs ? {} : route.args, signOuts }
  history[how === 'push' ? 'pushState' : 'replaceState'](entry, '', `#/${encodeURIComponent(route.page)}`)
  useRoute.setState(route, true)
}

export function goToPage(page: PageKey, args: object = {}): void {
  const now = useRoute.getState()
  const { replacedByNext } = pages[now.page]
  const replaces = replacedByNext === true || replacedByNext === page || screenOf(now.page) === screenOf(page)
  const route: Route = { page, args, depth: replaces ? now.depth : now.depth + 1, direction: 'forward' }
  go(route, replaces ? 'replace' : 'push')
  // A tap on the menu entry of the current page scrolls to its top.
  if (now.page === page) window.scrollTo(0, 0)
}

/**
 * Closes the pages of the player whose session has ended. An external page stays open: there the player may still be
 * playing or paying. The page itself stays if `staysOnPage` is true.
 */
export function closeHistory(staysOnPage = false): void {
  signOuts += 1
  const now = useRoute.getState()
  go(staysOnPage ? { ...now } : { ...now, page: 'home', args: {} }, 'replace')
}

/** Runs as soon as no external page is open, and after the `onClose` of that page. */
export function afterWebPage(then: () => void): void {
  if (useRoute.getState().overlay !== 'webPage') {
    then()
    return
  }
  const stop = useRoute.subscribe(({ overlay }) => {
    if (overlay === 'webPage') return
    stop()
    setTimeout(then)
  })
}

/** Unlike `history.back()`, this skips steps inside of a frame. `confirmBack` lets steps with an `info` through. */
export const goBack = (): void => void window.navigation.back({ info: 'by the app' })

/** Runs once the overlay has closed: the history goes back with a delay. Undefined if no overlay is closing. */
let afterClosing: (() => void)[] | undefined

export function closeOverlay(then?: () => void): void {
  if (!useRoute.getState().overlay) {
    then?.()
    return
  }
  if (!afterClosing) {
    afterClosing = []
    goBack()
  }
  if (then) afterClosing.push(then)
}

export function openOverlay(overlay: Panel | 'webPage'): void {
  const now = useRoute.getState()
  if (afterClosing) afterClosing.push(() => openOverlay(overlay))
  else go({ ...now, overlay }, now.overlay ? 'replace' : 'push')
}

/** The home page, if the address has no valid page. */
function routeInAddress(depth: number): Route {
  const name = new URLSearchParams(`page=${location.hash.slice(2)}`).get('page') ?? ''
  const page = pageNamed(name)
  return { ...home, page: page && !pages[page].needsArgs ? page : 'home', depth }
}

/**
 * Whether the player is still on the page of `route`. A menu may have opened over it meanwhile, but no game or other external
 * page.
 */
export function isStillOn({ page, args, depth, overlay }: Route): boolean {
  const now = useRoute.getState()
  const isSameOverlay = overlay ? now.overlay === overlay : now.overlay !== 'webPage'
  return now.page === page && now.args === args && now.depth === depth && isSameOverlay
}

/** False while the app is in the background or below an external page. */
export const isAppVisible = (): boolean => !document.hidden && useRoute.getState().overlay !== 'webPage'

export const mayShow = (page: PageKey): boolean => isSignedIn() || !pages[page].needsPlayer

const isClosed = (entry: Entry) =>
  entry.signOuts !== signOuts || !mayShow(entry.page) || pages[entry.page].hasSecretArgs

/** The state of the entry before the home page. "Back" leads there when no page and no overlay is left. */
const start = 'start'

/** Runs after each step in the history, whether the player or the app has made it. */
function onHistoryStep(state: unknown, onStart: () => void): void {
  const now = useRoute.getState()
  const samePage = isEntry(state) && state.depth === now.depth && state.page === now.page
  scrolled[now.depth] = window.scrollY
  // The browser keeps 50 entries, and drops the start first.
  if (state === start || !window.navigation.canGoBack || (isEntry(state) && !samePage && isClosed(state))) {
    history.replaceState(start, '')
    // `history.forward()` would take a moment, and a menu that opens meanwhile could not be closed.
    go(now.page === 'home' ? { ...now, overlay: undefined } : { ...home, direction: 'back' }, 'push')
    if (now.page === 'home' && !now.overlay) onStart()
  } else if (isEntry(state)) {
    // A closed external page cannot be opened again.
    const overlay = state.overlay === 'webPage' ? undefined : state.overlay
    // If only the overlay closes, keep the rest of the route, so that the page does not render again.
    if (samePage) go({ ...now, overlay }, 'replace')
    else useRoute.setState({ ...state, overlay, direction: state.depth < now.depth ? 'back' : 'forward' }, true)
  } else go(routeInAddress(now.depth + 1), 'replace')
  const callbacks = afterClosing ?? []
  afterClosing = undefined
  for (const callback of callbacks) callback()
}

/** `onStart` runs when the player presses "back" on the home page. */
export function startHistory(onStart: () => void): void {
  history.scrollRestoration = 'manual'
  if (isEntry(history.state)) {
    const { signOuts: before, ...entry } = history.state
    signOuts = before
    useRoute.setState({ ...entry, overlay: entry.overlay === 'webPage' ? undefined : entry.overlay }, true)
  } else {
    const first = routeInAddress(1)
    history.replaceState(start, '')
    go(home, 'push')
    if (first.page !== 'home') go(first, 'push')
  }
  render()
  window.addEventListener('popstate', ({ state }) => onHistoryStep(state, onStart))
}
