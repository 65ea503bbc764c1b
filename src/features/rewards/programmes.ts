/** The two ways to win: tickets for a draw, and prizes for gold coins. The site calls them so. */
export type Programme = 'lucky-draw' | 'mega-prize'

/** Some questions about a prize want a number instead. */
export const programmeNumbers: Record<Programme, number> = { 'lucky-draw': 1, 'mega-prize': 2 }

/** Names what uses up the reward of today, a claim or a spin: while one is pending, the other can't be sent. */
export const dailyReward = (programme: Programme): string => `daily ${programme}`

export const programmeTitles = { 'lucky-draw': 'rewards_lucky_draw', 'mega-prize': 'rewards_mega_prize' } as const

export const programmePages = { 'lucky-draw': 'luckyDraw', 'mega-prize': 'megaPrize' } as const

/** What a page was opened with may come from an old history. */
export const programmeOf = (value: unknown): Programme => (value === 'mega-prize' ? value : 'lucky-draw')
