import { useQuery } from '@tanstack/react-query'
import { useDeferredValue, useState } from 'react'
import { siteGames } from '../../core/game.ts'
import type { PageKey } from '../../core/pages.ts'
import { useSite } from '../../services/configuration.ts'
import { useTranslate } from '../../services/language.ts'
import type { PageArgs } from '../../services/navigation.ts'
import { Empty } from '../../ui/Empty.tsx'
import { Loadable } from '../../ui/Loadable.tsx'
import { catalogueNews, type StudioGames, studioGames } from './api.ts'
import { GameFilter } from './GameFilter.tsx'
import { GameGrid } from './GameGrid.tsx'
import { GridPlaceholder } from './GridPlaceholder.tsx'
import { openGame, openStudioGame } from './openGame.ts'
import { pickGames } from './pickGames.ts'
import styles from './StudioPage.module.css'
import { StudioStrip } from './StudioStrip.tsx'
import { studioKindOfPage } from './studios.ts'

/** The studios of slots or fish hunting, and the games of the chosen one. */
export default function StudioPage({ page, args }: { page: PageKey; args: PageArgs }) {
  useQuery(catalogueNews)
  const kind = studioKindOfPage(page)
  const studios = siteGames(useSite()).find(({ key }) => key === kind.category)?.games ?? []
  const open = studios.find((studio) => !studio.maintenance && !studio.blocked)
  const chosen = studios.find(({ brandSlug }) => brandSlug === args.studio) ?? open
  const [first] = useState(chosen?.brandSlug)
  const games = chosen && studioGames(chosen, kind.category, chosen.brandSlug !== first)
  return (
    <>
      <StudioStrip kind={kind} studios={studios} chosen={chosen} onChoose={openGame} />
      {games && <StudioList key={chosen.brandSlug} query={games} />}
    </>
  )
}

function StudioList({ query }: { query: ReturnType<typeof studioGames> }) {
  return (
    <Loadable query={useQuery(query)} placeholder={<GridPlaceholder />}>
      {(found) => <Found {...found} />}
    </Loadable>
  )
}

function Found({ games, types }: StudioGames) {
  const t = useTranslate()
  const [type, setType] = useState('all')
  const [search, setSearch] = useState('')
  // Tabs and letters answer at once; a long list follows them.
  const shown = pickGames(games, useDeferredValue(type), useDeferredValue(search))
  const chooseType = (wanted: string) => {
    setType(wanted)
    setSearch('')
  }
  return (
    <>
      <GameFilter type={type} search={search} onType={chooseType} onSearch={setSearch} types={types} />
      <div className={styles.games}>
        {shown.length > 0 ? <GameGrid games={shown} onOpen={openStudioGame} /> : <Empty>{t('noGames')}</Empty>}
      </div>
    </>
  )
}
