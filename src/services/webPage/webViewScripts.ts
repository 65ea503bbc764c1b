// Scripts that run in external pages: when the address changes, and again when the page has loaded.

/** The page sends its requests to its own window, as if it were in a frame. The app gets an empty message for each. */
export const listenToRequests = (requests: string[]): string => `if (!self.appListens) {
  self.appListens = true
  addEventListener('message', ({ data }) => {
    if (${JSON.stringify(requests)}.includes(data?.type)) mobileApp.postMessage({})
  })
}
`

/** Only a page with the origin of `address` gets the response. Any other page could have a `postMessage` of its own. */
export const postResponse = (response: object, address: string): string =>
  `if (location.origin === ${JSON.stringify(new URL(address).origin)}) postMessage(${JSON.stringify(response)}, location.origin)`

/** Downloads the picture of a page that shows nothing else. */
export const downloadPicture = `if (/^image.(?!svg)/.test(document.contentType)) {
  const [picture] = document.images
  const canvas = document.createElement('canvas')
  canvas.width = picture.naturalWidth
  canvas.height = picture.naturalHeight
  canvas.getContext('2d').drawImage(picture, 0, 0)
  Object.assign(document.createElement('a'), { href: canvas.toDataURL(), download: '' }).click()
}`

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
