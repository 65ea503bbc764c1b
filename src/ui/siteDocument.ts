import DOMPurify from 'dompurify'
import { destinationOf } from '@/core/links.ts'
import { videoHosts } from '@/core/videoHosts.ts'
import { makeReadable } from './makeReadable.ts'
import rules from './siteDocument.css?inline'

interface Options {
  siteAddress: (link: string) => string
  followLink: (link: string) => Promise<void>
  styleSheet?: string
  /** The text of the link below a video, which opens the video on the full screen. */
  videoLabel: string
}

/** Shows HTML from the site in a shadow root of `host`, so that its styles and those of the app stay apart. */
export function showSiteDocument(host: HTMLElement, html: string, options: Options): void {
  const page = siteDocument(html, options)
  const root = host.shadowRoot ?? host.attachShadow({ mode: 'open' })
  root.replaceChildren(page)
  const undo = makeReadable(page, host)
  // On a slow line, the style sheet arrives later, and can change the colours.
  page.querySelector('link')?.addEventListener('load', () => {
    undo()
    makeReadable(page, host)
  })
}

/** Sanitises HTML from the site. Only links and videos work in the result. Links open with `followLink`. */
function siteDocument(html: string, options: Options): Element {
  const { siteAddress, followLink, styleSheet } = options
  const absolute = (url: string) => (/^(data:|#)/.test(url) ? url : siteAddress(url))
  const absoluteInCss = (css: string) =>
    css.replace(/url\((['"]?)(.*?)\1\)/g, (_, quote, url) => `url(${quote}${absolute(url)}${quote})`)
  // Attributes whose URLs can be relative to the site.
  const convert: Record<string, (value: string) => string> = {
    src: absolute,
    poster: absolute,
    background: absolute,
    srcset: (list) => list.replace(/(\S*[^\s,])([^,]*)/g, (_, url, size) => absolute(url) + size),
    style: absoluteInCss,
    // Keep a link that the app refuses to open, so that a tap on it shows an error.
    href: (url) => (!url.startsWith('#') && destinationOf(siteAddress(url)) === 'refused' ? 'unknown:' : url)
  }
  DOMPurify.removeAllHooks()
  DOMPurify.addHook('uponSanitizeElement', (node) => {
    // Fields that cannot be changed contain codes to copy.
    if (node instanceof HTMLInputElement && node.readOnly && node.type === 'text') node.before(node.value)
  })
  DOMPurify.addHook('uponSanitizeAttribute', (_, attribute) => {
    attribute.attrValue = convert[attribute.attrName]?.(attribute.attrValue) ?? attribute.attrValue
  })
  DOMPurify.addHook('afterSanitizeAttributes', (element) => {
    if (element instanceof HTMLStyleElement) element.textContent = absoluteInCss(element.textContent)
    if (element instanceof HTMLImageElement) keepHeight(element)
    else if (element instanceof HTMLElement) fitNarrowScreen(element)
    if (element instanceof HTMLIFrameElement) confine(element, options)
  })
  const page =
    DOMPurify.sanitize(html.replace(gluedWords, ' '), {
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
    if (address.startsWith('#')) placeNamed(address.slice(1), page)?.scrollIntoView()
    else void followLink(address)
  })
  return page
}

/** If a picture has a height and no width, it keeps the height. Otherwise the style sheet keeps its shape. */
function keepHeight(picture: HTMLImageElement): void {
  const [width, height] = (['width', 'height'] as const).map(
    (side) => picture.style[side] || picture.getAttribute(side) || 'auto'
  ) as [string, string]
  if (width === 'auto' && height !== 'auto')
    picture.style.setProperty('height', Number(height) ? `${height}px` : height, 'important')
}

/** Editors put non-breaking spaces between words, which would then break in the middle. */
const gluedWords = /(?<=[\p{L}\d.,:!?)])(&nbsp;|\u00a0)(?=\p{L})/gu

/** On a phone, a text has more lines than on a wide page and little space beside it. Some of it would be cut or covered. */
function fitNarrowScreen(element: HTMLElement): void {
  const { style } = element
  // A button centres its label with a high line.
  const [, lineHeight = 0] = /^(\d+)px$/.exec(style.lineHeight) ?? []
  if (Number(lineHeight) < 30) style.lineHeight = ''
  if (style.height) Object.assign(style, { minHeight: style.height, height: '' })
  // Not in percent: the browser counts that as 0 when it measures a column, and the amounts in it would break.
  const most = element instanceof HTMLTableCellElement ? '3cqi' : '12cqi'
  for (const side of ['marginLeft', 'marginRight', 'paddingLeft', 'paddingRight'] as const)
    if (style[side]) style[side] = `clamp(0px, ${style[side].replace('%', 'cqi')}, ${most})`
  // The start of a hanging line stays on the page.
  const { textIndent, marginLeft, paddingLeft } = style
  if (textIndent) style.textIndent = `max(${textIndent}, -1 * (${marginLeft || '0px'} + ${paddingLeft || '0px'}))`
}

/** Finds the target of a link within the text. The link can have its name as it stands or encoded. */
function placeNamed(name: string, page: Element): Element | undefined {
  let decoded = name
  try {
    decoded = decodeURIComponent(name)
  } catch {}
  return [...page.querySelectorAll('[id], [name]')].find((element) =>
    [element.id, element.getAttribute('name')].some((own) => own === name || own === decoded)
  )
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
