/** A draw among tickets, and prizes for gold coins. The site uses the same names. */
export type Programme = 'lucky-draw' | 'mega-prize'

/** Requests about the delivery of a prize send a number instead of the name. */
export const programmeNumbers: Record<Programme, number> = { 'lucky-draw': 1, 'mega-prize': 2 }

/** A claim and a spin use up the same reward. They share this name, so that only one of them can be pending. */
export const dailyActionName = (programme: Programme): string => `daily ${programme}`

export const programmeTitles = { 'lucky-draw': 'rewards_lucky_draw', 'mega-prize': 'rewards_mega_prize' } as const

export const programmePages = { 'lucky-draw': 'luckyDraw', 'mega-prize': 'megaPrize' } as const

/** The arguments of a page may come from an old entry of the history. */
export const programmeOf = (value: unknown): Programme => (value === 'mega-prize' ? value : 'lucky-draw')
