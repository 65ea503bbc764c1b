import { customLink } from '@/core/customMenus.ts'
import type { SiteRecord } from '@/core/siteRecord.ts'
import type { MenuEntry } from './menus.ts'

/** Not in `menus.ts`, because the other menus load after the first screen. */
export function bottomMenu(siteRecord: SiteRecord, signedIn: boolean): MenuEntry[] {
  const home: MenuEntry = { title: 'MenuHome', icon: 'home', page: 'home' }
  const chat: MenuEntry = { title: 'LiveChat', icon: 'chat', panel: 'chat' }
  const link = siteRecord.settings?.isMobileBottomBarExternalLink ? customLink(siteRecord) : undefined
  const external: MenuEntry | undefined = link && {
    title: { literal: link.title },
    icon: 'external',
    webPage: link.address
  }
  if (!signedIn)
    return [home, { title: 'Promos', icon: 'promotion', page: 'promotions' }, ...(external ? [external] : []), chat]
  return [
    home,
    { title: 'MyPromo', icon: 'promotion', page: 'myPromotion' },
    { title: 'MenuFunds', icon: 'funds', panel: 'funds' },
    external || { title: 'MenuMemo', icon: 'inbox', page: 'inbox' },
    chat
  ]
}
