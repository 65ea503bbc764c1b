import { type CategoryIcon, siteCategories, tournament } from './categories.ts'
import { customMenus } from './customMenus.ts'
import type { Family } from './families.ts'
import type { PageKey } from './pages.ts'
import type { CommonViewData } from './siteRecord.ts'

// What the menus around a page offer. Which entries a site has, and where they stand, is decided here alone.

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
  | 'outside'
  | 'promotion'
  | 'rebate'
  | 'referral'
  | 'reward'
  | 'statement'
  | 'support'
  | 'telegram'
  | 'withdraw'

export type MenuGroup = 'funds' | 'games' | 'rewards'

/** An entry does one thing; one without any only closes its menu. */
export interface MenuEntry {
  /** The key of its text, or the text itself where the site has written it. */
  title: string
  icon: MenuIcon | CategoryIcon
  /** The path of a picture of the site that takes the icon's place. */
  picture?: string
  badge?: 'HOT' | 'New'
  page?: PageKey
  /** Opens a column of further entries beside the menu. */
  group?: MenuGroup
  panel?: 'language' | 'funds' | 'chat'
  /** An address that opens inside the app. */
  webPage?: string
  /** An address that is handed to the phone. */
  outside?: string
}

const entry = (title: string, icon: MenuEntry['icon'], does: Partial<MenuEntry> = {}): MenuEntry => ({
  title,
  icon,
  ...does
})

/** The side menu, from top to bottom. */
export function sideMenu(site: CommonViewData, family: Family, signedIn: boolean): MenuEntry[] {
  const { settings } = site
  const custom = customMenus(site)
  const menu = [
    entry('MenuHome', 'home', { page: 'Home' }),
    entry('MenuFunds', 'funds', { group: 'funds' }),
    entry('MenuGames', 'games', { group: 'games' }),
    entry('MyPromo', 'promotion', { page: 'Promo' }),
    !settings?.isOffReferralMenu && entry('MenuReferral', 'referral', { page: 'Referral' }),
    custom.page && entry(custom.page.title, 'outside', { picture: custom.page.picture, page: 'webviewScreenPath' }),
    custom.link && entry(custom.link.title, 'outside', { picture: custom.link.picture, webPage: custom.link.address }),
    family.lotteryResultsInMenu && entry('MenuLotteryResults', 'lottery', { page: 'Hasil Togel' }),
    entry('MenuInfo', 'info', { page: 'Info' }),
    entry('MenuContactUs', 'support', { page: 'Contact Us' }),
    entry('MenuLanguage', 'language', { panel: 'language' }),
    site.showComplaintForm && entry('ComplaintForm', 'complaint', { page: 'ComplaintForm' }),
    entry('Close menu', 'collapse')
  ].filter((each) => typeof each === 'object')
  // The site's extras have their places by number, whatever else is there.
  if (site.luckyDraw || site.megaPrize) {
    menu.splice(1, 0, entry('MenuReward', 'reward', { picture: '/assets/imgs/rewards/gift.gif', group: 'rewards' }))
  }
  if (settings?.fifa_worldcup_page_enabled) {
    menu.splice(1, 0, entry('fifa_world_cup', 'tournament', { picture: tournament.picture, page: 'fifa_world_cup' }))
  }
  if (site.telegramBot) menu.splice(3, 0, entry('play_in_telegram', 'telegram', { outside: site.telegramBot }))
  return signedIn ? menu : menu.filter(({ group }) => group === undefined || group === 'games')
}

/** The ways to move money: the shortcuts of the bottom bar, and the funds column of the side menu, which has more. */
export const fundsShortcuts: MenuEntry[] = [
  entry('MenuDeposit', 'deposit', { page: 'Deposit' }),
  entry('MenuWithdraw', 'withdraw', { page: 'Withdraw' }),
  entry('Statement', 'statement', { page: 'History' })
]

export const fundsMenu = ({ showCommissionRebate, settings }: CommonViewData): MenuEntry[] => [
  ...fundsShortcuts,
  ...(showCommissionRebate ? [entry('commission_rebate', 'rebate', { page: 'Commission Rebate' })] : []),
  ...(settings?.isOffReferralMenu === false ? [entry('MenuReferral', 'referral', { page: 'ReferralDetails' })] : [])
]

export const rewardsMenu = ({ luckyDraw, megaPrize }: CommonViewData): MenuEntry[] => [
  ...(luckyDraw ? [entry('rewards_lucky_draw', 'luckyDraw', { page: 'LuckyDraw' })] : []),
  ...(megaPrize ? [entry('rewards_mega_prize', 'megaPrize', { page: 'MegaPrize' })] : [])
]

/** The columns that open beside the side menu. */
export const columns: Record<MenuGroup, (site: CommonViewData) => MenuEntry[]> = {
  funds: fundsMenu,
  games: siteCategories,
  rewards: rewardsMenu
}

/** The bottom bar, from left to right. */
export function bottomMenu(site: CommonViewData, signedIn: boolean): MenuEntry[] {
  const home = entry('MenuHome', 'home', { page: 'Home' })
  const chat = entry('LiveChat', 'chat', { panel: 'chat' })
  const { link } = customMenus(site)
  const outside =
    site.settings?.isMobileBottomBarExternalLink && link && entry(link.title, 'outside', { webPage: link.address })
  if (!signedIn) return [home, entry('Promos', 'promotion', { page: 'Promo' }), ...(outside ? [outside] : []), chat]
  return [
    home,
    entry('MyPromo', 'promotion', { page: 'userPromotion' }),
    entry('MenuFunds', 'funds', { panel: 'funds' }),
    outside || entry('MenuMemo', 'inbox', { page: 'InboxMemo' }),
    chat
  ]
}
