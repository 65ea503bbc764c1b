/** A page that the app can show. `openPage` takes its key; `app/screens.ts` names the screen that draws it. */
export interface Page {
  /** The key of its title in the tables of texts. */
  title: string
  needsPlayer?: true
  /** Pages of one screen take each other's place in the history instead of piling up. */
  screen?: string
  /** What it is opened with is somebody's key: it stays out of the history, and is gone once the page is left. */
  opensWithKey?: true
}

const category = (title: string): Page => ({ title })
const funds = (title: string): Page => ({ title, needsPlayer: true, screen: 'funds' })

export const pages = {
  Home: { title: 'MenuHome' },
  Deposit: funds('MenuDeposit'),
  Withdraw: funds('MenuWithdraw'),
  Transfer: funds('Transfer'),
  History: funds('Statement'),
  'Commission Rebate': funds('commission_rebate'),
  slots: category('slots'),
  lottery: category('lottery'),
  casino: category('casino'),
  live: category('live'),
  p2p: category('p2p'),
  others: category('others'),
  sports: category('sports'),
  rng: category('rng'),
  cockfight: category('cockfight'),
  'fish-hunter': category('fish-hunter'),
  king4d: category('king4d'),
  keno: category('keno'),
  '3d-games': category('3d-games'),
  'e-games': category('e-games'),
  '918KISS': category('918KISS'),
  SlotsProvider: category('slots'),
  FishProvider: category('fish-hunter'),
  gamesBehind: { title: '' },
  game: { title: '', opensWithKey: true },
  Promo: { title: 'Promos' },
  userPromotion: { title: 'MyPromo', needsPlayer: true },
  Register: { title: 'Join' },
  Info: { title: 'MenuInfo' },
  'Contact Us': { title: 'MenuContactUs' },
  Referral: { title: 'MenuReferral' },
  ReferralDetails: { title: 'MenuReferral', needsPlayer: true },
  ReferralActivateForm: { title: 'Referral activation', needsPlayer: true },
  InboxMemo: { title: 'MenuMemo', needsPlayer: true },
  Tutorials: { title: 'Tutorials' },
  downloadPoker: { title: 'Poker app', needsPlayer: true },
  playerReport: { title: 'Player report', needsPlayer: true },
  profile: { title: 'My Account', needsPlayer: true },
  security: { title: 'Security', needsPlayer: true },
  MemberLevelPath: { title: 'Member level', needsPlayer: true },
  ComplaintForm: { title: 'ComplaintForm' },
  'Hasil Togel': { title: 'MenuLotteryResults' },
  LuckyDraw: { title: 'rewards_lucky_draw', needsPlayer: true },
  MegaPrize: { title: 'rewards_mega_prize', needsPlayer: true },
  '/fifa-world-cup': { title: 'fifa_world_cup' },
  fifa_world_cup: { title: 'fifa_world_cup' },
  webviewScreenPath: { title: '' },
  webPage: { title: '' },
  RegisterBank: { title: 'Register bank account', needsPlayer: true },
  ForgotResetPassword: { title: 'forgotPassword', opensWithKey: true },
  Password: { title: 'Change password', needsPlayer: true },
  getPhoneNumber: { title: 'Update your details', needsPlayer: true },
  ChangeUsernamePath: { title: 'Change user name', needsPlayer: true },
  ResetPasswordPath: { title: 'Reset password', needsPlayer: true },
  kit: { title: 'Building blocks' }
} satisfies Record<string, Page>

export type PageKey = keyof typeof pages

export const pageOf = (key: PageKey): Page => pages[key]

const otherNames: Record<string, PageKey> = { 'Live Casino': 'casino', Poker: 'p2p', poker: 'p2p' }

/** The page that the site or an address names, if there is one. */
export const pageKeyOf = (name: string): PageKey | undefined =>
  otherNames[name] ?? (Object.hasOwn(pages, name) ? (name as PageKey) : undefined)
