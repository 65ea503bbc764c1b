import { create } from 'zustand'
import { type PageKey, pageKeyOf, pageOf } from '@/core/pages.ts'
import { showAlert, showToast } from './notices.ts'
import { exitApp, onBackButton } from './screen.ts'
import { isSignedIn, onSessionChange } from './session.ts'

// The history is the browser's own. An open panel is an entry of it, so "back" closes the panel first.

export type Panel = 'menu' | 'account' | 'funds' | 'chat' | 'language'
export type PageArgs = Record<string, string>

export interface Place {
  page: PageKey
  args: PageArgs
  panel?: Panel
  /** How many pages lie before this one. */
  depth: number
  /** How it was reached; absent for the page that the app starts with. */
  way?: 'forward' | 'back'
}

/** What the history keeps of a place. */
interface Station extends Place {
  visit: number
}

const isStation = (state: unknown): state is Station => typeof state === 'object' && state !== null && 'visit' in state

const home: Place = { page: 'Home', args: {}, depth: 0 }

/** Where the player is, from the tap on. */
export const useNavigation = create<Place>()(() => home)

/** The place whose page is drawn. It follows once the tap on the way there has been answered. */
export const usePlace = create<Place>()(() => home)

const draw = () => usePlace.setState(useNavigation.getState(), true)

// In one go: drawn in slices, a page would wait for a frame of the old one after each.
useNavigation.subscribe(() => requestAnimationFrame(() => setTimeout(draw)))

/** Counts sign-outs. Stations of an earlier visit are closed to whoever comes next. */
let visit = 0

const go = (place: Place, how: 'push' | 'replace') => {
  const now = useNavigation.getState()
  scrolled[now.depth] = window.scrollY
  if (place.depth !== now.depth || place.page !== now.page) scrolled[place.depth] = 0
  const station: Station = { ...place, args: pageOf(place.page).opensWithKey ? {} : place.args, visit }
  history[how === 'push' ? 'pushState' : 'replaceState'](station, '', `#/${encodeURIComponent(place.page)}`)
  useNavigation.setState(place, true)
}

/** Where each page of the history was scrolled to when it was left. */
const scrolled: number[] = []

export const scrollOf = ({ depth }: Place): number => scrolled[depth] ?? 0

/** The page and those that take its place instead of piling up on it. */
export const screenOf = (page: PageKey): string => pageOf(page).screen ?? page

/** What a visitor wanted and only a player may see. */
let pageAfterSignIn: { page: PageKey; args: PageArgs } | undefined

/** The only way to go somewhere. A page for players asks a visitor to sign in, and opens after that. */
export function openPage(page: PageKey, args: PageArgs = {}): void {
  if (pageOf(page).needsPlayer && !isSignedIn()) {
    void askToSignIn(page, args)
    return
  }
  closePanel(() => {
    if (page === 'Home') pageAfterSignIn = undefined
    const now = useNavigation.getState()
    const takesPlace = now.page === 'Register' || screenOf(now.page) === screenOf(page)
    const place: Place = { page, args, depth: takesPlace ? now.depth : now.depth + 1, way: 'forward' }
    go(place, takesPlace ? 'replace' : 'push')
    // Who taps the entry of the page that is open wants its beginning.
    if (now.page === page) window.scrollTo(0, 0)
  })
}

/** Asks a visitor to sign in; the page opens once that is done. */
export async function askToSignIn(page?: PageKey, args: PageArgs = {}): Promise<void> {
  pageAfterSignIn = page && { page, args }
  closePanel()
  if (await showAlert({ tone: 'warning', body: 'Please login to continue' })) openPanel('account')
}

export function openPanel(panel: Panel): void {
  const now = useNavigation.getState()
  if (closing) closing.push(() => openPanel(panel))
  else go({ ...now, panel }, now.panel ? 'replace' : 'push')
}

/** What waits for a panel that is on its way out: the history moves a moment after it was asked to. */
let closing: (() => void)[] | undefined

export function closePanel(then?: () => void): void {
  if (!useNavigation.getState().panel) {
    then?.()
    return
  }
  if (!closing) {
    closing = []
    history.back()
  }
  if (then) closing.push(then)
}

/** Steps back to where the app was; the steps inside a frame, which lie in the same history, do not count. */
export const goBack = (): void => void window.navigation.back({ info: 'by the app' })

let lastExitPress = Number.NEGATIVE_INFINITY

/** Below the first page lies one more entry: who comes there by "back" is asked to press again to leave. */
function atTheStart(): void {
  const now = Date.now()
  if (now - lastExitPress <= 2000) exitApp()
  else {
    lastExitPress = now
    showToast('Press again to exit')
    history.forward()
  }
}

/** The page that the address names. It shows once it may. */
function placeInAddress(depth: number): Place {
  const named = new URLSearchParams(`page=${location.hash.slice(2)}`).get('page') ?? ''
  return { ...home, page: pageKeyOf(named) ?? 'Home', depth }
}

const mayShow = (page: PageKey) => isSignedIn() || !pageOf(page).needsPlayer

const isClosed = (station: Station) =>
  station.visit !== visit || !mayShow(station.page) || pageOf(station.page).opensWithKey

/** The history has moved: by the phone, the browser, a swipe, or because the app asked. */
function onTravel({ state }: PopStateEvent): void {
  const now = useNavigation.getState()
  const samePage = isStation(state) && state.depth === now.depth && state.page === now.page
  scrolled[now.depth] = window.scrollY
  if (state === 'start') atTheStart()
  else if (!isStation(state)) go(placeInAddress(now.depth + 1), 'replace')
  else if (!samePage && isClosed(state) && state.depth > 0) history.back()
  else {
    // A page that only loses a panel stays as it is: it does not arrive anew, and need not be drawn again.
    if (samePage) go({ ...now, panel: state.panel }, 'replace')
    else if (isClosed(state)) go(home, 'replace')
    else useNavigation.setState({ ...state, way: state.depth < now.depth ? 'back' : 'forward' }, true)
    const waiting = closing ?? []
    closing = undefined
    for (const next of waiting) next()
  }
}

/**
 * Dialogs and lists over the page close on Escape. The phone's back button means the same to them, unless they have
 * come some steps and show a button that leads back one.
 */
function onBack(): void {
  const over = [...document.querySelectorAll('[data-open]:is([role$=dialog], [role=menu], :has([role=listbox]))')].at(
    -1
  )
  const oneStep = over?.querySelector<HTMLElement>('[data-back]')
  if (oneStep) oneStep.click()
  else if (over) over.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }))
  else history.back()
}

export function startNavigation(): void {
  history.scrollRestoration = 'manual'
  if (isStation(history.state)) {
    visit = history.state.visit
    useNavigation.setState(history.state, true)
  } else {
    const first = placeInAddress(0)
    history.replaceState('start', '')
    go(first, 'push')
  }
  draw()
  window.addEventListener('popstate', onTravel)
  onBackButton(onBack)
  onSessionChange((signedIn) => {
    const now = useNavigation.getState()
    if (signedIn) {
      // An address may have named a page that had to wait.
      const wanted = pageAfterSignIn ?? (pageOf(now.page).needsPlayer ? now : home)
      return openPage(wanted.page, wanted.args)
    }
    // Whose session is lost in the middle of a page comes back to it; what it showed is not for the next player.
    pageAfterSignIn = mayShow(now.page) ? undefined : { page: now.page, args: {} }
    visit += 1
    go({ ...now, page: 'Home', args: {} }, 'replace')
  })
}
