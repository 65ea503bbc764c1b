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
  /** Shows wherever the page does not cover the screen, whatever the theme says. */
  colourBehindPage?: string
  lotteryResultsInMenu?: true
  /** Players see their transactions, and not what they have bet. */
  hidesGameStatement?: true
  /** New players find a field for each way to reach them, and need not choose one first. */
  allContactFields?: true
  /** Only players of the site can complain, and they choose a reason. */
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
