import { InAppBrowser } from '@capgo/capacitor-inappbrowser'
import { type NavigationRule, webContentOf } from '@/core/links.ts'
import { translate } from './language.ts'
import { showToast } from './notices.ts'
import { openOutside } from './outside.ts'
import { onPhone } from './platform.ts'

// Pages of others. On the phone they get a web view of their own, in the browser a frame; neither reaches the app.

export interface WebPageWishes {
  /** An address, or a page as HTML. */
  content: string
  title: string
  headers?: Record<string, string>
  rule: NavigationRule
  /** Whether the player is asked before the page closes. */
  ask: boolean
  onLoad: () => void
  onClose: () => void
}

type Content = NonNullable<ReturnType<typeof webContentOf>>

/** Shows a page in a box of the app, until the function that it gives back is called. */
export function showWebPage(box: HTMLElement, wishes: WebPageWishes): () => void {
  const content = webContentOf(wishes.content)
  if (content) return onPhone ? showInWebView(content, wishes) : showInFrame(content, wishes, box)
  showToast('This link cannot be opened here.')
  wishes.onClose()
  return () => {}
}

/** Keeps the player who steps back in the page, and asks first. The app's own steps go through. */
export function holdBack(ask: () => void): () => void {
  const hold = (step: NavigateEvent) => {
    if (step.navigationType !== 'traverse' || step.info || !step.cancelable) return
    step.preventDefault()
    ask()
  }
  window.navigation.addEventListener('navigate', hold)
  return () => window.navigation.removeEventListener('navigate', hold)
}

/** Does with an address what the page's rule says. True when the page may go there. */
function heed(address: string, start: string, { rule, onClose }: WebPageWishes): boolean {
  const decision = rule(address, start)
  if (decision === 'close') onClose()
  if (decision === 'outside') void openOutside(address)
  return decision === 'allow'
}

// Scripts for the web view. They run as soon as it has come to a page, and once more when that has loaded.

/** A game that filled the screen would hide the way out of it. */
const stayInPage = `Element.prototype.requestFullscreen = () => Promise.reject(new Error('The app keeps this page in its place'))`

/** A page of the stand-in site tells where it wants to go, since nobody may look into a frame of another origin. */
function showInFrame(content: Content, wishes: WebPageWishes, box: HTMLElement): () => void {
  const frame = document.createElement('iframe')
  frame.title = wishes.title
  frame.allow = wishes.ask ? 'autoplay; clipboard-write' : 'autoplay; clipboard-write; fullscreen'
  frame.sandbox.add('allow-scripts', 'allow-forms', 'allow-popups', 'allow-modals')
  if ('html' in content) frame.srcdoc = content.html
  else {
    frame.src = content.address
    // A page of the app's own origin that kept it could reach into the app.
    if (new URL(content.address).origin !== location.origin) frame.sandbox.add('allow-same-origin')
  }
  const start = frame.src
  const listen = ({ source, data }: MessageEvent) => {
    if (source !== frame.contentWindow || typeof data?.wantsTo !== 'string') return
    if (heed(data.wantsTo, start, wishes)) frame.src = data.wantsTo
  }
  window.addEventListener('message', listen)
  frame.addEventListener('load', wishes.onLoad)
  box.append(frame)
  return () => {
    window.removeEventListener('message', listen)
    frame.remove()
  }
}

/**
 * A web view would start whatever other app a page names, so it starts none; a tapped link to one comes to the app
 * instead, which knows the few that may be opened.
 */
const askFirst = `addEventListener('click', self.appAsksFirst ??= (event) => {
  const link = event.target.closest('a[href]')
  if (!link || /^(https?|about|blob|javascript):/.test(link.href)) return
  event.preventDefault()
  mobileApp.postMessage({ detail: { wantsTo: link.href } })
}, true)`

function showInWebView(content: Content, wishes: WebPageWishes): () => void {
  const start = 'html' in content ? `data:text/html;base64,${base64(content.html)}` : content.address
  const bar = getComputedStyle(document.documentElement).getPropertyValue('--colorAppBar').trim()
  let id: string | undefined
  let closed = false
  const close = () => {
    closed = true
    for (const listener of listeners) void listener.then((handle) => handle.remove())
    if (id) void InAppBrowser.close({ id }).catch(() => {})
  }
  // The web view before this one may still have something to say.
  const ours = (event: { id?: string }) => event.id === id
  const prepare = () => {
    const code = `${askFirst};${wishes.ask ? stayInPage : ''}`
    void InAppBrowser.executeScript({ id, code }).catch(() => console.warn('The page could not be prepared'))
  }
  let current = ''
  const listeners = [
    InAppBrowser.addListener('browserPageLoaded', (event) => {
      if (ours(event)) prepare()
    }),
    InAppBrowser.addListener('urlChangeEvent', (event) => {
      if (!ours(event)) return
      prepare()
      // A page may name its own address again, and does so when it was sent back to it.
      if (event.url === current) return
      // The first address is the one that was asked for.
      if (current === '' || heed(event.url, start, wishes)) current = event.url
      else if (!closed) void InAppBrowser.goBack({ id })
    }),
    InAppBrowser.addListener('messageFromWebview', (event) => {
      if (ours(event) && typeof event.detail?.wantsTo === 'string') heed(event.detail.wantsTo, start, wishes)
    }),
    InAppBrowser.addListener('closeEvent', (event) => {
      if (!ours(event) || closed) return
      id = undefined
      wishes.onClose()
    })
  ]
  void InAppBrowser.openWebView({
    url: start,
    headers: wishes.headers,
    title: wishes.title,
    ...(/^#[\da-f]{6}$/i.test(bar) && { toolbarColor: bar }),
    preventDeeplink: true,
    activeNativeNavigationForWebview: !wishes.ask,
    disableGoBackOnNativeApplication: wishes.ask,
    enabledSafeBottomMargin: true,
    ...(wishes.ask && {
      closeModal: true,
      closeModalTitle: wishes.title,
      closeModalDescription: translate('Are you sure want to exit?'),
      closeModalOk: translate('Yes'),
      closeModalCancel: translate('cancel')
    })
  }).then(
    (opened) => {
      id = opened.id
      wishes.onLoad()
      if (closed) void InAppBrowser.close({ id })
    },
    () => wishes.onClose()
  )
  return close
}

const base64 = (text: string): string =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''))
