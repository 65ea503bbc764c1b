import { webContentOf } from './links.ts'
import { record, text } from './read.ts'
import type { CommonViewData } from './siteRecord.ts'

/** An entry that the site adds to the menus. */
export interface CustomMenu {
  title: string
  /** The path of its picture among the site's files; empty without one. */
  picture: string
}

/** Two entries at most: one for a page that the site has written, one for an address. A picture is no must for either. */
export function customMenus(site: CommonViewData): { page?: CustomMenu; link?: CustomLink } {
  const { settings } = site
  const page = { title: settings?.custom_menu_title.trim() ?? '', picture: pictureOf(site, 'custom_menu_logo') }
  const link = customLink(site)
  const isFilled = page.picture !== '' || customPage(site) !== ''
  return {
    ...(settings?.isOnCustomMenu && page.title && isFilled && { page }),
    ...(link && { link })
  }
}

type CustomLink = CustomMenu & { address: string }

/** The second entry. The bottom bar has it too, and draws its own icon there. */
export function customLink(site: CommonViewData): CustomLink | undefined {
  const contents = siteContents(site)
  const link = {
    title: text(contents.custom_menu2_title).trim(),
    picture: pictureOf(site, 'custom_menu2_logo'),
    address: text(contents.custom_menu2_url).trim()
  }
  const leadsSomewhere = link.address !== '' && webContentOf(link.address) !== undefined
  return site.settings?.isOnCustomMenu2 && link.title && leadsSomewhere ? link : undefined
}

function pictureOf(site: CommonViewData, name: string): string {
  const file = text(siteContents(site)[name])
  return file && `/ImageFile/${file}`
}

/** The HTML of the page behind the first entry. */
export const customPage = (site: CommonViewData): string => text(siteContents(site).custom_menu_mobile)

const siteContents = (site: CommonViewData) => record(site.json.website_contents)
