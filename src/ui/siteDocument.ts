import DOMPurify from 'dompurify'
import { destinationOf } from '@/core/links.ts'
import rules from './siteDocument.css?inline'

interface Options {
  siteAddress: (link: string) => string
  followLink: (link: string) => Promise<void>
  styleSheet?: string
}

// Links to a place in the text itself, and files of the site, are told relative to the site.
const addressed = { IMG: 'src', SOURCE: 'src', VIDEO: 'poster' } as const

/** What the site has written as a document of its own, in which nothing can act but links. */
export function siteDocument(html: string, { siteAddress, followLink, styleSheet }: Options): Element {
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
    if (element.tagName === 'IFRAME') confine(element as HTMLIFrameElement)
  })
  const page =
    DOMPurify.sanitize(html, {
      WHOLE_DOCUMENT: true,
      RETURN_DOM: true,
      ALLOW_UNKNOWN_PROTOCOLS: true,
      ADD_TAGS: ['iframe'],
      ADD_ATTR: ['allowfullscreen'],
      FORBID_TAGS: ['form', 'input', 'button', 'select', 'textarea', 'colgroup', 'col']
    }) ?? document.createElement('html')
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

/** Only a page of another, secure origin may stand inside a text: a video, mostly. */
function confine(frame: HTMLIFrameElement): void {
  const address = URL.canParse(frame.src) ? new URL(frame.src) : undefined
  if (address?.protocol !== 'https:' || address.origin === location.origin) frame.remove()
  frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-presentation')
  frame.setAttribute('loading', 'lazy')
}
