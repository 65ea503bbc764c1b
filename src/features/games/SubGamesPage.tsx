import { useQuery } from '@tanstack/react-query'
import { readGame } from '@/core/game.ts'
import type { ArgsOf } from '@/core/pages.ts'
import { useTranslate } from '@/services/language.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { subGames } from './api.ts'
import { GameGrid } from './GameGrid.tsx'
import { GridPlaceholder } from './GridPlaceholder.tsx'
import { openGame } from './openGame.ts'

/** Some entries of the catalogue lead to several games. */
export default function SubGamesPage({ args: { name, category, brand } }: { args: ArgsOf<'moreGames'> }) {
  const t = useTranslate()
  const query = useQuery(subGames(readGame({ category_slug: category, brand_slug: brand })))
  return (
    <Page colours="games" title={name}>
      <QueryContent query={query} placeholder={<GridPlaceholder />}>
        {(games) =>
          games.length > 0 ? <GameGrid games={games} onOpen={openGame} /> : <EmptyState>{t('noGames')}</EmptyState>
        }
      </QueryContent>
    </Page>
  )
}
