import type { Merchant } from './merchants.ts'

export type HomeLayout =
  | 'CategoryTabsLayout'
  | 'HotNewGamesLayout'
  | 'JackpotTransactionsLayout'
  | 'LastWinnerLayout'
  | 'LatestGamesLayout'
  | 'PagedGamesLayout'
  | 'PopularNewGamesLayout'
  | 'ProductAdvantagesLayout'
  | 'RecommendPopularLayout'
  | 'RecommendedGridLayout'
  | 'RekomendasiTerpopulerLayout'
  | 'StudioIntroLayout'
  | 'TerpopulerRekomendasiLayout'
  | 'TogelInfoCardsLayout'
  | 'TogelTransactionsLayout'
  | 'TransactionsColumnsLayout'
  | 'TransactionsRowLayout'

/** What the sites of one family have and others do not. Nothing else may ask for a family's name. */
export interface Family {
  /** The arrangement of the home screen. */
  home: HomeLayout
  /** Visitors find "Login" and "Join" in the top bar. */
  joinInTopBar?: true
  lotteryResultsInMenu?: true
  /** Only players of the site can complain, and they choose a reason. */
  complaintsOfPlayersOnly?: true
}

export const families: Record<Merchant, Family> = {
  pellam: { home: 'JackpotTransactionsLayout' },
  brannock: { home: 'RecommendPopularLayout' },
  merriton: { home: 'PopularNewGamesLayout' },
  vesk: { home: 'RecommendedGridLayout', complaintsOfPlayersOnly: true },
  corvessa: { home: 'LatestGamesLayout' },
  ardwyn: { home: 'RekomendasiTerpopulerLayout' },
  oradel: { home: 'TerpopulerRekomendasiLayout' },
  quillon: { home: 'HotNewGamesLayout' },
  wexley: { home: 'LastWinnerLayout' },
  tavrin: { home: 'ProductAdvantagesLayout' },
  fenmarch: { home: 'TogelInfoCardsLayout', lotteryResultsInMenu: true },
  quendle: { home: 'TogelTransactionsLayout' },
  calvory: { home: 'CategoryTabsLayout' },
  hollenbay: { home: 'PagedGamesLayout', joinInTopBar: true },
  stavell: { home: 'StudioIntroLayout' },
  linsmere: { home: 'TransactionsRowLayout' },
  marrable: { home: 'TransactionsColumnsLayout' },
  dornick: { home: 'RecommendPopularLayout' }
}
