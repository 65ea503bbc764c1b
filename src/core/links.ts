import { brand } from './brand.ts'

// Where a link may lead. External pages never open in the app's own web view, and other apps only with known schemes.

const appSchemes = [
  'tel',
  'mailto',
  'sms',
  'whatsapp',
  'tg',
  'telegram',
  'fb-messenger',
  'viber',
  'zalo',
  'line',
  'weixin',
  'skype'
]
const serviceSchemes = ['fb', 'facebook', 'instagram', 'twitter', 'linkedin', 'snapchat', 'youtube']
const serviceHosts = ['whatsapp', 'skype', ...serviceSchemes]
/** Their pages do nothing but open an app. */
const messengerHosts = [
  'wa.me',
  'api.whatsapp.com',
  'chat.whatsapp.com',
  't.me',
  'telegram.me',
  'm.me',
  'line.me',
  'lin.ee',
  'signal.me',
  'zalo.me'
]

function parse(address: string): URL | undefined {
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}

const isWeb = (url: URL): boolean => url.protocol === 'https:' || url.protocol === 'http:'
const isAppScheme = (url: URL): boolean => [...appSchemes, ...serviceSchemes].includes(url.protocol.slice(0, -1))

/** True for links that belong to another app: by their scheme, or because their host is that of a known service. */
function isExternalLink(url: URL): boolean {
  return isAppScheme(url) || (isWeb(url) && url.hostname.split('.').some((label) => serviceHosts.includes(label)))
}

/** A tapped link opens another app, a page inside this one, or nothing. */
export function destinationOf(address: string): 'external' | 'internal' | 'refused' {
  const url = parse(address)
  if (!url || !(isWeb(url) || isAppScheme(url))) return 'refused'
  const download = url.pathname.toLowerCase().endsWith('.apk')
  return isExternalLink(url) || messengerHosts.includes(url.hostname) || download ? 'external' : 'internal'
}

/**
 * The addresses that an Android `intent:` opens: that of an app, such as `dana://pay` for
 * `intent://pay#Intent;scheme=dana;end`, and that of a page for phones without the app. Any other address opens itself.
 */
export function intentAddresses(address: string): string[] {
  const [, data, options = ''] = /^intent:(.*?)#Intent;(.*)/.exec(address) ?? []
  if (data === undefined) return [address]
  const values = new URLSearchParams(options.replaceAll(';', '&'))
  const scheme = values.get('scheme')
  const page = values.get('S.browser_fallback_url') ?? ''
  return [scheme ? `${scheme}:${data}` : data, ...(/^https?:/i.test(page) ? [page] : [])]
}

/** The addresses that a link may open. An `intent:` is judged by what it opens. */
export const allowedAddresses = (address: string): string[] =>
  intentAddresses(address).filter((each) => destinationOf(each) !== 'refused')

/** What happens when an external page opens an address. "leave" closes the page and opens another app. */
export type Decision = 'allow' | 'block' | 'close' | 'external' | 'leave' | 'savePicture'

/** `start` is the first address of the page. It is undefined in a new window that the page has opened. */
export type NavigationRule = (address: string, start?: string) => Decision

const opensInPage = (url: URL): boolean => isWeb(url) || ['about:', 'blob:'].includes(url.protocol)

/** For links, custom menus and the live chat: only links to other apps leave the page. */
export const linkPageRule: NavigationRule = (address) => {
  const url = parse(allowedAddresses(address)[0] ?? address)
  if (!url) return 'block'
  if (isAppScheme(url) || messengerHosts.includes(url.hostname)) return 'external'
  return plainRule(url)
}

/** To offer a picture for download, pages open its `data:` address. */
function plainRule(url: URL): Decision {
  if (url.href.startsWith('data:image/')) return 'savePicture'
  return opensInPage(url) ? 'allow' : 'block'
}

/** A game ends when it signs out, opens its first address again or an empty page, or returns to the site. */
export const gamePageRule =
  (siteAddress: string): NavigationRule =>
  (address, start) => {
    const url = parse(address)
    if (!url) return 'block'
    const signsOut = url.search === '' && /\/logout2?(\/|$)/.test(url.pathname)
    const returnsToSite = siteAddress !== '' && address.startsWith(siteAddress) && !/lobbyurl|homeurl/.test(address)
    // Some games open these pages in a new window, which begins with an empty page.
    const isWindow = start === undefined
    if (signsOut || returnsToSite || address === start || (address === 'about:blank' && !isWindow)) return 'close'
    if (isWindow || url.protocol === 'intent:') return linkPageRule(address)
    return isExternalLink(url) ? 'external' : plainRule(url)
  }

/** Other apps are never opened with these. */
const unsafeSchemes = ['javascript:', 'file:', 'content:', 'data:']

/**
 * A payment ends when its page returns to the site or opens one of the `endings`, the return addresses of the gateway.
 * If the page opens a payment app, the page closes.
 */
export const paymentPageRule = (siteAddress: string, ...endings: string[]): NavigationRule => {
  const ends = [siteAddress && `${siteAddress}deposit-success`, 'lastDirectTransfer', brand.paymentExit, ...endings]
    .map((end) => end.trim().toLowerCase())
    .filter(Boolean)
  return (address) => {
    const url = parse(address)
    const opened = parse(intentAddresses(address)[0] ?? '')
    if (!url || !opened) return 'block'
    if (isWeb(url) && ends.some((end) => address.toLowerCase().includes(end))) return 'close'
    return opensInPage(url) || unsafeSchemes.includes(opened.protocol) ? plainRule(url) : 'leave'
  }
}

/**
 * Android blocks plain http in the app, and most servers have the same page at https. Only the demo site has
 * no https. Its host is that of the site, or this device.
 */
export function secureUrl(url: string, siteUrl: string): string {
  const { host = '', hostname = '' } = parse(url) ?? {}
  const isDemoSite = host === parse(siteUrl)?.host || ['localhost', '127.0.0.1'].includes(hostname)
  return isDemoSite ? url : url.replace(/^http:/i, 'https:')
}

/**
 * Reads a web page from the site: an address, with or without the scheme, or HTML. In a menu it can also be the address
 * of an app. Undefined for anything else.
 */
export function webContentOf(content: string): { address: string } | { html: string } | undefined {
  const text = content.trim()
  if (text === '' || text.includes('<')) return { html: text }
  const url = parse(text)
  if (url && isAppScheme(url)) return { address: text }
  const address = /^https?:/i.test(text) ? text : `https://${text.replace(/^\/+/, '')}`
  return parse(address) && { address }
}
