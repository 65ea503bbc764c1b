import type { Colours } from '@/theme/variables.ts'

/**
 * `poster` is a picture without a name, and the first six have a name below, each in other colours of the theme. The last
 * three show the logo of the studio: `round` alone, `named` with its name, `wide` as a rectangle.
 */
export type HomeCard = 'hot' | 'new' | 'plain' | 'tile' | 'filled' | 'outlined' | 'poster' | 'round' | 'named' | 'wide'

interface Variant {
  card: HomeCard
  /** Shows the studio beside the name of the game: its logo, or logo and name. */
  studio?: 'logo' | 'named'
  /** The width of a slide, as a share of the row. */
  share: number
  /** A slide has several games, in columns or as a mosaic. */
  group?: { games: number; columns: number | 'mosaic' }
  /** Seconds between two slides. The row is then a loop. */
  autoplay?: number
  arrows?: 'below' | 'beside' | 'title'
  /** How many slides an arrow moves. By default `Carousel` decides. */
  step?: number
  arrowsEnd?: boolean
  /** The background of the row. Without one, the row is as wide as the screen. */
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

const variants = {
  mosaics: {
    card: 'tile',
    share: 1,
    group: { games: 6, columns: 'mosaic' },
    autoplay: 4,
    arrows: 'below',
    arrowsEnd: true,
    frame: 'shine'
  },
  eights: { card: 'hot', share: 1, group: { games: 8, columns: 4 }, autoplay: 5 },
  columns: {
    card: 'plain',
    share: 0.36,
    group: { games: 2, columns: 1 },
    autoplay: 3,
    arrows: 'below',
    frame: 'shine'
  },
  row: { card: 'hot', studio: 'logo', share: 0.31 },
  newRow: { card: 'new', share: 0.31, autoplay: 2.5 },
  plainRow: { card: 'plain', share: 0.31 },
  boxRow: { card: 'hot', studio: 'logo', share: 0.31, autoplay: 2.5, frame: 'winnerBox' },
  newBoxRow: { card: 'new', studio: 'logo', share: 0.31, autoplay: 2.5, frame: 'newBox' },
  boardRow: { card: 'hot', share: 0.31, arrows: 'below', frame: 'board' },
  shineRow: { card: 'hot', share: 0.31, autoplay: 2, arrows: 'below', step: 5, frame: 'shine' },
  boardLogos: { card: 'round', share: 0.25, autoplay: 2, arrows: 'below', step: 5, frame: 'board' },
  frameLogos: { card: 'round', share: 0.25, autoplay: 2.5, frame: 'board' },
  boxLogos: { card: 'round', share: 0.25, autoplay: 2.5, frame: 'box' },
  logos: { card: 'round', share: 0.23, autoplay: 2 },
  studios: { card: 'named', share: 0.3, autoplay: 2 },
  studioLogos: { card: 'wide', share: 0.5, autoplay: 2.5, arrows: 'beside', step: 1, frame: 'studios' },
  posters: { card: 'poster', share: 0.65, autoplay: 2.5 },
  halves: { card: 'filled', studio: 'named', share: 0.5, autoplay: 2.5, frame: 'board' },
  cards: { card: 'tile', share: 0.5, autoplay: 2 },
  outlinedCards: { card: 'outlined', studio: 'logo', share: 0.42, autoplay: 2 },
  large: { card: 'outlined', studio: 'logo', share: 0.6, arrows: 'title' },
  largeMoving: { card: 'outlined', studio: 'logo', share: 0.6, autoplay: 2, arrows: 'title', step: 5 },
  small: { card: 'tile', share: 0.3, arrows: 'below' },
  smallMoving: { card: 'tile', share: 0.3, autoplay: 2, arrows: 'below', step: 5 },
  tiles: { card: 'outlined', studio: 'logo', share: 0.42 },
  newTiles: { card: 'outlined', studio: 'named', share: 0.46 }
} satisfies Record<string, Variant>

export type GamesVariant = keyof typeof variants

export const gamesVariant = (name: GamesVariant): Variant => variants[name]

export const frameColours = (name: keyof typeof frames): Colours => frames[name]
