import { useQuery } from '@tanstack/react-query'
import { useDeferredValue, useEffect, useRef, useState } from 'react'
import { siteGames } from '@/core/game.ts'
import type { ArgsOf, PageKey } from '@/core/pages.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { useRoute } from '@/services/route.ts'
import { onNextPlayer } from '@/services/session.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { accountCheck, catalogueUpdate, type StudioGames, studioGames } from './api.ts'
import { filterGames } from './filterGames.ts'
import { GameFilter } from './GameFilter.tsx'
import { GameGrid } from './GameGrid.tsx'
import { GridPlaceholder } from './GridPlaceholder.tsx'
import { openGame, openStudioGame } from './openGame.ts'
import styles from './StudioPage.module.css'
import { StudioStrip } from './StudioStrip.tsx'
import { studioKindOfPage } from './studios.ts'

export default function StudioPage({ page, args }: { page: PageKey; args: ArgsOf<'slotStudios'> }) {
  const t = useTranslate()
  useQuery(catalogueUpdate)
  const kind = studioKindOfPage(page)
  const studios = siteGames(useSiteRecord()).find(({ key }) => key === kind.category)?.games ?? []
  const firstOpen = studios.find(
    ({ maintenance, blocked, brandSlug }) => !maintenance && !blocked && !kind.lobbies.includes(brandSlug)
  )
  const chosen = studios.find(({ brandSlug }) => brandSlug === args.studio) ?? firstOpen
  const check = useQuery(accountCheck(useTapCount(args)))
  return (
    <>
      <StudioStrip kind={kind} studios={studios} chosen={chosen} onChoose={openGame} />
      {chosen ? (
        <QueryContent query={check} placeholder={<GamesPlaceholder />}>
          {() => (
            <StudioContent
              key={chosen.brandSlug}
              studio={chosen.brandSlug}
              first={args.game}
              query={studioGames(chosen, kind.category)}
            />
          )}
        </QueryContent>
      ) : (
        <div className={styles.games}>
          <EmptyState>{t('No Games Found')}</EmptyState>
        </div>
      )}
    </>
  )
}

/** Counts the taps on studios: each one opens the page again, with new arguments. */
function useTapCount(args: object): number {
  const [last, setLast] = useState({ args, tap: 0 })
  if (args !== last.args) setLast({ args, tap: last.tap + 1 })
  return last.tap
}

interface StudioProps {
  studio: string
  /** The name of the game that the player has tapped on another page. It comes first in the list. */
  first: string | undefined
}

function StudioContent({ query, ...studio }: StudioProps & { query: ReturnType<typeof studioGames> }) {
  return (
    <QueryContent query={useQuery(query)} placeholder={<GamesPlaceholder />}>
      {(games) => <GameList {...studio} {...games} />}
    </QueryContent>
  )
}

const GamesPlaceholder = () => (
  <div className={styles.placeholder}>
    <GridPlaceholder />
  </div>
)

/** The last filter and search. They are restored when the player comes back from another page. */
let lastFilter = { studio: '', type: 'all', search: '' }
onNextPlayer(() => {
  lastFilter = { studio: '', type: 'all', search: '' }
})

function GameList({ studio, first, games, types }: StudioGames & StudioProps) {
  const t = useTranslate()
  const cameBack = useRoute(({ direction }) => direction === 'back') && lastFilter.studio === studio
  const [filter, setFilter] = useState(cameBack ? lastFilter : { studio, type: 'all', search: '' })
  // Deferred, so that a long list does not slow down the tabs and the search field.
  const { type, search } = useDeferredValue(filter)
  const shown = filterGames(games, type, search, first)
  useEffect(() => {
    lastFilter = filter
  }, [filter])
  const list = useRef<HTMLDivElement>(null)
  const applyFilter = (next: typeof filter) => {
    setFilter(next)
    // If the page is scrolled down, show the start of the filtered list.
    if ((list.current?.getBoundingClientRect().top ?? 0) < 0) list.current?.scrollIntoView()
  }
  return (
    <div {...coloursFor('studioGames')}>
      <GameFilter
        type={filter.type}
        search={filter.search}
        found={shown.length}
        onType={(type) => applyFilter({ studio, type, search: '' })}
        onSearch={(search) => applyFilter({ ...filter, search })}
        types={types}
      />
      <div ref={list} className={styles.games}>
        {shown.length > 0 ? (
          <GameGrid games={shown} onOpen={openStudioGame} />
        ) : (
          <EmptyState>{t('noGames')}</EmptyState>
        )}
      </div>
    </div>
  )
}
