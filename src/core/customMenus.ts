import { webContentOf } from './links.ts'
import { record, text } from './read.ts'
import type { CommonViewData } from './siteRecord.ts'

/** An entry that the site adds to the menus. */
export interface CustomMenu {
  title: string
  /** The path of its picture among the site's files. */
  picture: string
}

/** Two entries at most: one for a page that the site has written, one for an address. Half-filled ones are left out. */
export function customMenus(site: CommonViewData): { page?: CustomMenu; link?: CustomMenu & { address: string } } {
  const { settings } = site
  const contents = siteContents(site)
  const picture = (file: unknown) => (text(file) ? `/ImageFile/${text(file)}` : '')
  const page = { title: settings?.custom_menu_title.trim() ?? '', picture: picture(contents.custom_menu_logo) }
  const link = {
    title: text(contents.custom_menu2_title).trim(),
    picture: picture(contents.custom_menu2_logo),
    address: text(contents.custom_menu2_url).trim()
  }
  return {
    ...(settings?.isOnCustomMenu && page.title && page.picture && { page }),
    ...(settings?.isOnCustomMenu2 &&
      link.title &&
      link.picture &&
      link.address &&
      webContentOf(link.address) && { link })
  }
}

/** The HTML of the page behind the first entry. */
export const customPage = (site: CommonViewData): string => text(siteContents(site).custom_menu_mobile)

const siteContents = (site: CommonViewData) => record(site.json.website_contents)
