import type { HomeLayout } from '@/core/families.ts'
import type { Colours } from '@/theme/variables.ts'
import type { HomeRow } from './Row.tsx'

interface Layout {
  rows: HomeRow[]
  /** How the titles look here, and the keys that colour them. */
  titles: { look: 'plain' | 'painted' | 'bar' | 'edge'; colours: Colours }
}

const top: HomeRow[] = [
  { part: 'BannerCarousel' },
  { part: 'Ticker' },
  { part: 'SignInBar' },
  { part: 'CategoryStrip' }
]

const painted: Layout['titles'] = {
  look: 'painted',
  colours: { 'title-gradient': ['colorDashboardHeaderText', 'colorDashBoardGamesHeader'] }
}
const plain: Layout['titles'] = { look: 'plain', colours: { title: 'colorDashBoardGamesHeader' } }

/** What stands on the home screen of each kind of site, from top to bottom. Below it all have the same end. */
export const layouts: Record<HomeLayout, Layout> = {
  RecommendPopularLayout: {
    titles: {
      look: 'painted',
      colours: { 'title-gradient': ['colorDashboardTitleText', 'colorDashBoardGamesHeader'] }
    },
    rows: [
      ...top,
      { part: 'Games', list: 'recommendedGames', title: 'Recommend Games', look: 'mosaics' },
      { part: 'Games', list: 'hotGames', title: 'Popular Games', look: 'mosaics' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'Jackpot' },
      { part: 'InfoCards', look: 'pictures' },
      { part: 'Service', times: 'refillBars', counters: 'all', contacts: 'grid' }
    ]
  },
  TogelInfoCardsLayout: {
    titles: painted,
    rows: [
      ...top,
      { part: 'LotteryResults', look: 'centred' },
      { part: 'GameTabs', look: 'text' },
      { part: 'LastTransactions', look: 'boxes' },
      { part: 'Jackpot' },
      { part: 'InfoCards', look: 'named' },
      { part: 'Service', times: 'halfRings', contacts: 'grid', topics: 'buttons' }
    ]
  },
  JackpotTransactionsLayout: {
    titles: {
      look: 'bar',
      colours: { 'title-bar': ['colorTitleContainerBg', 'colorGradientTitle'], 'on-title-bar': 'colorTitleText' }
    },
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'Games', list: 'recommendedGames', title: 'Recommended Games', look: 'boardLogos' },
      { part: 'Games', list: 'hotGames', title: 'Popular Games', look: 'boardRow' },
      { part: 'Service', times: 'rings', counters: 'users', contacts: 'grid', topics: 'buttons' }
    ]
  },
  PopularNewGamesLayout: {
    titles: {
      look: 'bar',
      colours: {
        'title-bar': 'colorTitleContainerBg',
        'on-title-bar': ['colorTitleText', 'colorDashBoardGamesHeader']
      }
    },
    rows: [
      ...top,
      { part: 'Games', list: 'hotGames', title: 'Popular games', look: 'eights' },
      { part: 'Games', list: 'newGames', title: 'New games', look: 'newRow' },
      { part: 'LastTransactions', look: 'stripes' },
      { part: 'Jackpot' },
      { part: 'InfoCards', title: 'TOP PROMOTION', look: 'pictures' },
      { part: 'Service', times: 'bars', contacts: 'wide' },
      { part: 'Service', topics: 'buttons' }
    ]
  },
  RecommendedGridLayout: {
    titles: painted,
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'Games', list: 'recommendedGames', title: 'hotProvider', look: 'logos' },
      { part: 'Games', list: 'hotGames', title: 'Hot Games', look: 'posters' },
      { part: 'LastTransactions', look: 'pairs' },
      { part: 'InfoCards', title: 'TOP PROMOTION', look: 'pictures' },
      { part: 'Service', counters: 'allKnown' },
      { part: 'Service', times: 'bars', contacts: 'grid' },
      { part: 'Service', topics: 'buttons' }
    ]
  },
  RekomendasiTerpopulerLayout: {
    titles: { look: 'plain', colours: { title: ['colorDashboardTitleText', 'colorDashBoardGamesHeader'] } },
    rows: [
      ...top,
      {
        part: 'Games',
        list: 'recommendedGames',
        title: 'REKOMENDASI',
        subtitle: 'Recommend Games',
        look: 'largeMoving'
      },
      { part: 'Games', list: 'hotGames', title: 'GAME TERPOPULER', subtitle: 'Popular Games', look: 'large' },
      { part: 'LastTransactions', look: 'lastWithdraw' },
      { part: 'Jackpot' },
      { part: 'Service', times: 'rings', contacts: 'grid', topics: 'arrows' },
      { part: 'InfoCards', look: 'pictures' }
    ]
  },
  TerpopulerRekomendasiLayout: {
    titles: { look: 'bar', colours: { 'title-bar': 'colorTitleContainerBg', 'on-title-bar': 'colorTitleText' } },
    rows: [
      ...top,
      { part: 'Games', list: 'hotGames', title: 'Game Terpopuler', look: 'halves' },
      { part: 'Games', list: 'recommendedGames', title: 'Rekomendasi', look: 'frameLogos' },
      { part: 'InfoCards', look: 'namedTwice' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'Jackpot' },
      { part: 'Service', times: 'slimBars', contacts: 'grid', topics: 'buttons' }
    ]
  },
  TransactionsColumnsLayout: {
    titles: { look: 'plain', colours: { title: ['colorMainTitle', 'colorDashBoardGamesHeader'] } },
    rows: [
      ...top,
      {
        part: 'Games',
        list: 'recommendedGames',
        title: 'REKOMENDASI',
        subtitle: 'Recommend Games',
        look: 'smallMoving'
      },
      { part: 'Games', list: 'hotGames', title: 'GAME TERPOPULER', subtitle: 'Popular Games', look: 'small' },
      { part: 'Jackpot' },
      { part: 'LastTransactions', look: 'columns' },
      { part: 'InfoCards', look: 'namedTwice' },
      { part: 'Service', times: 'rings', contacts: 'grid', topics: 'buttons' }
    ]
  },
  StudioIntroLayout: {
    titles: painted,
    rows: [
      ...top,
      { part: 'StudioIntro' },
      { part: 'GamesCount' },
      { part: 'Jackpot' },
      { part: 'LastTransactions', look: 'topPlayer' }
    ]
  },
  ProductAdvantagesLayout: {
    titles: plain,
    rows: [
      { part: 'BannerCarousel' },
      { part: 'SignInBar' },
      { part: 'Ticker', look: 'row' },
      { part: 'CategoryStrip' },
      { part: 'Jackpot' },
      { part: 'CategoryRows' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'LongTimes' },
      { part: 'ProductAdvantages' },
      { part: 'InfoBullets' },
      { part: 'Contacts', look: 'tiles', title: 'memberServiceText' }
    ]
  },
  TogelTransactionsLayout: {
    titles: painted,
    rows: [
      ...top,
      { part: 'GameTabs', look: 'chips' },
      { part: 'LotteryResults', look: 'centred' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'Jackpot' },
      { part: 'InfoCards', look: 'row' },
      { part: 'Service', times: 'bars' },
      { part: 'Service', contacts: 'wide' },
      { part: 'Service', topics: 'buttons' }
    ]
  },
  CategoryTabsLayout: {
    titles: painted,
    rows: [
      ...top,
      { part: 'GameTabs', look: 'slanted' },
      { part: 'Jackpot' },
      { part: 'LastTransactions', look: 'columns' },
      { part: 'Service', times: 'rings', contacts: 'grid', topics: 'arrows' },
      { part: 'InfoCards', look: 'boxed' }
    ]
  },
  HotNewGamesLayout: {
    titles: plain,
    rows: [
      ...top,
      { part: 'Jackpot' },
      { part: 'LotteryResults' },
      { part: 'Games', list: 'hotGames', title: 'Hot Games', look: 'row' },
      { part: 'Games', list: 'newGames', title: 'New Games', look: 'row' },
      { part: 'LastTransactions', look: 'pillPairs' },
      { part: 'Service', times: 'bars', contacts: 'grid', topics: 'buttons' }
    ]
  },
  LastWinnerLayout: {
    titles: {
      look: 'edge',
      colours: {
        'title-bar': ['colorHkgbBgGradient', 'colorHkgbBg'],
        'on-title-bar': 'colorMainTitle',
        bar: 'colorSideBorder'
      }
    },
    rows: [
      ...top,
      { part: 'LastTransactions', look: 'winners' },
      { part: 'Games', list: 'recommendedGames', title: 'Recommend Games', look: 'boxLogos' },
      { part: 'Games', list: 'hotGames', look: 'boxRow' },
      { part: 'Games', list: 'newGames', title: 'New Games', look: 'newBoxRow' },
      { part: 'InfoCards', title: 'Welcome Bonus', look: 'bonus' },
      { part: 'Service', title: 'Service Advantages', times: 'slimBars', contacts: 'grid', topics: 'buttons' }
    ]
  },
  PagedGamesLayout: {
    titles: plain,
    rows: [
      { part: 'CategoryStrip' },
      { part: 'BannerCarousel' },
      { part: 'Games', list: 'recommendedGames', look: 'studioLogos' },
      { part: 'Ticker', look: 'low' },
      { part: 'GameBrowser' },
      { part: 'JoinJackpot' }
    ]
  },
  TransactionsRowLayout: {
    titles: {
      look: 'bar',
      colours: { 'title-bar': ['colorTitle', 'colorGradientTitle'], 'on-title-bar': 'colorDashboardHeaderText' }
    },
    rows: [
      ...top,
      { part: 'GameTabs', look: 'themed' },
      { part: 'LastTransactions', look: 'deposits' },
      { part: 'LastTransactions', look: 'withdrawals' },
      { part: 'InfoCards', look: 'named' },
      { part: 'Service', times: 'bareBars', contacts: 'grid' },
      { part: 'Service', topics: 'buttons' }
    ]
  },
  LatestGamesLayout: {
    titles: { look: 'plain', colours: { title: 'colorGameScreenHeader' } },
    rows: [
      ...top,
      { part: 'Games', list: 'recommendedGames', title: 'Rekomendasi', look: 'tiles' },
      { part: 'Games', list: 'newGames', title: 'Latest Games', look: 'newTiles' },
      { part: 'InfoCards', look: 'row' },
      { part: 'Service', title: 'Fast Transaction', times: 'fast' },
      { part: 'Service', contacts: 'compact' },
      { part: 'Service', topics: 'buttons' },
      { part: 'LastTransactions', look: 'topPlayers' }
    ]
  }
}
