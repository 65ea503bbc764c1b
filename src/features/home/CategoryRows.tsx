import { siteGames } from '../../core/game.ts'
import { pageKeyOf, pageOf } from '../../core/pages.ts'
import { useSite } from '../../services/configuration.ts'
import { useTranslate } from '../../services/language.ts'
import { openPage } from '../../services/navigation.ts'
import { SectionTitle } from '../../ui/SectionTitle.tsx'
import { useHomeData } from './api.ts'
import { GameRow } from './Games.tsx'

/** The hot games, then one row for each category of the site. */
export function CategoryRows() {
  const t = useTranslate()
  const hot = useHomeData()?.hotGames ?? []
  const categories = siteGames(useSite()).filter(({ games }) => games.length > 0)
  return (
    <>
      {hot.length > 1 && (
        <section>
          <SectionTitle>{t('Hot Games')}</SectionTitle>
          <GameRow label={t('Hot Games')} games={hot} look="plainRow" />
        </section>
      )}
      {categories.length > 1 &&
        categories.map(({ key, games }) => {
          const page = pageKeyOf(key)
          const title = t(page ? pageOf(page).title : key)
          return (
            <section key={key}>
              <SectionTitle action={page && { label: t('View More'), onClick: () => openPage(page) }}>
                {title}
              </SectionTitle>
              <GameRow label={title} games={games} look="plainRow" />
            </section>
          )
        })}
    </>
  )
}
