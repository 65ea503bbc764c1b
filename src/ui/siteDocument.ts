import DOMPurify from 'dompurify'
import { destinationOf } from '@/core/links.ts'
import { videoHosts } from '@/core/videoHosts.ts'
import rules from './siteDocument.css?inline'

interface Options {
  siteAddress: (link: string) => string
  followLink: (link: string) => Promise<void>
  styleSheet?: string
  /** Says that a film can be watched in a page of its own, where it may fill the screen and be turned. */
  filmLabel: string
}

// Links to a place in the text itself, and files of the site, are told relative to the site.
const addressed = { IMG: 'src', SOURCE: 'src', VIDEO: 'poster' } as const

/** What the site has written as a document of its own, in which nothing can act but links. */
export function siteDocument(html: string, options: Options): Element {
  const { siteAddress, followLink, styleSheet } = options
  DOMPurify.removeAllHooks()
  DOMPurify.addHook('uponSanitizeAttribute', (_, attribute) => {
    const { attrName, attrValue } = attribute
    // Such a link stays a link, so that a tap on it can say that it leads nowhere.
    if (attrName === 'href' && !attrValue.startsWith('#') && destinationOf(siteAddress(attrValue)) === 'refused')
      attribute.attrValue = 'unknown:'
  })
  DOMPurify.addHook('afterSanitizeAttributes', (element) => {
    const name = addressed[element.tagName as keyof typeof addressed]
    const address = name && element.getAttribute(name)
    if (address && !address.startsWith('data:')) element.setAttribute(name, siteAddress(address))
    if (element.tagName === 'IFRAME') confine(element as HTMLIFrameElement, options)
  })
  const page =
    DOMPurify.sanitize(html, {
      WHOLE_DOCUMENT: true,
      RETURN_DOM: true,
      ALLOW_UNKNOWN_PROTOCOLS: true,
      ADD_TAGS: ['iframe'],
      FORBID_TAGS: ['form', 'input', 'button', 'select', 'textarea', 'colgroup', 'col']
    }) ?? document.createElement('html')
  // An English text begins at the left, also within an Urdu page.
  if (!page.hasAttribute('dir')) page.setAttribute('dir', 'auto')
  if (document.dir === 'rtl') page.setAttribute('style', 'text-align: start')
  const style = document.createElement('style')
  style.textContent = rules
  page.prepend(style)
  if (styleSheet) {
    const link = document.createElement('link')
    Object.assign(link, { rel: 'stylesheet', href: styleSheet })
    style.after(link)
  }
  page.addEventListener('click', (event) => {
    const link = (event.target as Element).closest('a, area')
    if (!link) return
    event.preventDefault()
    // Drawings have an older kind of link.
    const address = link.getAttribute('href') ?? link.getAttribute('xlink:href')
    if (!address) return
    if (address.startsWith('#')) page.querySelector(`[id="${CSS.escape(address.slice(1))}"]`)?.scrollIntoView()
    else void followLink(address)
  })
  return page
}

/** Frames share the app's own web view, so only films may stand in one. Other pages are a link away. */
function confine(frame: HTMLIFrameElement, { siteAddress, filmLabel }: Options): void {
  const address = siteAddress(frame.getAttribute('src') ?? '')
  const { protocol, host } = URL.canParse(address) ? new URL(address) : { protocol: '', host: '' }
  const isFilm = protocol === 'https:' && videoHosts.includes(host)
  if (isFilm) {
    frame.src = address
    frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-presentation')
    frame.setAttribute('loading', 'lazy')
  }
  if (destinationOf(address) !== 'refused') {
    const link = document.createElement('a')
    Object.assign(link, { className: 'frame', href: address, textContent: isFilm ? filmLabel : frame.title || host })
    frame.after(link)
  }
  if (!isFilm) frame.remove()
}
