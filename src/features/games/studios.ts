import type { Game } from '@/core/game.ts'
import type { PageKey } from '@/core/pages.ts'
import type { TextKey } from '@/locales/keys.ts'

/** A category whose catalogue entries are studios. Each studio has a page with its games. */
export interface StudioKind {
  category: 'slots' | 'fish-hunter'
  page: PageKey
  title: TextKey
  /** Studios without a list of games. A tap opens their lobby. */
  lobbies: string[]
  /** Paths of logos that are not in the usual folder, by the studio's slug. */
  logos: Record<string, string>
  /** Studios with an animated logo. */
  animated: string[]
  /** Whether studios have the badges "hot" and "new". */
  hasBadges: boolean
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
  animated: ['fastspin', 'spadegaming', 'booongo'],
  hasBadges: true
}

const fishing: StudioKind = {
  category: 'fish-hunter',
  page: 'fishStudios',
  title: 'fishHuntingProviders',
  lobbies: ['simpleplay', 'realtime-gaming', 'sbo'],
  logos,
  animated: ['fastspin_fishing'],
  hasBadges: false
}

export const studioKind = (category: string): StudioKind | undefined =>
  [slots, fishing].find((kind) => kind.category === category)

export const studioKindOfPage = (page: PageKey): StudioKind => (page === fishing.page ? fishing : slots)

export function studioLogo({ logos, animated }: StudioKind, { brandSlug, code }: Game): string {
  const ending = animated.includes(brandSlug) ? 'gif' : 'png'
  return logos[brandSlug] ?? `/assets/imgs/game_logos/100x70/${code}.${ending}`
}
