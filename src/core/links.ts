// Where a link may lead. Pages of others never reach the app itself, and only known schemes reach the phone.

const appSchemes = ['tel', 'mailto', 'sms', 'whatsapp', 'tg', 'telegram', 'viber', 'zalo', 'line', 'weixin', 'skype']
const serviceSchemes = ['fb', 'facebook', 'instagram', 'twitter', 'linkedin', 'snapchat', 'youtube']
const serviceHosts = ['whatsapp', 'skype', ...serviceSchemes]
const messengerHosts = ['wa.me', 't.me', 'm.me', 'line.me']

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
export function destinationOf(address: string): 'outside' | 'inside' | 'refused' {
  const url = parse(address)
  if (!url || !(isWeb(url) || isAppScheme(url))) return 'refused'
  const download = url.pathname.toLowerCase().endsWith('.apk')
  return isExternalLink(address) || messengerHosts.includes(url.hostname) || download ? 'outside' : 'inside'
}

/** What becomes of an address that a page of others wants to go to. */
export type Decision = 'allow' | 'block' | 'close' | 'outside'

/** `start` is the address with which the page was opened. */
export type NavigationRule = (address: string, start: string) => Decision

/** Links, custom menus and the live chat: only links of other apps leave the page. */
export const linkPageRule: NavigationRule = (address) => {
  const url = parse(address)
  if (!url) return 'block'
  if (isAppScheme(url)) return 'outside'
  return isWeb(url) || ['about:', 'blob:'].includes(url.protocol) ? 'allow' : 'block'
}

/** A game ends when it signs out, comes back to where it began, or returns to the site. */
export const gamePageRule =
  (siteAddress: string): NavigationRule =>
  (address, start) => {
    const url = parse(address)
    if (!url) return 'block'
    const signsOut = url.search === '' && /\/logout2?(\/|$)/.test(url.pathname)
    const toSite = siteAddress !== '' && address.startsWith(siteAddress) && !/lobbyurl|homeurl/.test(address)
    if (address === start || signsOut || toSite) return 'close'
    return isExternalLink(address) ? 'outside' : linkPageRule(address, start)
  }

/** A payment ends when its page comes back to the site, or to one of the addresses that the gateway has named. */
export const paymentPageRule = (siteAddress: string, ...endings: string[]): NavigationRule => {
  const ends = [siteAddress && `${siteAddress}deposit-success`, 'lastDirectTransfer', ...endings]
    .map((end) => end.trim())
    .filter(Boolean)
  return (address, start) => (ends.some((end) => address.includes(end)) ? 'close' : linkPageRule(address, start))
}

/**
 * The site names a web page by its address, with or without the scheme, or hands over the page itself. Undefined for
 * what is neither.
 */
export function webContentOf(content: string): { address: string } | { html: string } | undefined {
  const text = content.trim()
  if (text === '' || text.includes('<')) return { html: text }
  const address = /^https?:/i.test(text) ? text : `https://${text.replace(/^\/+/, '')}`
  return parse(address) && { address }
}
