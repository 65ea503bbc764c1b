import { siteGames } from '@/core/game.ts'
import { pageNamed, pages } from '@/core/pages.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { useHomeData } from './api.ts'
import styles from './CategoryRows.module.css'
import { GameRow } from './Games.tsx'
import { Title } from './Title.tsx'
import { useProgressiveCount } from './useProgressiveCount.ts'

/** The hot games, then one row for each category of the site. */
export function CategoryRows() {
  const t = useTranslate()
  const hot = useHomeData()?.hotGames ?? []
  const withGames = siteGames(useSiteRecord()).filter(({ games }) => games.length > 0)
  const categories = withGames.length > 1 ? withGames : []
  const shown = useProgressiveCount(categories.length)
  return (
    <>
      {hot.length > 1 && (
        <section className={styles.category}>
          <Title>{t('Hot Games')}</Title>
          <GameRow label={t('Hot Games')} games={hot} variant="plainRow" />
        </section>
      )}
      {categories.map(({ key, games }, index) => {
        // Reserve the space, so that the rows below do not move later.
        if (index >= shown) return <section key={key} className={styles.category} />
        const page = pageNamed(key)
        const title = t((page && pages[page].title) ?? { literal: key })
        return (
          <section key={key} className={styles.category}>
            <Title action={page && { label: t('View More'), onClick: () => openPage(page) }}>{title}</Title>
            <GameRow label={title} games={games} variant="plainRow" />
          </section>
        )
      })}
    </>
  )
}
