import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Empty } from '@/ui/Empty.tsx'
import { Chips, Tabs } from '@/ui/Tabs.tsx'
import { useHomeData } from './api.ts'
import { type GameList, GameRow } from './Games.tsx'
import styles from './GameTabs.module.css'
import type { GamesLook } from './gamesLooks.ts'

// These words stand on the sites in every language.
const all = { value: 'hotRecommendedGames', label: 'SEMUA' } as const
const recommended = { value: 'recommendedGames', label: 'REKOMENDASI' } as const
const popular = { value: 'hotGames', label: 'GAME TERPOPULER' } as const

const looks = {
  text: { Row: Tabs, lists: [recommended, popular], games: 'halves' },
  themed: { Row: Tabs, lists: [recommended, popular], games: 'bigBands' },
  chips: { Row: Chips, lists: [recommended, popular], games: 'litThirds' },
  toggle: { Row: Chips, lists: [all, recommended, popular], games: 'pairs' }
} satisfies Record<string, { Row: typeof Tabs; lists: { value: GameList; label: string }[]; games: GamesLook }>

/** One row for several lists of games, of which the player picks one. */
export function GameTabs({ look }: { look: keyof typeof looks }) {
  const t = useTranslate()
  const home = useHomeData()
  const [chosen, choose] = useState<GameList>('recommendedGames')
  const { Row, lists, games } = looks[look]
  if (!home || lists.every(({ value }) => home[value].length === 0)) return null
  return (
    <section className={styles[look]}>
      <Row label={t('MenuGames')} value={chosen} onChange={choose} items={lists} />
      {home[chosen].length === 0 ? (
        <Empty>{t('No Games Found')}</Empty>
      ) : (
        <GameRow key={chosen} label={t('MenuGames')} games={home[chosen]} look={games} />
      )}
    </section>
  )
}
