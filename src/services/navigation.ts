import { create } from 'zustand'
import { type PageKey, pageKeyOf, pageOf } from '../core/pages.ts'
import { showAlert, showToast } from './notices.ts'
import { exitApp } from './screen.ts'
import { isSignedIn, onSessionChange } from './session.ts'

// The history is the browser's own. An open panel is an entry of it, so "back" closes the panel first.

export type Panel = 'menu' | 'account' | 'funds' | 'chat'
export type PageArgs = Record<string, string>

export interface Place {
  page: PageKey
  args: PageArgs
  panel?: Panel
  /** How many entries lie before this one. */
  depth: number
}

const isPlace = (state: unknown): state is Place => typeof state === 'object' && state !== null && 'page' in state

const home: Place = { page: 'Home', args: {}, depth: 0 }

export const useNavigation = create<Place>()(() => home)

const go = (place: Place, how: 'push' | 'replace') => {
  history[how === 'push' ? 'pushState' : 'replaceState'](place, '', `#/${encodeURIComponent(place.page)}`)
  useNavigation.setState(place, true)
}

/** What a visitor wanted and only a player may see. */
let pageAfterSignIn: { page: PageKey; args: PageArgs } | undefined

/** The only way to go somewhere. A page for players asks a visitor to sign in, and opens after that. */
export function openPage(page: PageKey, args: PageArgs = {}): void {
  if (pageOf(page).needsPlayer && !isSignedIn()) {
    void askToSignIn(page, args)
    return
  }
  if (page === 'Home') pageAfterSignIn = undefined
  const now = useNavigation.getState()
  if (now.panel && page === 'Home' && now.page === 'Home') {
    closePanel()
    return
  }
  const screen = pageOf(page).screen ?? page
  const takesPlace =
    now.panel !== undefined || now.page === 'Register' || (pageOf(now.page).screen ?? now.page) === screen
  go({ page, args, depth: takesPlace ? now.depth : now.depth + 1 }, takesPlace ? 'replace' : 'push')
}

/** Asks a visitor to sign in; the page opens once that is done. */
export async function askToSignIn(page?: PageKey, args: PageArgs = {}): Promise<void> {
  pageAfterSignIn = page && { page, args }
  closePanel()
  if (await showAlert({ tone: 'warning', title: 'Warning', body: 'Please login to continue' })) openPanel('account')
}

export function openPanel(panel: Panel): void {
  const now = useNavigation.getState()
  go({ ...now, panel, depth: now.panel ? now.depth : now.depth + 1 }, now.panel ? 'replace' : 'push')
}

export function closePanel(): void {
  if (useNavigation.getState().panel) history.back()
}

/** Steps back to where the app was; the steps inside a frame, which lie in the same history, do not count. */
export const goBack = (): void => void window.navigation.back()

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

export function startNavigation(): void {
  if (isPlace(history.state)) useNavigation.setState(history.state, true)
  else {
    const named = pageKeyOf(decodeURIComponent(location.hash.slice(2)))
    history.replaceState('start', '')
    go({ ...home, page: named && !pageOf(named).needsPlayer ? named : 'Home' }, 'push')
  }
  window.addEventListener('popstate', ({ state }) => {
    if (isPlace(state)) useNavigation.setState(state, true)
    else atTheStart()
  })
  onSessionChange((signedIn) => {
    const { page, args, depth } = useNavigation.getState()
    if (signedIn) openPage(pageAfterSignIn?.page ?? 'Home', pageAfterSignIn?.args)
    else if (pageOf(page).needsPlayer) go({ ...home, depth }, 'replace')
    // Whose session is lost in the middle of a page comes back to it.
    pageAfterSignIn = !signedIn && pageOf(page).needsPlayer ? { page, args } : undefined
  })
}
