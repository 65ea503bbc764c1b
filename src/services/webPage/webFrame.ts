import type { WebPage } from '../webPage.ts'
import { type Content, handleNavigation } from './showWebPage.ts'

/**
 * Browsers hide the address of a frame from the app. Pages of the demo site send a message (`wantsTo`) before they open
 * one.
 */
export function showInFrame(content: Content, page: WebPage, onLoad: () => void, box: HTMLElement): () => void {
  const frame = document.createElement('iframe')
  frame.title = page.title
  frame.allow = page.confirmClose ? 'autoplay; clipboard-write' : 'autoplay; clipboard-write; fullscreen'
  frame.sandbox.add('allow-scripts', 'allow-forms', 'allow-popups', 'allow-modals')
  if ('html' in content) frame.srcdoc = content.html
  else {
    frame.src = content.address
    // With its own origin, a page from the address of the app would have access to the app.
    if (new URL(content.address).origin !== location.origin) frame.sandbox.add('allow-same-origin')
  }
  const start = frame.src
  const listen = async ({ source, origin, data }: MessageEvent) => {
    if (source !== frame.contentWindow) return
    if (page.bridge?.requests.includes(data?.type) && origin === new URL(start).origin) {
      const response = await page.bridge.respond()
      if (response) frame.contentWindow?.postMessage(response, origin)
    }
    if (typeof data?.wantsTo !== 'string') return
    if (handleNavigation(data.wantsTo, start, page) === 'allow') frame.src = data.wantsTo
  }
  window.addEventListener('message', listen)
  frame.addEventListener('load', onLoad)
  box.append(frame)
  return () => {
    window.removeEventListener('message', listen)
    frame.remove()
  }
}
