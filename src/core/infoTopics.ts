import type { TextKey } from '@/locales/keys.ts'

/** One page of information from the site. The request goes to `info` with the path behind it. */
export interface InfoTopic {
  title: TextKey
  path: string
}

const topic = (title: TextKey, path: string): InfoTopic => ({ title, path })

export const infoTopics = {
  terms: [topic('Terms & Conditions', '/terms-terms_conditions')],
  faq: [
    topic('General', '/faq-general'),
    topic('Deposits', '/faq-deposit'),
    topic('Withdrawal', '/faq-withdraw'),
    topic('Gaming', '/faq-games'),
    topic('Technical', '/faq-technical'),
    topic('Banking', '/faq-banking')
  ],
  play: [
    topic('Sportsbook and Live Betting', '/how-sportsbook'),
    topic('Live Casino', '/how-live_casino'),
    topic('Slots', '/how-slots'),
    topic('Poker', '/how-poker')
  ]
} satisfies Record<string, InfoTopic[]>

/** Links for new players, by the key of their text: the topic that opens, and its section with the answer. */
export const firstQuestions = {
  info1: { topic: '/how-sportsbook' },
  info4: { topic: '/how-slots' },
  info2: { topic: '/faq-deposit', section: 6 },
  info3: { topic: '/faq-withdraw', section: 4 },
  info5: { topic: '/faq-general', section: 0 }
} as const
