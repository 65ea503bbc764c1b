import { type Content, handleNavigation } from './showWebPage.ts'
import type { WebPage } from './webPage.ts'

/** A page of the stand-in site tells where it wants to go, since nobody may look into a frame of another origin. */
export function showInFrame(content: Content, page: WebPage, onLoad: () => void, box: HTMLElement): () => void {
  const frame = document.createElement('iframe')
  frame.title = page.title
  frame.allow = page.confirmClose ? 'autoplay; clipboard-write' : 'autoplay; clipboard-write; fullscreen'
  frame.sandbox.add('allow-scripts', 'allow-forms', 'allow-popups', 'allow-modals')
  if ('html' in content) frame.srcdoc = content.html
  else {
    frame.src = content.address
    // A page of the app's own origin that kept it could reach into the app.
    if (new URL(content.address).origin !== location.origin) frame.sandbox.add('allow-same-origin')
  }
  const start = frame.src
  const listen = async ({ source, origin, data }: MessageEvent) => {
    if (source !== frame.contentWindow) return
    if (page.bridge?.requests.includes(data?.type) && origin === new URL(start).origin) {
      const answer = await page.bridge.respond()
      if (answer) frame.contentWindow?.postMessage(answer, origin)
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
