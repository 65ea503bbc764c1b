// Scripts for the pages of others. Each page gets them as soon as the web view has come to it, and once more when it has
// loaded.

/** What these scripts tell the app. Only they know the key, so that a page cannot speak in their name. */
export interface Told {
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

/** A game that filled the screen would hide the way out of it. */
export const stayInPage = `Element.prototype.requestFullscreen = () => Promise.reject(new Error('The app keeps this page in its place'))`

/** What the app has to say lies under the page. */
export const showWords = (words: string): string => `{
  const line = Object.assign(document.createElement('div'), { textContent: ${JSON.stringify(words)} })
  line.style = 'position: fixed; inset: auto 16px 24px; z-index: 2147483647; padding: 12px 16px; border-radius: 10px; background: #222; color: #fff; font: 15px/1.4 system-ui; text-align: center'
  document.documentElement.append(line)
  setTimeout(() => line.remove(), 3000)
}`
