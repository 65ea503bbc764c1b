// Scripts for the pages of others. Each page gets them as soon as the web view has come to it, and once more when it has
// loaded.

/** What these scripts tell the app. Only they know the key, so that a page cannot speak in their name. */
export interface PageMessage {
  key: string
  /** An address of another app that was tapped. */
  app?: string
  /** An address that was tapped and wants a window of its own. */
  newWindow?: string
  /** The page has asked for what the app has for it. */
  asks?: true
}

/**
 * A web view would start whatever other app a page names, so it starts none; a tapped link to one comes to the app
 * instead, which knows the few that may be opened. A link that asks for a new window would take the page's place.
 */
export const listenToTaps = (key: string): string => `if (!self.appListens) {
  self.appListens = true
  addEventListener('click', (event) => {
    if (!event.isTrusted) return
    const told = { key: '${key}' }
    const link = event.target.closest?.('a[href], area[href]')
    const isWeb = /^https?:/.test(link?.href)
    if (isWeb && link.target && !/^_(self|parent|top)$/i.test(link.target)) told.newWindow = link.href
    else if (link && !isWeb && !/^(about|blob|javascript):/.test(link.href)) told.app = link.href
    if (told.newWindow || told.app) event.preventDefault()
    mobileApp.postMessage({ detail: told })
  }, true)
}`

/** The page speaks to its own window, as it would to a page around it. */
export const listenToRequests = (key: string, requests: string[]): string => `if (!self.appAnswers) {
  self.appAnswers = true
  addEventListener('message', ({ data }) => {
    if (${JSON.stringify(requests)}.includes(data?.type)) mobileApp.postMessage({ detail: { key: '${key}', asks: true } })
  })
}
`

/** Only the page that it is for can read it. */
export const giveAnswer = (answer: object, address: string): string =>
  `postMessage(${JSON.stringify(answer)}, ${JSON.stringify(new URL(address).origin)})`

/** In a full screen of its own a page would ignore "back", which has to ask whether the player wants to leave. */
export const stayInPage = `Element.prototype.requestFullscreen = () => Promise.reject(new Error('The app keeps this page in its place'))`

interface Message {
  title?: string
  body: string
  colour: string
  place: 'top' | 'bottom'
  /** In milliseconds. */
  duration: number
}

/** The app's own messages would lie below the page, so the page shows them. A new one replaces the last at its place. */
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
