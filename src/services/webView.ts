import { InAppBrowser } from '@capgo/capacitor-inappbrowser'
import { translate } from './language.ts'
import { type Content, mayGoTo } from './showWebPage.ts'
import { closeWebPage, type WebPage } from './webPage.ts'

// Scripts for the web view. They run as soon as it has come to a page, and once more when that has loaded.

/** A game that filled the screen would hide the way out of it. */
const stayInPage = `Element.prototype.requestFullscreen = () => Promise.reject(new Error('The app keeps this page in its place'))`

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

export function showInWebView(content: Content, page: WebPage, onLoad: () => void): () => void {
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
    const code = `${askFirst};${page.ask ? stayInPage : ''}`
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
      if (current === '' || mayGoTo(event.url, start, page)) current = event.url
      else if (!closed) void InAppBrowser.goBack({ id })
    }),
    InAppBrowser.addListener('messageFromWebview', (event) => {
      if (ours(event) && typeof event.detail?.wantsTo === 'string') mayGoTo(event.detail.wantsTo, start, page)
    }),
    InAppBrowser.addListener('closeEvent', (event) => {
      if (!ours(event) || closed) return
      id = undefined
      closeWebPage()
    })
  ]
  void InAppBrowser.openWebView({
    url: start,
    headers: page.headers,
    title: page.title,
    ...(/^#[\da-f]{6}$/i.test(bar) && { toolbarColor: bar }),
    preventDeeplink: true,
    activeNativeNavigationForWebview: !page.ask,
    disableGoBackOnNativeApplication: page.ask,
    enabledSafeBottomMargin: true,
    ...(page.ask && {
      closeModal: true,
      closeModalTitle: page.title,
      closeModalDescription: translate('Are you sure want to exit?'),
      closeModalOk: translate('Yes'),
      closeModalCancel: translate('cancel')
    })
  }).then(
    (opened) => {
      id = opened.id
      onLoad()
      if (closed) void InAppBrowser.close({ id })
    },
    () => closeWebPage()
  )
  return close
}

const base64 = (text: string): string =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''))
