// Scripts that run in external pages: when the address changes, and again when the page has loaded.

/** A message from these scripts to the app. Only they know the key, so that the page cannot send such messages itself. */
export interface PageMessage {
  key: string
  /** A tapped link to another app. */
  app?: string
  /** A tapped link that opens a new window. */
  newWindow?: string
  /** The page requests the data of its `PageBridge`. */
  isRequest?: true
}

/**
 * The web view does not open other apps itself, because a page could then open any of them. The app gets the tapped
 * links and opens those that are allowed. It also gets links that open a new window: the web view would open them in
 * place of the page.
 */
export const listenToTaps = (key: string): string => `if (!self.appListens) {
  self.appListens = true
  addEventListener('click', (event) => {
    if (!event.isTrusted) return
    const message = { key: '${key}' }
    const link = event.target.closest?.('a[href], area[href]')
    const isWeb = /^https?:/.test(link?.href)
    if (isWeb && link.target && !/^_(self|parent|top)$/i.test(link.target)) message.newWindow = link.href
    else if (link && !isWeb && !/^(about|blob|javascript):/.test(link.href)) message.app = link.href
    if (message.newWindow || message.app) event.preventDefault()
    mobileApp.postMessage({ detail: message })
  }, true)
}`

/** The page sends its requests to its own window, as if it were in a frame. */
export const listenToRequests = (key: string, requests: string[]): string => `if (!self.appResponds) {
  self.appResponds = true
  addEventListener('message', ({ data }) => {
    if (${JSON.stringify(requests)}.includes(data?.type)) mobileApp.postMessage({ detail: { key: '${key}', isRequest: true } })
  })
}
`

/** Only a page with the origin of `address` can read the response. */
export const postResponse = (response: object, address: string): string =>
  `postMessage(${JSON.stringify(response)}, ${JSON.stringify(new URL(address).origin)})`

/** In full screen, a page would ignore "back", with which the player can close it. */
export const preventFullScreen = `Element.prototype.requestFullscreen = () => Promise.reject(new Error('The app keeps this page in its place'))`

interface Message {
  title?: string
  body: string
  colour: string
  place: 'top' | 'bottom'
  /** In milliseconds. */
  duration: number
}

/**
 * The page covers the app, so it has to show the app's messages itself. Each one replaces the last one at the same
 * `place`.
 */
export const showMessage = ({ title = '', body, colour, place, duration }: Message): string => `{
  document.querySelector('[data-app-message=${place}]')?.remove()
  const box = document.createElement('div')
  box.dataset.appMessage = '${place}'
  box.role = 'status'
  box.style = 'position: fixed; ${place}: 16px; left: 50%; translate: -50%; z-index: 2147483647; box-sizing: border-box; width: max-content; max-width: min(440px, 100% - 24px); padding: 12px 16px; border-radius: 10px; background: ${colour}; color: #fff; box-shadow: 0 4px 16px #0008; font: 15px/1.4 system-ui; pointer-events: none'
  const title = Object.assign(document.createElement('strong'), { textContent: ${JSON.stringify(title)} })
  title.style = 'display: block'
  box.append(title, ${JSON.stringify(body)})
  document.documentElement.append(box)
  setTimeout(() => box.remove(), ${duration})
}`
