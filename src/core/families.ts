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

/** Differences between the families of sites. All other code checks these settings, never the name of a family. */
export interface Family {
  home: HomeLayout
  /** For visitors, the top bar has the buttons "Login" and "Join" instead of an icon. */
  joinInTopBar?: true
  /** The colour where the page does not cover the screen, in every theme. */
  colourBehindPage?: string
  lotteryResultsInMenu?: true
  /** The statement has transactions only, no bets. */
  hidesGameStatement?: true
  /** The registration form has a field for every contact channel. Otherwise new players choose one first. */
  allContactFields?: true
  /** A complaint needs the user name or e-mail address of a player, and a reason from a list instead of a subject. */
  complaintsOfPlayersOnly?: true
}

export const families: Record<Merchant, Family> = {
  pellam: { home: 'HotNewGamesLayout', hidesGameStatement: true },
  brannock: { home: 'ProductAdvantagesLayout' },
  merriton: { home: 'LastWinnerLayout', lotteryResultsInMenu: true },
  vesk: { home: 'RecommendedGridLayout', allContactFields: true, complaintsOfPlayersOnly: true },
  corvessa: { home: 'StudioIntroLayout' },
  ardwyn: { home: 'TerpopulerRekomendasiLayout' },
  oradel: { home: 'ProductAdvantagesLayout' },
  quillon: { home: 'TogelTransactionsLayout' },
  wexley: { home: 'JackpotTransactionsLayout' },
  tavrin: { home: 'RecommendPopularLayout' },
  fenmarch: { home: 'TransactionsColumnsLayout' },
  quendle: { home: 'PopularNewGamesLayout' },
  calvory: { home: 'TransactionsRowLayout' },
  hollenbay: { home: 'PagedGamesLayout', joinInTopBar: true, colourBehindPage: '#250006' },
  stavell: { home: 'CategoryTabsLayout' },
  linsmere: { home: 'LatestGamesLayout' },
  marrable: { home: 'TogelInfoCardsLayout' },
  dornick: { home: 'RekomendasiTerpopulerLayout' }
}
