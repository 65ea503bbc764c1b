import type { TextKey } from '@/locales/keys.ts'

/** A page of the app. `openPage` takes its key; `app/screens.ts` has the component that renders it. */
interface PageEntry {
  /** Undefined if the title depends on the content of the page. */
  title?: TextKey
  needsPlayer?: true
  /** Pages with the same screen replace each other in the history. */
  screen?: string
  /**
   * There is no way back to the page, for example after a registration: the next one replaces it in the history. If a page is
   * named, only that one does.
   */
  replacedByNext?: true | 'transfer'
  /** The arguments contain a token. They stay out of the history, and are gone once the player has left the page. */
  hasSecretArgs?: true
  /** Without arguments the page has nothing to show. Its address contains none, so it leads to the home page. */
  needsArgs?: true
}

const funds = (title: TextKey): PageEntry => ({ title, needsPlayer: true, screen: 'funds' })

const table = {
  home: { title: 'MenuHome' },
  deposit: funds('MenuDeposit'),
  depositTo: { title: 'Deposit to an account', needsPlayer: true },
  depositBy: { title: 'Deposit online', needsPlayer: true, replacedByNext: 'transfer' },
  withdraw: funds('MenuWithdraw'),
  transfer: funds('MenuDirectTransfer'),
  history: funds('Statement'),
  commissionRebate: funds('commission_rebate'),
  slots: { title: 'slots' },
  lottery: { title: 'lottery' },
  casino: { title: 'casino' },
  live: { title: 'live' },
  p2p: { title: 'p2p' },
  others: { title: 'others' },
  sports: { title: 'sports' },
  rng: { title: 'rng' },
  cockfight: { title: 'cockfight' },
  'fish-hunter': { title: 'fish-hunter' },
  king4d: { title: 'king4d' },
  keno: { title: 'keno' },
  '3d-games': { title: '3d-games' },
  'e-games': { title: 'e-games' },
  '918KISS': { title: '918KISS' },
  slotStudios: { title: 'slotProvidersHead' },
  fishStudios: { title: 'fishHuntingProviders' },
  moreGames: { needsArgs: true },
  promotions: { title: 'Promos' },
  myPromotion: { title: 'My promotions', needsPlayer: true },
  register: { title: 'Join', replacedByNext: true },
  information: { title: 'MenuInfo' },
  contact: { title: 'MenuContactUs' },
  referral: { title: 'MenuReferral' },
  downline: { title: 'Downline', needsPlayer: true },
  activateReferral: { title: 'Referral activation', needsPlayer: true },
  inbox: { title: 'MenuMemo', needsPlayer: true },
  tutorials: { title: 'Tutorials' },
  pokerApp: { title: 'Poker app', needsPlayer: true },
  playerReport: { title: 'Player report', needsPlayer: true },
  twoFactor: { title: 'Security', needsPlayer: true },
  memberLevel: { title: 'Member level', needsPlayer: true },
  complaint: { title: 'ComplaintForm' },
  lotteryResults: { title: 'MenuLotteryResults' },
  luckyDraw: { title: 'rewards_lucky_draw', needsPlayer: true },
  megaPrize: { title: 'rewards_mega_prize', needsPlayer: true },
  pastWinners: { title: 'rewards_past_winner_title', needsPlayer: true },
  howToGetGoldCoins: { title: 'rewards_how_to_get_gold_coins', needsPlayer: true },
  deliverPrize: { title: 'rewards_deliver_prize_title', needsPlayer: true },
  deliveryAddresses: { title: 'rewards_delivery_details', needsPlayer: true },
  deliveryAddress: { title: 'rewards_edit_delivery_details', needsPlayer: true },
  tournament: { title: 'fifa_world_cup' },
  groupStage: { title: 'group_stage' },
  customPage: {},
  registerBank: { title: 'Register bank account', needsPlayer: true },
  resetPassword: { title: 'forgotPassword', hasSecretArgs: true },
  renewPassword: { title: 'Change password', needsPlayer: true },
  updateDetails: { title: 'Update your details', needsPlayer: true },
  chooseUserName: { title: 'Change user name', needsPlayer: true },
  choosePassword: { title: 'Reset password', needsPlayer: true },
  kit: {}
} satisfies Record<string, PageEntry>

export type PageKey = keyof typeof table

export const pages: Record<PageKey, PageEntry> = table

/** The arguments of pages. Pages that are not listed have none. */
interface Args {
  /** The site's id of the account to pay into. */
  depositTo: { account: string }
  /** The app's id of the payment gateway. */
  depositBy: { gateway: string }
  slotStudios: StudioArgs
  fishStudios: StudioArgs
  moreGames: { name: string; category: string; brand: string }
  promotions: { promotion?: string }
  myPromotion: { tab?: string }
  luckyDraw: { tab?: 'ticket' | 'howToWin' | 'prizes' }
  megaPrize: { tab?: 'prizes' | 'redemption' }
  deliverPrize: PrizeArgs
  deliveryAddresses: PrizeArgs
  deliveryAddress: PrizeArgs & { address?: string }
  /** The path of a topic, and the section that is open. */
  information: { topic?: string; section?: number }
  inbox: { tab?: 'messages' | 'announcements' }
  resetPassword: { mobile: string; token: string }
  history: StatementArgs
  playerReport: BetsArgs
}

/** The search of the player. With "back" from a row of the statement, the same search shows again. */
export interface StatementArgs {
  kind?: 'games' | 'transactions'
  /** ISO times. */
  from?: string
  to?: string
  /** When the player searched. It makes the same search, done again, fetch new data. */
  requestedAt?: number
}

/** A row of the game statement, whose bets the page lists. Times and category are in the site's format. */
export interface BetsArgs {
  from: string
  until: string
  category: string
  name: string
  firstDay: string
  lastDay: string
}

interface PrizeArgs {
  programme: 'lucky-draw' | 'mega-prize'
  /** The id of the player's prize. Directly after the prize was taken, its id in the catalogue. */
  prize: string
}

interface StudioArgs {
  studio?: string
  /** The game that comes first in the list. */
  game?: string
}

export type ArgsOf<Key extends PageKey> = Key extends keyof Args ? Args[Key] : undefined

/** The arguments of `openPage` after the page's key. */
export type OpenPageArgs<Key extends PageKey> = Key extends keyof Args
  ? Partial<Args[Key]> extends Args[Key]
    ? [args?: Args[Key]]
    : [args: Args[Key]]
  : []

/** The arguments that a screen gets. A page that is opened by its address has none, so most are optional. */
export type ScreenArgs<Key extends PageKey> = (typeof table)[Key] extends { needsArgs: true }
  ? ArgsOf<Key>
  : Partial<ArgsOf<Key>>

/** The names that the site uses for pages, for example in banners and messages. */
const siteNames: Record<string, PageKey> = {
  '/': 'home',
  Home: 'home',
  Deposit: 'deposit',
  Withdraw: 'withdraw',
  History: 'history',
  '/promotion': 'promotions',
  Promo: 'promotions',
  '/contact-us': 'contact',
  '/register': 'register',
  '/referral': 'referral',
  '/referral-downline': 'downline',
  '/info': 'information',
  '/memo': 'inbox',
  memo: 'inbox',
  InboxMemo: 'inbox',
  sys_memo: 'inbox',
  '/member-level': 'memberLevel',
  '/fifa-world-cup': 'groupStage',
  fifa_world_cup: 'tournament',
  downloadPoker: 'pokerApp',
  'Live Casino': 'casino',
  Poker: 'p2p',
  poker: 'p2p'
}

/** The page with a name from the site or from an address. */
export const pageNamed = (name: string): PageKey | undefined => {
  if (Object.hasOwn(siteNames, name)) return siteNames[name]
  // The page with all components of `src/ui` exists only during development.
  if (name === 'kit' && !import.meta.env.DEV) return undefined
  return Object.hasOwn(pages, name) ? (name as PageKey) : undefined
}
