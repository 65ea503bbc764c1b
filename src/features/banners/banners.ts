import { type PageKey, pageNamed } from '@/core/pages.ts'
import { type JsonRecord, list, number, text } from '@/core/read.ts'
import type { SiteRecord } from '@/core/siteRecord.ts'

export interface Banner {
  title: string
  /** A path on the site's file server. */
  picture: string
  link: string
  /** The promotion that opens if there is no link. */
  promotion: string
}

/** In the order of the site, without banners that have neither picture nor title. */
export const siteBanners = (siteRecord: SiteRecord): Banner[] =>
  list(siteRecord.json.babysite_sliding_banners, (json) => {
    const file = text(json.mobilebannerImage) || text(json.bannerImage)
    return {
      title: text(json.bannerTitle),
      picture: file && `/banners/${file.replaceAll(' ', '%20')}`,
      link: text(json.bannerUrl),
      promotion: text(json.promo_redirect_banner_rowId),
      order: number(json.sequence)
    }
  })
    .filter(({ picture, title }) => picture !== '' || title !== '')
    .toSorted((a, b) => a.order - b.order)

export type BannerTarget =
  | { page: PageKey }
  | { promotion: string }
  | { game: { category: string; code: string } }
  | { panel: 'account'; needsPlayer: boolean }
  | { address: string }

/** Undefined for unknown links. An address with another scheme, such as `javascript:`, must never open. */
export function bannerTarget({ link, promotion }: Pick<Banner, 'link' | 'promotion'>): BannerTarget | undefined {
  if (link === '') return promotion === '' ? undefined : { promotion }
  if (/^https?:\/\//.test(link)) return { address: link }
  if (link === '/login' || link === '/profile') return { panel: 'account', needsPlayer: link === '/profile' }
  const known = pageNamed(link)
  if (known) return { page: known }
  const [, category = '', code, more] = link.split('/')
  // `pageNamed` also knows names such as "Deposit", which are not part of an address.
  const page = link.startsWith('/') && category === category.toLowerCase() ? pageNamed(category) : undefined
  if (!page || more !== undefined) return undefined
  return code ? { game: { category, code } } : { page }
}

/** A promotion that the site shows in a dialog over a page. */
export type PopupPromotion = Pick<Banner, 'title' | 'picture' | 'link'>

/** Undefined without a picture. Its address may begin with a placeholder for the file server. */
export function readPopupBanner(json: JsonRecord): PopupPromotion | undefined {
  const picture = text(json.img_type, '1') === '1' ? text(json.image).replace('{{S3_Servername}}', '') : ''
  return picture === '' ? undefined : { title: text(json.name), picture, link: text(json.url) }
}

/** For the deposit and withdrawal pages: a link to the site's promotion page opens the one of the app. */
export function readFundsBanner(json: JsonRecord): PopupPromotion | undefined {
  const banner = readPopupBanner(json)
  return banner && { ...banner, link: banner.link.includes('promotion') ? '/promotion' : banner.link }
}
