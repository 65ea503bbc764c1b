import type { DemoGame } from '../catalogue.ts'
import { playBaccarat } from './rules/baccarat.ts'
import { playHunt } from './rules/hunt.ts'
import { playLottery } from './rules/lottery.ts'
import { playPenalty } from './rules/penalty.ts'
import { playReels } from './rules/reels.ts'
import { playRoulette } from './rules/roulette.ts'
import type { Rules } from './rules/round.ts'

/** The rocket's rounds take time, so they have a file of their own. */
export const rulesOf = {
  reels: playReels,
  roulette: playRoulette,
  baccarat: playBaccarat,
  hunt: playHunt,
  lottery: playLottery,
  penalty: playPenalty
} satisfies Record<string, Rules>

export type Kind = keyof typeof rulesOf | 'rocket'

const byCategory: Record<string, Kind> = {
  casino: 'baccarat',
  live: 'roulette',
  poker: 'baccarat',
  'fish-hunter': 'hunt',
  rng: 'rocket',
  'e-games': 'rocket',
  '3d-games': 'rocket',
  sports: 'penalty',
  lottery: 'lottery',
  keno: 'lottery'
}

/** Which of the arcade's games is behind a game of the catalogue. */
export function kindOf({ name, category }: DemoGame): Kind {
  if (/roulette|wheel/i.test(name)) return 'roulette'
  if (/penalty/i.test(name)) return 'penalty'
  return byCategory[category] ?? 'reels'
}
