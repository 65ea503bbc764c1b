import DOMPurify from 'dompurify'
import { destinationOf } from '@/core/links.ts'
import { videoHosts } from '@/core/videoHosts.ts'
import rules from './siteDocument.css?inline'

interface Options {
  siteAddress: (link: string) => string
  followLink: (link: string) => Promise<void>
  styleSheet?: string
  /** The text of the link below a video, which opens the video on the full screen. */
  videoLabel: string
}

// Attributes whose URL can be relative to the site.
const urlAttributes = { IMG: 'src', SOURCE: 'src', VIDEO: 'poster' } as const

/** Sanitises HTML from the site. Only links and videos work in the result. Links open with `followLink`. */
export function siteDocument(html: string, options: Options): Element {
  const { siteAddress, followLink, styleSheet } = options
  DOMPurify.removeAllHooks()
  DOMPurify.addHook('uponSanitizeAttribute', (_, attribute) => {
    const { attrName, attrValue } = attribute
    // Keep a link that the app refuses to open, so that a tap on it shows an error.
    if (attrName === 'href' && !attrValue.startsWith('#') && destinationOf(siteAddress(attrValue)) === 'refused')
      attribute.attrValue = 'unknown:'
  })
  DOMPurify.addHook('afterSanitizeAttributes', (element) => {
    const name = urlAttributes[element.tagName as keyof typeof urlAttributes]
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
  // An English text starts at the left, even if the app is in Urdu.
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
    // Links in an SVG can have `xlink:href` instead.
    const address = link.getAttribute('href') ?? link.getAttribute('xlink:href')
    if (!address) return
    if (address.startsWith('#')) page.querySelector(`[id="${CSS.escape(address.slice(1))}"]`)?.scrollIntoView()
    else void followLink(address)
  })
  return page
}

/** Frames run in the app's own web view, so only videos may have one. Other frames become links. */
function confine(frame: HTMLIFrameElement, { siteAddress, videoLabel }: Options): void {
  const address = siteAddress(frame.getAttribute('src') ?? '')
  const { protocol, host } = URL.canParse(address) ? new URL(address) : { protocol: '', host: '' }
  const isVideo = protocol === 'https:' && videoHosts.includes(host)
  if (isVideo) {
    frame.src = address
    frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-presentation')
    frame.setAttribute('loading', 'lazy')
  }
  if (destinationOf(address) !== 'refused') {
    const link = document.createElement('a')
    Object.assign(link, { className: 'frame', href: address, textContent: isVideo ? videoLabel : frame.title || host })
    frame.after(link)
  }
  if (!isVideo) frame.remove()
}
