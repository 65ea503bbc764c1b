import type { HomeLayout } from '@/core/families.ts'
import type { HomeRow } from './Row.tsx'

interface Layout {
  rows: HomeRow[]
  /** How titles look here. */
  titles?: 'gold' | 'shine' | 'bar' | 'edge'
}

const top: HomeRow[] = [
  { part: 'BannerCarousel' },
  { part: 'Ticker' },
  { part: 'SignInBar' },
  { part: 'CategoryStrip' }
]

/** What stands on the home screen of each kind of site, from top to bottom. */
export const layouts: Record<HomeLayout, Layout> = {
  RecommendPopularLayout: {
    titles: 'gold',
    rows: [
      ...top,
      { part: 'Games', list: 'recommendedGames', title: 'Recommend Games', look: 'sixes' },
      { part: 'Games', list: 'hotGames', title: 'Popular Games', look: 'sixes' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'Jackpot' }
    ]
  },
  TogelInfoCardsLayout: {
    rows: [
      ...top,
      { part: 'LotteryResults' },
      { part: 'GameTabs', look: 'text' },
      { part: 'LastTransactions', look: 'tabs' },
      { part: 'Jackpot' }
    ]
  },
  JackpotTransactionsLayout: {
    titles: 'bar',
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'Games', list: 'recommendedGames', title: 'Recommended Games', look: 'boardLogos' },
      { part: 'Games', list: 'hotGames', title: 'Popular Games', look: 'boardRow' }
    ]
  },
  PopularNewGamesLayout: {
    titles: 'bar',
    rows: [
      ...top,
      { part: 'Games', list: 'hotGames', title: 'Popular games', look: 'eights' },
      { part: 'Games', list: 'newGames', title: 'New games', look: 'newRow' },
      { part: 'LastTransactions', look: 'tabs' },
      { part: 'Jackpot' }
    ]
  },
  RecommendedGridLayout: {
    titles: 'shine',
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'Games', list: 'recommendedGames', title: 'hotProvider', look: 'logos' },
      { part: 'Games', list: 'hotGames', title: 'Hot Games', look: 'posters' },
      { part: 'LastTransactions', look: 'pairs' },
      { part: 'SiteCounters' }
    ]
  },
  RekomendasiTerpopulerLayout: {
    rows: [
      ...top,
      { part: 'Games', list: 'recommendedGames', title: 'REKOMENDASI', subtitle: 'Recommend Games', look: 'thirds' },
      { part: 'Games', list: 'hotGames', title: 'GAME TERPOPULER', subtitle: 'Popular Games', look: 'plainRow' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'Jackpot' }
    ]
  },
  TerpopulerRekomendasiLayout: {
    titles: 'bar',
    rows: [
      ...top,
      { part: 'Games', list: 'hotGames', title: 'Game Terpopuler', look: 'halves' },
      { part: 'Games', list: 'recommendedGames', title: 'Rekomendasi', look: 'boardLogos' },
      { part: 'LastTransactions', look: 'column' },
      { part: 'Jackpot' }
    ]
  },
  TransactionsColumnsLayout: {
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'LastTransactions', look: 'columns' },
      { part: 'Games', list: 'recommendedGames', title: 'REKOMENDASI', subtitle: 'Recommend Games', look: 'bigBands' },
      { part: 'Games', list: 'hotGames', title: 'GAME TERPOPULER', subtitle: 'Popular Games', look: 'bands' }
    ]
  },
  StudioIntroLayout: {
    titles: 'shine',
    rows: [
      ...top,
      { part: 'Games', list: 'hotGames', title: 'From The Best Games Studios', look: 'studios' },
      { part: 'Jackpot' },
      { part: 'TopPlayers' }
    ]
  },
  ProductAdvantagesLayout: {
    rows: [
      { part: 'BannerCarousel' },
      { part: 'SignInBar' },
      { part: 'Ticker', look: 'row' },
      { part: 'CategoryStrip' },
      { part: 'Jackpot' },
      { part: 'CategoryRows' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'InfoTopics' }
    ]
  },
  TogelTransactionsLayout: {
    rows: [
      ...top,
      { part: 'GameTabs', look: 'chips' },
      { part: 'LotteryResults', look: 'centred' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'Jackpot' },
      { part: 'Games', list: 'newGames', title: 'New Games', look: 'mosaic' }
    ]
  },
  CategoryTabsLayout: {
    rows: [
      ...top,
      { part: 'GameTabs', look: 'themed' },
      { part: 'Jackpot' },
      { part: 'LastTransactions', look: 'columns' }
    ]
  },
  HotNewGamesLayout: {
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'LotteryResults' },
      { part: 'Games', list: 'hotGames', title: 'Hot Games', look: 'row' },
      { part: 'Games', list: 'newGames', title: 'New Games', look: 'row' },
      { part: 'LastTransactions', look: 'pairs' }
    ]
  },
  LastWinnerLayout: {
    titles: 'edge',
    rows: [
      ...top,
      { part: 'LastTransactions', look: 'winners' },
      { part: 'Games', list: 'recommendedGames', title: 'Recommend Games', look: 'darkLogos' },
      { part: 'Games', list: 'hotGames', look: 'darkRow' },
      { part: 'Games', list: 'newGames', title: 'New Games', look: 'newRow' }
    ]
  },
  PagedGamesLayout: {
    rows: [
      { part: 'CategoryStrip' },
      { part: 'BannerCarousel' },
      { part: 'Games', list: 'recommendedGames', look: 'providers' },
      { part: 'Ticker' },
      { part: 'GameBrowser' },
      { part: 'JoinJackpot' }
    ]
  },
  TransactionsRowLayout: {
    rows: [
      ...top,
      { part: 'GameTabs', look: 'toggle' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'RecentTransactions' }
    ]
  },
  LatestGamesLayout: {
    rows: [
      ...top,
      { part: 'Games', list: 'recommendedGames', title: 'Rekomendasi', look: 'bands' },
      { part: 'Games', list: 'newGames', title: 'Latest Games', look: 'bigBands' },
      { part: 'TopPlayers' }
    ]
  }
}
