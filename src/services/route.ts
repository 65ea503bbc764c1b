import { create } from 'zustand'
import { type PageKey, pageNamed, pages } from '@/core/pages.ts'
import { isSignedIn } from './session.ts'

// Where the player is. The history is the browser's own; what lies over a page is an entry of it, so "back" closes that
// first.

export type Panel = 'menu' | 'account' | 'funds' | 'chat' | 'language'

export interface Route {
  page: PageKey
  args: object
  /** A panel, or a page of others. */
  overlay?: Panel | 'webPage'
  /** How many pages lie before this one. */
  depth: number
  /** Absent for the page that the app starts with. */
  direction?: 'forward' | 'back'
}

/** What the history keeps. Entries from before a sign-out are closed to whoever comes next. */
interface Entry extends Route {
  signOuts: number
}

const isEntry = (state: unknown): state is Entry => typeof state === 'object' && state !== null && 'signOuts' in state

export const home: Route = { page: 'home', args: {}, depth: 0 }

/** Where the player is, from the tap on. */
export const useRoute = create<Route>()(() => home)

/** The route whose page is drawn. It follows once the tap on the way there has been answered. */
export const useRenderedRoute = create<Route>()(() => home)

const render = () => useRenderedRoute.setState(useRoute.getState(), true)

// In one go: drawn in slices, a page would wait for a frame of the old one after each.
useRoute.subscribe(() => requestAnimationFrame(() => setTimeout(render)))

let signOuts = 0

/** Where each page of the history was scrolled to when it was left, by its depth. */
const scrolled: number[] = []

export const scrollOf = ({ depth }: Route): number => scrolled[depth] ?? 0

/** The page and those that take its place instead of piling up on it. */
export const screenOf = (page: PageKey): string => pages[page].screen ?? page

export function go(route: Route, how: 'push' | 'replace'): void {
  const now = useRoute.getState()
  scrolled[now.depth] = window.scrollY
  if (route.depth !== now.depth || route.page !== now.page) scrolled[route.depth] = 0
  const entry: Entry = { ...route, args: pages[route.page].hasSecretArgs ? {} : route.args, signOuts }
  history[how === 'push' ? 'pushState' : 'replaceState'](entry, '', `#/${encodeURIComponent(route.page)}`)
  useRoute.setState(route, true)
}

/** Goes to a page. Pages of one screen take each other's place. */
export function goToPage(page: PageKey, args: object = {}): void {
  const now = useRoute.getState()
  const replaces = pages[now.page].replacedByNext || screenOf(now.page) === screenOf(page)
  const route: Route = { page, args, depth: replaces ? now.depth : now.depth + 1, direction: 'forward' }
  go(route, replaces ? 'replace' : 'push')
  // Who taps the entry of the page that is open wants its beginning.
  if (now.page === page) window.scrollTo(0, 0)
}

/**
 * Closes the pages of the player whose session has ended. An external page stays open: there the player may still be playing
 * or paying. The page itself stays if `staysOnPage` is true.
 */
export function closeHistory(staysOnPage = false): void {
  signOuts += 1
  const now = useRoute.getState()
  go(staysOnPage ? { ...now } : { ...now, page: 'home', args: {} }, 'replace')
}

/** Runs when no external page lies over the app any more, and after whatever the page itself does when it closes. */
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

/** Steps back to where the app was; the steps inside a frame, which lie in the same history, do not count. */
export const goBack = (): void => void window.navigation.back({ info: 'by the app' })

/** What waits for an overlay that is on its way out: the history moves a moment after it was asked to. */
let closing: (() => void)[] | undefined

export function closeOverlay(then?: () => void): void {
  if (!useRoute.getState().overlay) {
    then?.()
    return
  }
  if (!closing) {
    closing = []
    goBack()
  }
  if (then) closing.push(then)
}

export function openOverlay(overlay: Panel | 'webPage'): void {
  const now = useRoute.getState()
  if (closing) closing.push(() => openOverlay(overlay))
  else go({ ...now, overlay }, now.overlay ? 'replace' : 'push')
}

/** The page that the address names. It shows once it may. */
function routeInAddress(depth: number): Route {
  const named = new URLSearchParams(`page=${location.hash.slice(2)}`).get('page') ?? ''
  const page = pageNamed(named)
  return { ...home, page: page && !pages[page].needsArgs ? page : 'home', depth }
}

export const mayShow = (page: PageKey): boolean => isSignedIn() || !pages[page].needsPlayer

const isClosed = (entry: Entry) =>
  entry.signOuts !== signOuts || !mayShow(entry.page) || pages[entry.page].hasSecretArgs

/** The history has moved: by the phone, the browser, a swipe, or because the app asked. */
function onTravel(state: unknown, onStart: () => void): void {
  const now = useRoute.getState()
  const samePage = isEntry(state) && state.depth === now.depth && state.page === now.page
  scrolled[now.depth] = window.scrollY
  if (state === 'start') onStart()
  else if (!isEntry(state)) go(routeInAddress(now.depth + 1), 'replace')
  else if (!samePage && isClosed(state) && state.depth > 0) goBack()
  else {
    // A page of others is gone once it was closed.
    const overlay = state.overlay === 'webPage' ? undefined : state.overlay
    // A page that only loses its overlay stays as it is: it does not arrive anew, and need not be drawn again.
    if (samePage) go({ ...now, overlay }, 'replace')
    else if (isClosed(state)) go(home, 'replace')
    else useRoute.setState({ ...state, overlay, direction: state.depth < now.depth ? 'back' : 'forward' }, true)
    const waiting = closing ?? []
    closing = undefined
    for (const next of waiting) next()
  }
}

/** Below the first page lies one more entry; `onStart` runs when somebody comes there by "back". */
export function startHistory(onStart: () => void): void {
  history.scrollRestoration = 'manual'
  if (isEntry(history.state)) {
    const { signOuts: before, ...entry } = history.state
    signOuts = before
    useRoute.setState({ ...entry, overlay: entry.overlay === 'webPage' ? undefined : entry.overlay }, true)
  } else {
    const first = routeInAddress(0)
    history.replaceState('start', '')
    go(first, 'push')
  }
  render()
  window.addEventListener('popstate', ({ state }) => onTravel(state, onStart))
}
