import type { PageKey, ScreenArgs } from '@/core/pages.ts'
import type { LazyComponent } from '@/ui/Lazy.tsx'

/** The page is passed along because one screen can render several pages. */
type Screen<Key extends PageKey> = LazyComponent<{ page: Key; args: ScreenArgs<Key> }>

const funds = () => import('./FundsPage.tsx')
const category = () => import('@/features/games/CategoryPage.tsx')
const forcedPassword = () => import('@/features/auth/ForcedPasswordPage.tsx')
const studio = () => import('@/features/games/StudioPage.tsx')

/** Players usually open one of these first, so they are loaded in advance. */
export const likelyNext = [category, studio]

// Each screen is loaded when it first opens. Only the home page is part of the first bundle.
export const screens: { [Key in Exclude<PageKey, 'home' | 'kit'>]: Screen<Key> } & { kit?: Screen<'kit'> } = {
  deposit: funds,
  withdraw: funds,
  transfer: funds,
  history: funds,
  commissionRebate: funds,
  depositTo: () => import('@/features/deposit/DepositToPage.tsx'),
  depositBy: () => import('@/features/deposit/gateway/DepositByPage.tsx'),
  tutorials: () => import('@/features/deposit/tutorial/TutorialPage.tsx'),
  slots: category,
  lottery: category,
  casino: category,
  live: category,
  p2p: category,
  others: category,
  sports: category,
  rng: category,
  cockfight: category,
  'fish-hunter': category,
  king4d: category,
  keno: category,
  '3d-games': category,
  'e-games': category,
  slotStudios: studio,
  fishStudios: studio,
  '918KISS': () => import('@/features/clients/SlotClientPage.tsx'),
  pokerApp: () => import('@/features/clients/PokerClientPage.tsx'),
  moreGames: () => import('@/features/games/SubGamesPage.tsx'),
  promotions: () => import('@/features/promotions/PromotionsPage.tsx'),
  myPromotion: () => import('@/features/promotions/MyPromotionsPage.tsx'),
  luckyDraw: () => import('@/features/rewards/luckyDraw/LuckyDrawPage.tsx'),
  megaPrize: () => import('@/features/rewards/megaPrize/MegaPrizePage.tsx'),
  pastWinners: () => import('@/features/rewards/luckyDraw/PastWinnersPage.tsx'),
  howToGetGoldCoins: () => import('@/features/rewards/megaPrize/HowToGetGoldCoinsPage.tsx'),
  deliverPrize: () => import('@/features/rewards/delivery/DeliverPrizePage.tsx'),
  deliveryAddresses: () => import('@/features/rewards/delivery/DeliveryAddressBookPage.tsx'),
  deliveryAddress: () => import('@/features/rewards/delivery/DeliveryAddressFormPage.tsx'),
  lotteryResults: () => import('@/features/lottery/LotteryResultsPage.tsx'),
  resetPassword: () => import('@/features/auth/ResetPasswordPage.tsx'),
  choosePassword: forcedPassword,
  renewPassword: forcedPassword,
  chooseUserName: () => import('@/features/auth/NewUserNamePage.tsx'),
  updateDetails: () => import('@/features/auth/UpdateDetailsPage.tsx'),
  register: () => import('@/features/register/RegisterPage.tsx'),
  registerBank: () => import('@/features/bankAccounts/RegisterBankPage.tsx'),
  referral: () => import('@/features/referral/ReferralPage.tsx'),
  downline: () => import('@/features/referral/DownlinePage.tsx'),
  activateReferral: () => import('@/features/referral/ActivateReferralPage.tsx'),
  memberLevel: () => import('@/features/member/MemberLevelPage.tsx'),
  twoFactor: () => import('@/features/auth/TwoFactorPage.tsx'),
  playerReport: () => import('@/features/history/BetReportPage.tsx'),
  inbox: () => import('@/features/inbox/InboxPage.tsx'),
  contact: () => import('@/features/contact/ContactPage.tsx'),
  complaint: () => import('@/features/complaint/ComplaintPage.tsx'),
  tournament: () => import('@/features/tournament/TournamentPage.tsx'),
  groupStage: () => import('@/features/tournament/GroupStagePage.tsx'),
  information: () => import('@/features/information/InformationPage.tsx'),
  customPage: () => import('./CustomPage.tsx'),
  ...(import.meta.env.DEV && { kit: () => import('@/ui/kit/KitPage.tsx') })
}
