import type { TextKey } from '@/locales/keys.ts'
import type { Match } from './api.ts'

/** The tabs of the schedule, each with the matches that it shows. */
export const tabs = {
  allmatch: () => true,
  livematch: ({ isLive }) => isLive,
  upcomingmatch: ({ status }) => status.toLowerCase() === 'upcoming',
  endedmatch: ({ isEnded }) => isEnded
} satisfies Record<string, (match: Match) => boolean>

export type Tab = keyof typeof tabs

/** The site's words for how far a match has come. */
export const stateTexts: Record<string, TextKey> = {
  live: 'livematch',
  upcoming: 'upcomingmatch',
  ended: 'endedmatch'
}
