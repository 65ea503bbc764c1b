import type { Colours } from '@/theme/variables.ts'

/** How one game is drawn: by its picture, with or without its name below, or by the logo of its studio. */
export type HomeCard = 'titled' | 'fresh' | 'plain' | 'plate' | 'deck' | 'band' | 'poster' | 'round' | 'named' | 'wide'

interface Look {
  card: HomeCard
  /** Who made the game, beside its name: by the logo alone, or in words too. */
  studio?: 'logo' | 'named'
  /** The part of the width that each element takes. */
  share: number
  /** An element is a group of games, in columns or as a mosaic. */
  group?: { games: number; columns: number | 'mosaic' }
  /** Seconds until it moves on by itself. */
  moves?: number
  arrows?: 'below' | 'beside'
  /** What the row stands on; without one it runs from edge to edge. */
  frame?: keyof typeof frames
}

const frames = {
  shine: { ground: 'colorDepositWithdrawBgGradinet' },
  board: { ground: 'colorRecommendedGamesBgGradient' },
  box: { ground: ['colorRecommendedGamesBg', 'colorHkgbBg'] },
  winnerBox: { ground: ['colorLastWinnerContainerBgGradient', 'colorHkgbBg'] },
  newBox: { ground: 'colorHkgbBg' },
  studios: { ground: 'colorDashboardProviderContainer', tab: 'colorDashboardMenuArrowIcon' }
} satisfies Record<string, Colours>

// Each family of sites shows the same lists in its own way.
const looks = {
  mosaics: {
    card: 'plate',
    share: 1,
    group: { games: 6, columns: 'mosaic' },
    moves: 4,
    arrows: 'below',
    frame: 'shine'
  },
  eights: { card: 'titled', share: 1, group: { games: 8, columns: 4 }, moves: 5 },
  columns: { card: 'plain', share: 0.36, group: { games: 2, columns: 1 }, moves: 3, arrows: 'below', frame: 'shine' },
  row: { card: 'titled', studio: 'logo', share: 0.31 },
  newRow: { card: 'fresh', share: 0.31, moves: 2.5 },
  plainRow: { card: 'plain', share: 0.31 },
  boxRow: { card: 'titled', studio: 'logo', share: 0.31, moves: 2.5, frame: 'winnerBox' },
  newBoxRow: { card: 'fresh', studio: 'logo', share: 0.31, moves: 2.5, frame: 'newBox' },
  boardRow: { card: 'titled', share: 0.31, arrows: 'below', frame: 'board' },
  shineRow: { card: 'titled', share: 0.31, moves: 2, arrows: 'below', frame: 'shine' },
  boardLogos: { card: 'round', share: 0.25, moves: 2, arrows: 'below', frame: 'board' },
  frameLogos: { card: 'round', share: 0.25, moves: 2.5, frame: 'board' },
  boxLogos: { card: 'round', share: 0.25, moves: 2.5, frame: 'box' },
  logos: { card: 'round', share: 0.23, moves: 2 },
  studios: { card: 'named', share: 0.3, moves: 2 },
  studioLogos: { card: 'wide', share: 0.5, moves: 2.5, arrows: 'beside', frame: 'studios' },
  posters: { card: 'poster', share: 0.65, moves: 2.5 },
  halves: { card: 'deck', studio: 'named', share: 0.5, moves: 2.5, frame: 'board' },
  cards: { card: 'plate', share: 0.5, moves: 2 },
  bandCards: { card: 'band', studio: 'logo', share: 0.42, moves: 2 },
  large: { card: 'band', studio: 'logo', share: 0.6, arrows: 'below' },
  largeMoving: { card: 'band', studio: 'logo', share: 0.6, moves: 2, arrows: 'below' },
  small: { card: 'plate', share: 0.3, arrows: 'below' },
  smallMoving: { card: 'plate', share: 0.3, moves: 2, arrows: 'below' },
  tiles: { card: 'band', studio: 'logo', share: 0.42 },
  newTiles: { card: 'band', studio: 'named', share: 0.46 }
} satisfies Record<string, Look>

export type GamesLook = keyof typeof looks

export const gamesLook = (name: GamesLook): Look => looks[name]

export const frameColours = (name: keyof typeof frames): Colours => frames[name]
