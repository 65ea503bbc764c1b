import type { Game } from '@/core/game.ts'
import type { PageKey } from '@/core/pages.ts'
import type { TextKey } from '@/locales/keys.ts'

/** In two categories an entry of the catalogue is a studio, and a page of its own shows the studio's games. */
export interface StudioKind {
  category: 'slots' | 'fish-hunter'
  page: PageKey
  title: TextKey
  /** Studios without a list of games: their lobby opens at once. */
  lobbies: string[]
  /** Logos that lie elsewhere, by the studio's slug. */
  logos: Record<string, string>
  /** Studios whose logo moves. */
  moving: string[]
  /** Whether studios are marked as hot or new. */
  marked: boolean
}

const logos = {
  pgsoft: '/images/pgsoft.gif?v=0.2',
  'pragmatic-play': '/images/ppslot.gif?v=1.0',
  'virtual-sport': '/images/ppslot.gif?v=1.0',
  'pragmatic-classic': '/images/ppslot_classic.gif?v=1.0',
  jili: '/images/jili.gif'
}

const slots: StudioKind = {
  category: 'slots',
  page: 'slotStudios',
  title: 'slotProvidersHead',
  lobbies: ['simpleplay', 'realtime-gaming'],
  logos: { ...logos, sigma: '/images/sigmagaming_slot.gif' },
  moving: ['fastspin', 'spadegaming', 'booongo'],
  marked: true
}

const fishing: StudioKind = {
  category: 'fish-hunter',
  page: 'fishStudios',
  title: 'fishHuntingProviders',
  lobbies: ['simpleplay', 'realtime-gaming', 'sbo'],
  logos,
  moving: ['fastspin_fishing'],
  marked: false
}

export const studioKind = (category: string): StudioKind | undefined =>
  [slots, fishing].find((kind) => kind.category === category)

export const studioKindOfPage = (page: PageKey): StudioKind => (page === fishing.page ? fishing : slots)

export function studioLogo({ logos, moving }: StudioKind, { brandSlug, code }: Game): string {
  const ending = moving.includes(brandSlug) ? 'gif' : 'png'
  return logos[brandSlug] ?? `/assets/imgs/game_logos/100x70/${code}.${ending}`
}
