import { useQuery } from '@tanstack/react-query'
import { categories } from '@/core/categories.ts'
import { type Game, siteGames } from '@/core/game.ts'
import { type PageKey, pages } from '@/core/pages.ts'
import { useConfiguration, useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { GameCard } from '@/ui/GameCard.tsx'
import { Page } from '@/ui/Page.tsx'
import { catalogueUpdate } from './api.ts'
import styles from './CategoryPage.module.css'
import { GameGrid } from './GameGrid.tsx'
import { openGame } from './openGame.ts'

export default function CategoryPage({ page }: { page: PageKey }) {
  const t = useTranslate()
  useQuery(catalogueUpdate)
  const key = categories.find((category) => category.page === page)?.key ?? page
  const games = siteGames(useSiteRecord()).find((category) => category.key === key)?.games ?? []
  return (
    <Page colours="games" title={t(pages[page].title ?? 'MenuGames')}>
      {page === 'lottery' && <p>{t('Live Virtual Lottery')}</p>}
      {page === 'others' ? (
        <>
          <Section title={t('Cockfight')} games={games.filter(({ category }) => category.includes('cockfight'))} />
          <Section title={t('RNG')} games={games.filter(({ category }) => category.includes('rng'))} />
        </>
      ) : (
        <Games games={games} sports={page === 'sports'} />
      )}
    </Page>
  )
}

const Section = ({ title, games }: { title: string; games: Game[] }) => (
  <>
    <h2 className={styles.heading}>{title}</h2>
    <Games games={games} />
  </>
)

/** Pictures of sports contain the name, so there is no caption. The first three can be featured by the site. */
function Games({ games, sports = false }: { games: Game[]; sports?: boolean }) {
  const t = useTranslate()
  const featured = useConfiguration((state) => state.remote?.sportsBanner) && sports ? games.slice(0, 3) : []
  if (games.length === 0) return <EmptyState>{t('No Games Found')}</EmptyState>
  return (
    <>
      {featured.length > 0 && (
        <div className={styles.featured}>
          {featured.map((game) => (
            <GameCard key={game.code} game={game} onOpen={openGame} caption="none" />
          ))}
        </div>
      )}
      <GameGrid games={games.slice(featured.length)} onOpen={openGame} names={!sports} />
    </>
  )
}
