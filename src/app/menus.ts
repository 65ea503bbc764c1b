import { type CategoryIcon, siteCategories, tournament } from '@/core/categories.ts'
import { withScheme } from '@/core/contactLinks.ts'
import { customMenus } from '@/core/customMenus.ts'
import type { Family } from '@/core/families.ts'
import type { PageKey } from '@/core/pages.ts'
import type { SiteRecord } from '@/core/siteRecord.ts'
import type { UiText } from '@/locales/keys.ts'

// The entries of all menus except the bottom bar, and their order. Both depend on the site.

type MenuIcon =
  | 'chat'
  | 'collapse'
  | 'complaint'
  | 'deposit'
  | 'funds'
  | 'games'
  | 'home'
  | 'inbox'
  | 'info'
  | 'language'
  | 'luckyDraw'
  | 'megaPrize'
  | 'external'
  | 'promotion'
  | 'rebate'
  | 'referral'
  | 'reward'
  | 'statement'
  | 'support'
  | 'telegram'
  | 'withdraw'

export type MenuGroup = 'funds' | 'games' | 'rewards'

/** An entry has one action at most. Without one, it only closes the menu. */
export interface MenuEntry {
  title: UiText
  icon: MenuIcon | CategoryIcon
  /** The path of a picture of the site that replaces the icon. */
  picture?: string
  badge?: 'HOT' | 'New'
  page?: PageKey
  /** Opens a column with more entries beside the menu. */
  group?: MenuGroup
  panel?: 'language' | 'funds' | 'chat'
  /** An address that opens inside the app. */
  webPage?: string
  /** An address that opens in the browser or in another app. */
  external?: string
}

const entry = (title: UiText, icon: MenuEntry['icon'], more: Partial<MenuEntry> = {}): MenuEntry => ({
  title,
  icon,
  ...more
})

export function sideMenu(siteRecord: SiteRecord, family: Family, signedIn: boolean): MenuEntry[] {
  const { settings } = siteRecord
  const custom = customMenus(siteRecord)
  const menu = [
    entry('MenuHome', 'home', { page: 'home' }),
    entry('MenuFunds', 'funds', { group: 'funds' }),
    entry('MenuGames', 'games', { group: 'games' }),
    entry('Promos', 'promotion', { page: 'promotions' }),
    !settings?.isOffReferralMenu && entry('MenuReferral', 'referral', { page: 'referral' }),
    custom.page &&
      entry({ literal: custom.page.title }, 'external', { picture: custom.page.picture, page: 'customPage' }),
    custom.link &&
      entry({ literal: custom.link.title }, 'external', { picture: custom.link.picture, webPage: custom.link.address }),
    family.lotteryResultsInMenu && entry('MenuLotteryResults', 'lottery', { page: 'lotteryResults' }),
    entry('MenuInfo', 'info', { page: 'information' }),
    entry('MenuContactUs', 'support', { page: 'contact' }),
    entry('MenuLanguage', 'language', { panel: 'language' }),
    siteRecord.showComplaintForm && entry('ComplaintForm', 'complaint', { page: 'complaint' }),
    entry('Close menu', 'collapse')
  ].filter((each) => typeof each === 'object')
  // These entries have a fixed position, whichever others the menu has.
  if (siteRecord.luckyDraw || siteRecord.megaPrize) {
    menu.splice(1, 0, entry('MenuReward', 'reward', { picture: '/assets/imgs/rewards/gift.gif', group: 'rewards' }))
  }
  if (settings?.fifa_worldcup_page_enabled) {
    menu.splice(1, 0, entry('fifa_world_cup', 'tournament', { picture: tournament.picture, page: 'tournament' }))
  }
  if (siteRecord.telegramBot)
    menu.splice(3, 0, entry('play_in_telegram', 'telegram', { external: withScheme(siteRecord.telegramBot) }))
  return signedIn ? menu : menu.filter(({ group }) => group === undefined || group === 'games')
}

/** For the popover of the bottom bar. The funds column of the side menu has them too. */
export const fundsShortcuts: MenuEntry[] = [
  entry('MenuDeposit', 'deposit', { page: 'deposit' }),
  entry('MenuWithdraw', 'withdraw', { page: 'withdraw' }),
  entry('Statement', 'statement', { page: 'history' })
]

export const fundsMenu = ({ showCommissionRebate, settings }: SiteRecord): MenuEntry[] => [
  ...fundsShortcuts,
  ...(showCommissionRebate ? [entry('commission_rebate', 'rebate', { page: 'commissionRebate' })] : []),
  ...(settings?.isOffReferralMenu === false ? [entry('MenuReferral', 'referral', { page: 'downline' })] : [])
]

export const rewardsMenu = ({ luckyDraw, megaPrize }: SiteRecord): MenuEntry[] => [
  ...(luckyDraw ? [entry('rewards_lucky_draw', 'luckyDraw', { page: 'luckyDraw' })] : []),
  ...(megaPrize ? [entry('rewards_mega_prize', 'megaPrize', { page: 'megaPrize' })] : [])
]

/** The columns that open beside the side menu. */
export const columns: Record<MenuGroup, (siteRecord: SiteRecord) => MenuEntry[]> = {
  funds: fundsMenu,
  games: siteCategories,
  rewards: rewardsMenu
}
