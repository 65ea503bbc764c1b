import { entryOf, text } from '@/core/read.ts'
import type { TextKey } from '@/locales/keys.ts'
import emptyBox from './art/empty-box.svg'
import goldCoin from './art/gold-coin.svg'
import silverCoin from './art/silver-coin.svg'
import ticket from './art/ticket.svg'
import wheel from './art/wheel.svg'

// The reward of a check-in day or of a wheel segment.

export type RewardKind = 'silver' | 'gold' | 'spin' | 'ticket' | 'empty'

export interface Reward {
  kind: RewardKind
  amount: number
}

export const rewardKinds: Record<RewardKind, { label: TextKey; picture: string }> = {
  silver: { label: 'Silver Coin', picture: silverCoin },
  gold: { label: 'Gold Coin', picture: goldCoin },
  spin: { label: 'Spin Wheel', picture: wheel },
  ticket: { label: 'Lucky Draw Ticket', picture: ticket },
  empty: { label: 'No items', picture: emptyBox }
}

const kindsByName: Record<string, RewardKind> = {
  'silver coin': 'silver',
  'gold coin': 'gold',
  'spin wheel': 'spin',
  'lucky draw ticket': 'ticket',
  ticket: 'ticket'
}

/** An unknown name stands for no reward. */
export const kindNamed = (name: unknown): RewardKind => entryOf(kindsByName, text(name).toLowerCase()) ?? 'empty'
