import { webContentOf } from './links.ts'
import { record, text } from './read.ts'
import type { SiteRecord } from './siteRecord.ts'

/** An entry that the site adds to the menus. */
export interface CustomMenu {
  title: string
  /** The path of a picture of the site; empty if there is none. */
  picture: string
}

/** At most two entries: one opens a page that the site has written, the other a link. */
export function customMenus(siteRecord: SiteRecord): { page?: CustomMenu; link?: CustomLink } {
  const { settings } = siteRecord
  const page = { title: settings?.custom_menu_title.trim() ?? '', picture: pictureOf(siteRecord, 'custom_menu_logo') }
  const link = customLink(siteRecord)
  const isFilled = page.picture !== '' || customPage(siteRecord) !== ''
  return {
    ...(settings?.isOnCustomMenu && page.title && isFilled && { page }),
    ...(link && { link })
  }
}

type CustomLink = CustomMenu & { address: string }

/** The second entry. It can also be in the bottom bar. */
export function customLink(siteRecord: SiteRecord): CustomLink | undefined {
  const contents = siteContents(siteRecord)
  const link = {
    title: text(contents.custom_menu2_title).trim(),
    picture: pictureOf(siteRecord, 'custom_menu2_logo'),
    address: text(contents.custom_menu2_url).trim()
  }
  const leadsSomewhere = link.address !== '' && webContentOf(link.address) !== undefined
  return siteRecord.settings?.isOnCustomMenu2 && link.title && leadsSomewhere ? link : undefined
}

function pictureOf(siteRecord: SiteRecord, name: string): string {
  const file = text(siteContents(siteRecord)[name])
  return file && `/ImageFile/${file}`
}

/** The HTML of the page behind the first entry. */
export const customPage = (siteRecord: SiteRecord): string => text(siteContents(siteRecord).custom_menu_mobile)

const siteContents = (siteRecord: SiteRecord) => record(siteRecord.json.website_contents)
