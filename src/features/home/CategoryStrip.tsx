import { useDeferredValue } from 'react'
import { siteCategories, tournament } from '@/core/categories.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Badge } from '@/ui/Badge.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import styles from './CategoryStrip.module.css'

const colours: Colours = {
  toolbar: ['colorDashBoardMenuGradinet', 'colorDashboardMenuGradient'],
  'on-toolbar': 'colorDashboardMenuGameText',
  amount: 'colorDashboardMenuGameIcon',
  title: 'color3dGamesIcon'
}

/** Links to the lobby, one for each category of games. */
export function CategoryStrip() {
  const t = useTranslate()
  const siteRecord = useSiteRecord()
  const ofGames = siteCategories(siteRecord)
  const categories = siteRecord.settings?.fifa_worldcup_page_enabled ? [tournament, ...ofGames] : ofGames
  // The first render has only the seven that may be on the screen.
  const rendered = useDeferredValue(categories.length, 7)
  return (
    <nav {...colourProps('categories', colours)} className={styles.strip} aria-label={t('MenuGames')}>
      {categories.slice(0, rendered).map(({ key, page, title, icon, picture, badge }) => (
        <button key={key} type="button" className={styles.category} data-category={key} onClick={() => openPage(page)}>
          <span className={styles.icon}>
            <Picture src={picture} alt="" fallback={<Icon name={icon} size={28} />} />
          </span>
          {t(title)}
          {badge && <Badge label={badge} className={styles.badge} />}
        </button>
      ))}
    </nav>
  )
}
