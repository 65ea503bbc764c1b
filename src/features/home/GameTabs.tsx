import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Chips, Tabs } from '@/ui/Tabs.tsx'
import { useHomeData } from './api.ts'
import { type GameList, GameRow } from './Games.tsx'
import styles from './GameTabs.module.css'
import type { GamesVariant } from './gamesVariants.ts'

const all = { value: 'hotRecommendedGames', label: 'SEMUA' } as const
const recommended = { value: 'recommendedGames', label: 'REKOMENDASI' } as const
const popular = { value: 'hotGames', label: 'GAME TERPOPULER' } as const

interface Variant {
  TabList: typeof Tabs
  lists: { value: GameList; label: TextKey }[]
  games: GamesVariant
  colours: Colours
}

const variants = {
  text: {
    TabList: Tabs,
    lists: [recommended, popular],
    games: 'cards',
    colours: { tab: 'colorDetailScreenSelectedTab', accent: 'colorDetailScreenSelectedTab' }
  },
  themed: {
    TabList: Tabs,
    lists: [recommended, popular],
    games: 'outlinedCards',
    colours: {
      tab: 'colorDashboardGameSelect',
      accent: 'colorDashboardGameSelect',
      label: 'colorDashboardGameUnSelect'
    }
  },
  chips: {
    TabList: Chips,
    lists: [recommended, popular],
    games: 'shineRow',
    colours: { background: 'colorgamesnav', accent: 'colorProductAdvantageProgressActiveBg' }
  },
  slanted: {
    TabList: Chips,
    lists: [all, recommended, popular],
    games: 'columns',
    colours: {
      background: 'colorgamesnav',
      accent: 'colorDashboardToggleBgGradientOuter',
      'on-accent': 'colorDashboardToggleSelect',
      highlight: 'colorDashboardToggleBgGradient',
      'on-highlight': 'colorDashboardToggleUnSelect'
    }
  }
} satisfies Record<string, Variant>

export function GameTabs({ variant }: { variant: keyof typeof variants }) {
  const t = useTranslate()
  const home = useHomeData()
  const [chosen, choose] = useState<GameList>('recommendedGames')
  const { TabList, lists, games, colours }: Variant = variants[variant]
  if (!home || lists.every(({ value }) => home[value].length === 0)) return null
  return (
    <section className={styles.section}>
      <div {...colourProps(`game tabs ${variant}`, colours)} className={styles[variant]}>
        <TabList
          label={t('MenuGames')}
          value={chosen}
          onChange={choose}
          items={lists.map(({ value, label }) => ({ value, label: t(label) }))}
        />
      </div>
      {home[chosen].length === 0 ? (
        <EmptyState>{t('No Games Found')}</EmptyState>
      ) : (
        <GameRow key={chosen} label={t('MenuGames')} games={home[chosen]} variant={games} />
      )}
    </section>
  )
}
