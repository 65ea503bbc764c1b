/** How one game is drawn: by its picture, with or without its name below, or by the logo of its studio. */
export type HomeCard = 'titled' | 'fresh' | 'plain' | 'plate' | 'band' | 'poster' | 'round' | 'named' | 'wide'

interface Look {
  card: HomeCard
  /** The part of the width that each element takes. */
  share: number
  /** An element is a group of games, in columns or as a mosaic. */
  group?: { games: number; columns: number | 'mosaic' }
  /** Seconds until it moves on by itself. */
  moves?: number
  arrows?: 'below' | 'beside'
  /** What the row stands on; without one it runs from edge to edge. */
  ground?: 'lit' | 'board' | 'dark' | 'light'
}

// Each family of sites shows the same lists in its own way.
const looks = {
  sixes: { card: 'titled', share: 1, group: { games: 6, columns: 3 }, moves: 4, arrows: 'below', ground: 'lit' },
  eights: { card: 'titled', share: 1, group: { games: 8, columns: 4 }, moves: 5 },
  mosaic: { card: 'plate', share: 1, group: { games: 6, columns: 'mosaic' } },
  pairs: { card: 'plate', share: 0.36, group: { games: 2, columns: 1 }, moves: 3, ground: 'lit' },
  row: { card: 'titled', share: 0.31 },
  darkRow: { card: 'titled', share: 0.31, moves: 2.5, ground: 'dark' },
  plainRow: { card: 'plain', share: 0.31 },
  newRow: { card: 'fresh', share: 0.31, moves: 2.5 },
  boardRow: { card: 'titled', share: 0.31, arrows: 'below', ground: 'board' },
  boardLogos: { card: 'round', share: 0.25, moves: 2, arrows: 'below', ground: 'board' },
  logos: { card: 'round', share: 0.23, moves: 2 },
  darkLogos: { card: 'round', share: 0.25, moves: 2.5, ground: 'dark' },
  studios: { card: 'named', share: 0.3, moves: 2 },
  providers: { card: 'wide', share: 0.5, moves: 2.5, arrows: 'beside', ground: 'light' },
  posters: { card: 'poster', share: 0.65, moves: 2.5 },
  bands: { card: 'band', share: 0.42 },
  bigBands: { card: 'band', share: 0.56, moves: 2.5, arrows: 'below' },
  halves: { card: 'plate', share: 0.46, moves: 2 },
  thirds: { card: 'plate', share: 0.31, moves: 2, arrows: 'below' },
  litThirds: { card: 'plate', share: 0.31, moves: 2, arrows: 'below', ground: 'lit' }
} satisfies Record<string, Look>

export type GamesLook = keyof typeof looks

export const gamesLook = (name: GamesLook): Look => looks[name]
