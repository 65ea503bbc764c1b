import type { HomeLayout } from '@/core/families.ts'
import type { Colours } from '@/theme/variables.ts'
import type { HomeRow } from './Row.tsx'

interface Layout {
  rows: HomeRow[]
  titles: { variant: 'plain' | 'gradient' | 'bar' | 'edge'; colours: Colours }
}

const top: HomeRow[] = [
  { part: 'BannerCarousel' },
  { part: 'Ticker' },
  { part: 'SignInBar' },
  { part: 'CategoryStrip' }
]

const gradientTitles: Layout['titles'] = {
  variant: 'gradient',
  colours: { 'title-gradient': ['colorDashboardHeaderText', 'colorDashBoardGamesHeader'] }
}
const plainTitles: Layout['titles'] = { variant: 'plain', colours: { title: 'colorDashBoardGamesHeader' } }

/** The rows of the home page from top to bottom. `HomeEnd` follows in every layout. */
export const layouts: Record<HomeLayout, Layout> = {
  RecommendPopularLayout: {
    titles: {
      variant: 'gradient',
      colours: { 'title-gradient': ['colorDashboardTitleText', 'colorDashBoardGamesHeader'] }
    },
    rows: [
      ...top,
      { part: 'Games', list: 'recommendedGames', title: 'Recommend Games', variant: 'mosaics' },
      { part: 'Games', list: 'hotGames', title: 'Popular Games', variant: 'mosaics' },
      { part: 'LastTransactions', variant: 'withdrawals' },
      { part: 'Jackpot' },
      { part: 'InfoCards', variant: 'pictures' },
      { part: 'Service', times: 'refillBars', counters: 'all', contacts: 'grid' }
    ]
  },
  TogelInfoCardsLayout: {
    titles: gradientTitles,
    rows: [
      ...top,
      { part: 'LotteryResults', variant: 'centred' },
      { part: 'GameTabs', variant: 'text' },
      { part: 'LastTransactions', variant: 'boxes' },
      { part: 'Jackpot' },
      { part: 'InfoCards', variant: 'named' },
      { part: 'Service', times: 'halfRings', contacts: 'grid', topics: 'buttons' }
    ]
  },
  JackpotTransactionsLayout: {
    titles: {
      variant: 'bar',
      colours: { 'title-bar': ['colorTitleContainerBg', 'colorGradientTitle'], 'on-title-bar': 'colorTitleText' }
    },
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'LastTransactions', variant: 'deposits' },
      { part: 'LastTransactions', variant: 'withdrawals' },
      { part: 'Games', list: 'recommendedGames', title: 'Recommended Games', variant: 'boardLogos' },
      { part: 'Games', list: 'hotGames', title: 'Popular Games', variant: 'boardRow' },
      { part: 'Service', times: 'rings', counters: 'users', contacts: 'grid', topics: 'buttons' }
    ]
  },
  PopularNewGamesLayout: {
    titles: {
      variant: 'bar',
      colours: {
        'title-bar': 'colorTitleContainerBg',
        'on-title-bar': ['colorTitleText', 'colorDashBoardGamesHeader']
      }
    },
    rows: [
      ...top,
      { part: 'Games', list: 'hotGames', title: 'Popular games', variant: 'eights' },
      { part: 'Games', list: 'newGames', title: 'New games', variant: 'newRow' },
      { part: 'LastTransactions', variant: 'stripes' },
      { part: 'Jackpot' },
      { part: 'InfoCards', title: 'TOP PROMOTION', variant: 'pictures' },
      { part: 'Service', times: 'bars', contacts: 'wide' },
      { part: 'Service', topics: 'buttons' }
    ]
  },
  RecommendedGridLayout: {
    titles: gradientTitles,
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'Games', list: 'recommendedGames', title: 'hotProvider', variant: 'logos' },
      { part: 'Games', list: 'hotGames', title: 'Hot Games', variant: 'posters' },
      { part: 'LastTransactions', variant: 'pairs' },
      { part: 'InfoCards', title: 'TOP PROMOTION', variant: 'pictures' },
      { part: 'Service', counters: 'allKnown' },
      { part: 'Service', times: 'bars', contacts: 'grid' },
      { part: 'Service', topics: 'buttons' }
    ]
  },
  RekomendasiTerpopulerLayout: {
    titles: { variant: 'plain', colours: { title: ['colorDashboardTitleText', 'colorDashBoardGamesHeader'] } },
    rows: [
      ...top,
      {
        part: 'Games',
        list: 'recommendedGames',
        title: 'REKOMENDASI',
        subtitle: 'Recommend Games',
        variant: 'largeMoving'
      },
      { part: 'Games', list: 'hotGames', title: 'GAME TERPOPULER', subtitle: 'Popular Games', variant: 'large' },
      { part: 'LastTransactions', variant: 'lastWithdraw' },
      { part: 'Jackpot' },
      { part: 'Service', times: 'rings', contacts: 'grid', topics: 'arrows' },
      { part: 'InfoCards', variant: 'pictures' }
    ]
  },
  TerpopulerRekomendasiLayout: {
    titles: { variant: 'bar', colours: { 'title-bar': 'colorTitleContainerBg', 'on-title-bar': 'colorTitleText' } },
    rows: [
      ...top,
      { part: 'Games', list: 'hotGames', title: 'Game Terpopuler', variant: 'halves' },
      { part: 'Games', list: 'recommendedGames', title: 'Rekomendasi', variant: 'frameLogos' },
      { part: 'InfoCards', variant: 'namedTwice' },
      { part: 'LastTransactions', variant: 'withdrawals' },
      { part: 'LastTransactions', variant: 'deposits' },
      { part: 'Jackpot' },
      { part: 'Service', times: 'slimBars', contacts: 'grid', topics: 'buttons' }
    ]
  },
  TransactionsColumnsLayout: {
    titles: { variant: 'plain', colours: { title: ['colorMainTitle', 'colorDashBoardGamesHeader'] } },
    rows: [
      ...top,
      {
        part: 'Games',
        list: 'recommendedGames',
        title: 'REKOMENDASI',
        subtitle: 'Recommend Games',
        variant: 'smallMoving'
      },
      { part: 'Games', list: 'hotGames', title: 'GAME TERPOPULER', subtitle: 'Popular Games', variant: 'small' },
      { part: 'Jackpot' },
      { part: 'LastTransactions', variant: 'columns' },
      { part: 'InfoCards', variant: 'namedTwice' },
      { part: 'Service', times: 'rings', contacts: 'grid', topics: 'buttons' }
    ]
  },
  StudioIntroLayout: {
    titles: gradientTitles,
    rows: [
      ...top,
      { part: 'StudioIntro' },
      { part: 'GamesCount' },
      { part: 'Jackpot' },
      { part: 'LastTransactions', variant: 'topPlayer' }
    ]
  },
  ProductAdvantagesLayout: {
    titles: plainTitles,
    rows: [
      { part: 'BannerCarousel' },
      { part: 'SignInBar' },
      { part: 'Ticker', variant: 'row' },
      { part: 'CategoryStrip' },
      { part: 'Jackpot' },
      { part: 'CategoryRows' },
      { part: 'LastTransactions', variant: 'deposits' },
      { part: 'LastTransactions', variant: 'withdrawals' },
      { part: 'LongTimes' },
      { part: 'ProductAdvantages' },
      { part: 'InfoBullets' },
      { part: 'Contacts', variant: 'tiles', title: 'memberServiceText' }
    ]
  },
  TogelTransactionsLayout: {
    titles: gradientTitles,
    rows: [
      ...top,
      { part: 'GameTabs', variant: 'chips' },
      { part: 'LotteryResults', variant: 'centred' },
      { part: 'LastTransactions', variant: 'deposits' },
      { part: 'LastTransactions', variant: 'withdrawals' },
      { part: 'Jackpot' },
      { part: 'InfoCards', variant: 'row' },
      { part: 'Service', times: 'bars' },
      { part: 'Service', contacts: 'wide' },
      { part: 'Service', topics: 'buttons' }
    ]
  },
  CategoryTabsLayout: {
    titles: gradientTitles,
    rows: [
      ...top,
      { part: 'GameTabs', variant: 'slanted' },
      { part: 'Jackpot' },
      { part: 'LastTransactions', variant: 'columns' },
      { part: 'Service', times: 'rings', contacts: 'grid', topics: 'arrows' },
      { part: 'InfoCards', variant: 'boxed' }
    ]
  },
  HotNewGamesLayout: {
    titles: plainTitles,
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'LotteryResults' },
      { part: 'Games', list: 'hotGames', title: 'Hot Games', variant: 'row' },
      { part: 'Games', list: 'newGames', title: 'New Games', variant: 'row' },
      { part: 'LastTransactions', variant: 'pillPairs' },
      { part: 'Service', times: 'bars', contacts: 'grid', topics: 'buttons' }
    ]
  },
  LastWinnerLayout: {
    titles: {
      variant: 'edge',
      colours: {
        'title-bar': ['colorHkgbBgGradient', 'colorHkgbBg'],
        'on-title-bar': 'colorMainTitle',
        bar: 'colorSideBorder'
      }
    },
    rows: [
      ...top,
      { part: 'LastTransactions', variant: 'winners' },
      { part: 'Games', list: 'recommendedGames', title: 'Recommend Games', variant: 'boxLogos' },
      { part: 'Games', list: 'hotGames', variant: 'boxRow' },
      { part: 'Games', list: 'newGames', title: 'New Games', variant: 'newBoxRow' },
      { part: 'InfoCards', title: 'Welcome Bonus', variant: 'bonus' },
      {
        part: 'Service',
        title: 'Service Advantages',
        times: 'slimBars',
        transactions: true,
        contacts: 'grid',
        topics: 'buttons'
      }
    ]
  },
  PagedGamesLayout: {
    titles: plainTitles,
    rows: [
      { part: 'CategoryStrip' },
      { part: 'BannerCarousel' },
      { part: 'Games', list: 'recommendedGames', variant: 'studioLogos' },
      { part: 'Ticker', variant: 'low' },
      { part: 'GameBrowser' },
      { part: 'JoinJackpot' }
    ]
  },
  TransactionsRowLayout: {
    titles: {
      variant: 'bar',
      colours: { 'title-bar': ['colorTitle', 'colorGradientTitle'], 'on-title-bar': 'colorDashboardHeaderText' }
    },
    rows: [
      ...top,
      { part: 'GameTabs', variant: 'themed' },
      { part: 'LastTransactions', variant: 'deposits' },
      { part: 'LastTransactions', variant: 'withdrawals' },
      { part: 'InfoCards', variant: 'named' },
      { part: 'Service', times: 'bareBars', contacts: 'grid' },
      { part: 'Service', topics: 'buttons' }
    ]
  },
  LatestGamesLayout: {
    titles: { variant: 'plain', colours: { title: 'colorGameScreenHeader' } },
    rows: [
      ...top,
      { part: 'Games', list: 'recommendedGames', title: 'Rekomendasi', variant: 'tiles' },
      { part: 'Games', list: 'newGames', title: 'Latest Games', variant: 'newTiles' },
      { part: 'InfoCards', variant: 'row' },
      { part: 'Service', title: 'Fast Transaction', times: 'fast' },
      { part: 'Service', contacts: 'compact' },
      { part: 'Service', topics: 'buttons' },
      { part: 'LastTransactions', variant: 'topPlayers' }
    ]
  }
}
