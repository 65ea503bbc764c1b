import { brand } from './brand.ts'

// Where a link may lead. Pages of others never reach the app itself, and only known schemes reach the phone.

const appSchemes = ['tel', 'mailto', 'sms', 'whatsapp', 'tg', 'telegram', 'viber', 'zalo', 'line', 'weixin', 'skype']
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
export function isExternalLink(address: string): boolean {
  const url = parse(address)
  if (!url) return false
  return isAppScheme(url) || (isWeb(url) && url.hostname.split('.').some((label) => serviceHosts.includes(label)))
}

/** A tapped link opens another app, a page inside this one, or nothing. */
export function destinationOf(address: string): 'external' | 'internal' | 'refused' {
  const url = parse(address)
  if (!url || !(isWeb(url) || isAppScheme(url))) return 'refused'
  const download = url.pathname.toLowerCase().endsWith('.apk')
  return isExternalLink(address) || messengerHosts.includes(url.hostname) || download ? 'external' : 'internal'
}

/** What becomes of an address that a page of others wants to go to; "leave" closes the page and opens another app. */
export type Decision = 'allow' | 'block' | 'close' | 'external' | 'leave' | 'savePicture'

/** `start` is the address with which the page was opened; absent for a window that the page has opened over itself. */
export type NavigationRule = (address: string, start?: string) => Decision

const isOfPage = (url: URL): boolean => isWeb(url) || ['about:', 'blob:'].includes(url.protocol)

/** Links, custom menus and the live chat: only links of other apps leave the page. */
export const linkPageRule: NavigationRule = (address) => {
  const url = parse(address)
  if (!url) return 'block'
  if (isAppScheme(url) || messengerHosts.includes(url.hostname)) return 'external'
  return plainRule(url)
}

/** A page hands over a picture by going to it. */
function plainRule(url: URL): Decision {
  if (url.href.startsWith('data:image/')) return 'savePicture'
  return isOfPage(url) ? 'allow' : 'block'
}

/** A game ends when it signs out, comes back to where it began, or returns to the site. */
export const gamePageRule =
  (siteAddress: string): NavigationRule =>
  (address, start) => {
    const url = parse(address)
    if (!url) return 'block'
    // The game goes on beneath.
    if (start === undefined) return linkPageRule(address)
    const signsOut = url.search === '' && /\/logout2?(\/|$)/.test(url.pathname)
    const toSite = siteAddress !== '' && address.startsWith(siteAddress) && !/lobbyurl|homeurl/.test(address)
    if (address === start || signsOut || toSite) return 'close'
    return isExternalLink(address) || isAppScheme(url) ? 'external' : plainRule(url)
  }

/** No app is behind these. */
const unsafeSchemes = ['javascript:', 'file:', 'content:', 'data:']

/**
 * A payment ends when its page comes back to the site, or to one of the addresses that the gateway has named. Apps to pay
 * with open in its place.
 */
export const paymentPageRule = (siteAddress: string, ...endings: string[]): NavigationRule => {
  const ends = [siteAddress && `${siteAddress}deposit-success`, 'lastDirectTransfer', brand.paymentExit, ...endings]
    .map((end) => end.trim())
    .filter(Boolean)
  return (address) => {
    const url = parse(address)
    // An `intent:` address is as safe as the address that it opens.
    const opened = parse(appAddress(address))
    if (!url || !opened) return 'block'
    if (isWeb(url) && ends.some((end) => address.includes(end))) return 'close'
    return isOfPage(url) || unsafeSchemes.includes(opened.protocol) ? plainRule(url) : 'leave'
  }
}

/** Browsers have a form of their own for addresses of apps: `intent://pay#Intent;scheme=dana;end` is `dana://pay`. */
export function appAddress(address: string): string {
  const [, rest = '', scheme] = /^intent:(.*?)#Intent;.*?scheme=([\w+.-]+);/.exec(address) ?? []
  return scheme ? `${scheme}:${rest}` : address
}

/**
 * Android blocks plain http in the app, and most servers have the same page at https. Only the demo site of a computer has
 * none: it is the site itself, or on this device.
 */
export function secureUrl(url: string, siteUrl: string): string {
  const { host = '', hostname = '' } = parse(url) ?? {}
  const isDemoSite = host === parse(siteUrl)?.host || ['localhost', '127.0.0.1'].includes(hostname)
  return isDemoSite ? url : url.replace(/^http:/i, 'https:')
}

/**
 * The site names a web page by its address, with or without the scheme, or hands over the page itself; a menu may name
 * an app. Undefined for what is none of these.
 */
export function webContentOf(content: string): { address: string } | { html: string } | undefined {
  const text = content.trim()
  if (text === '' || text.includes('<')) return { html: text }
  const url = parse(text)
  if (url && isAppScheme(url)) return { address: text }
  const address = /^https?:/i.test(text) ? text : `https://${text.replace(/^\/+/, '')}`
  return parse(address) && { address }
}
