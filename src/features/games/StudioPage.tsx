import { useQuery } from '@tanstack/react-query'
import { useDeferredValue, useEffect, useRef, useState } from 'react'
import { siteGames } from '@/core/game.ts'
import type { ArgsOf, PageKey } from '@/core/pages.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { useRoute } from '@/services/route.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { accountCheck, catalogueNews, type StudioGames, studioGames } from './api.ts'
import { filterGames } from './filterGames.ts'
import { GameFilter } from './GameFilter.tsx'
import { GameGrid } from './GameGrid.tsx'
import { GridPlaceholder } from './GridPlaceholder.tsx'
import { openGame, openStudioGame } from './openGame.ts'
import styles from './StudioPage.module.css'
import { StudioStrip } from './StudioStrip.tsx'
import { studioKindOfPage } from './studios.ts'

/** The studios of slots or fish hunting, and the games of the chosen one. */
export default function StudioPage({ page, args }: { page: PageKey; args: ArgsOf<'slotStudios'> }) {
  const t = useTranslate()
  useQuery(catalogueNews)
  const kind = studioKindOfPage(page)
  const studios = siteGames(useSite()).find(({ key }) => key === kind.category)?.games ?? []
  const open = studios.find(
    ({ maintenance, blocked, brandSlug }) => !maintenance && !blocked && !kind.lobbies.includes(brandSlug)
  )
  const chosen = studios.find(({ brandSlug }) => brandSlug === args.studio) ?? open
  // Each tap on a studio opens this page with new arguments.
  const [last, setLast] = useState({ args, tap: 0 })
  if (args !== last.args) setLast({ args, tap: last.tap + 1 })
  const check = useQuery(accountCheck(last.tap))
  return (
    <>
      <StudioStrip kind={kind} studios={studios} chosen={chosen} onChoose={openGame} />
      {chosen ? (
        <QueryContent query={check} placeholder={<Coming />}>
          {() => (
            <StudioList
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

interface Shown {
  studio: string
  /** The game that the player has tapped elsewhere. */
  first: string | undefined
}

function StudioList({ query, ...shown }: Shown & { query: ReturnType<typeof studioGames> }) {
  return (
    <QueryContent query={useQuery(query)} placeholder={<Coming />}>
      {(found) => <Found {...shown} {...found} />}
    </QueryContent>
  )
}

const Coming = () => (
  <div className={styles.coming}>
    <GridPlaceholder />
  </div>
)

/** What the list was last narrowed to. Who comes back from a game finds it so again. */
let lastView = { studio: '', type: 'all', search: '' }

function Found({ studio, first, games, types }: StudioGames & Shown) {
  const t = useTranslate()
  const cameBack = useRoute(({ direction }) => direction === 'back') && lastView.studio === studio
  const [view, setView] = useState(cameBack ? lastView : { studio, type: 'all', search: '' })
  // Tabs and letters answer at once; a long list follows them.
  const { type, search } = useDeferredValue(view)
  const shown = filterGames(games, type, search, first)
  useEffect(() => {
    lastView = view
  }, [view])
  const list = useRef<HTMLDivElement>(null)
  const narrow = (next: typeof view) => {
    setView(next)
    // Who is further down sees the first of the games that are left.
    if ((list.current?.getBoundingClientRect().top ?? 0) < 0) list.current?.scrollIntoView()
  }
  return (
    <div {...coloursFor('studioGames')}>
      <GameFilter
        type={view.type}
        search={view.search}
        onType={(type) => narrow({ studio, type, search: '' })}
        onSearch={(search) => narrow({ ...view, search })}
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
