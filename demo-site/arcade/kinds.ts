import type { DemoGame } from '../catalogue.ts'
import { playBaccarat } from './rules/baccarat.ts'
import { playReels } from './rules/reels.ts'
import type { Rules } from './rules/round.ts'

export const rulesOf = { reels: playReels, baccarat: playBaccarat } satisfies Record<string, Rules>

export type Kind = keyof typeof rulesOf

const tableGames = ['casino', 'live', 'poker']

/** The type of arcade game that opens for a game of the catalogue. */
export const kindOf = ({ category }: DemoGame): Kind => (tableGames.includes(category) ? 'baccarat' : 'reels')
