import type { TextKey } from '@/locales/keys.ts'
import type { Match } from './api.ts'

/** The tabs of the schedule, each with its filter. */
export const tabs = {
  allmatch: () => true,
  livematch: ({ isLive }) => isLive,
  upcomingmatch: ({ status }) => status.toLowerCase() === 'upcoming',
  endedmatch: ({ isEnded }) => isEnded
} satisfies Record<string, (match: Match) => boolean>

export type Tab = keyof typeof tabs

/** Translations of the site's status names. */
export const statusTexts: Record<string, TextKey> = {
  live: 'livematch',
  upcoming: 'upcomingmatch',
  ended: 'endedmatch'
}
