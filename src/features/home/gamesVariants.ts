import type { Colours } from '@/theme/variables.ts'

/** How one game is drawn: by its picture, with or without its name below, or by the logo of its studio. */
export type HomeCard = 'titled' | 'fresh' | 'plain' | 'plate' | 'deck' | 'band' | 'poster' | 'round' | 'named' | 'wide'

interface Variant {
  card: HomeCard
  /** Who made the game, beside its name: by the logo alone, or in words too. */
  studio?: 'logo' | 'named'
  /** The part of the width that each element takes. */
  share: number
  /** An element is a group of games, in columns or as a mosaic. */
  group?: { games: number; columns: number | 'mosaic' }
  /** Seconds until the row, then a loop, moves on by itself. */
  autoplay?: number
  arrows?: 'below' | 'beside' | 'title'
  /** How many slides an arrow moves, if not as many as `Carousel` chooses. */
  step?: number
  arrowsEnd?: boolean
  /** What the row stands on; without one it runs from edge to edge. */
  frame?: keyof typeof frames
}

const frames = {
  shine: { background: 'colorDepositWithdrawBgGradinet' },
  board: { background: 'colorRecommendedGamesBgGradient' },
  box: { background: ['colorRecommendedGamesBg', 'colorHkgbBg'] },
  winnerBox: { background: ['colorLastWinnerContainerBgGradient', 'colorHkgbBg'] },
  newBox: { background: 'colorHkgbBg' },
  studios: { background: 'colorDashboardProviderContainer', tab: 'colorDashboardMenuArrowIcon' }
} satisfies Record<string, Colours>

// Each family of sites shows the same lists in its own way.
const variants = {
  mosaics: {
    card: 'plate',
    share: 1,
    group: { games: 6, columns: 'mosaic' },
    autoplay: 4,
    arrows: 'below',
    arrowsEnd: true,
    frame: 'shine'
  },
  eights: { card: 'titled', share: 1, group: { games: 8, columns: 4 }, autoplay: 5 },
  columns: {
    card: 'plain',
    share: 0.36,
    group: { games: 2, columns: 1 },
    autoplay: 3,
    arrows: 'below',
    frame: 'shine'
  },
  row: { card: 'titled', studio: 'logo', share: 0.31 },
  newRow: { card: 'fresh', share: 0.31, autoplay: 2.5 },
  plainRow: { card: 'plain', share: 0.31 },
  boxRow: { card: 'titled', studio: 'logo', share: 0.31, autoplay: 2.5, frame: 'winnerBox' },
  newBoxRow: { card: 'fresh', studio: 'logo', share: 0.31, autoplay: 2.5, frame: 'newBox' },
  boardRow: { card: 'titled', share: 0.31, arrows: 'below', frame: 'board' },
  shineRow: { card: 'titled', share: 0.31, autoplay: 2, arrows: 'below', step: 5, frame: 'shine' },
  boardLogos: { card: 'round', share: 0.25, autoplay: 2, arrows: 'below', step: 5, frame: 'board' },
  frameLogos: { card: 'round', share: 0.25, autoplay: 2.5, frame: 'board' },
  boxLogos: { card: 'round', share: 0.25, autoplay: 2.5, frame: 'box' },
  logos: { card: 'round', share: 0.23, autoplay: 2 },
  studios: { card: 'named', share: 0.3, autoplay: 2 },
  studioLogos: { card: 'wide', share: 0.5, autoplay: 2.5, arrows: 'beside', step: 1, frame: 'studios' },
  posters: { card: 'poster', share: 0.65, autoplay: 2.5 },
  halves: { card: 'deck', studio: 'named', share: 0.5, autoplay: 2.5, frame: 'board' },
  cards: { card: 'plate', share: 0.5, autoplay: 2 },
  bandCards: { card: 'band', studio: 'logo', share: 0.42, autoplay: 2 },
  large: { card: 'band', studio: 'logo', share: 0.6, arrows: 'title' },
  largeMoving: { card: 'band', studio: 'logo', share: 0.6, autoplay: 2, arrows: 'title', step: 5 },
  small: { card: 'plate', share: 0.3, arrows: 'below' },
  smallMoving: { card: 'plate', share: 0.3, autoplay: 2, arrows: 'below', step: 5 },
  tiles: { card: 'band', studio: 'logo', share: 0.42 },
  newTiles: { card: 'band', studio: 'named', share: 0.46 }
} satisfies Record<string, Variant>

export type GamesVariant = keyof typeof variants

export const gamesVariant = (name: GamesVariant): Variant => variants[name]

export const frameColours = (name: keyof typeof frames): Colours => frames[name]
