import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useFamily, useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { useRoute } from '@/services/route.ts'
import { useSignedIn } from '@/services/session.ts'
import { Badge } from '@/ui/Badge.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { MenuPicture } from './MenuPicture.tsx'
import { columns, type MenuGroup, sideMenu } from './menus.ts'
import { openMenuEntry } from './openMenuEntry.ts'
import styles from './SideMenu.module.css'
import { SidePanel } from './SidePanel.tsx'

const titles: Record<MenuGroup, TextKey> = { funds: 'MenuFunds', games: 'MenuGames', rewards: 'MenuReward' }

/** The main menu. An entry with a group opens a second column beside the first. */
export default function SideMenu({ open }: { open: boolean }) {
  const t = useTranslate()
  return (
    <SidePanel side="start" label={t('Menu')} open={open} className={styles.menu}>
      <Entries />
    </SidePanel>
  )
}

/** A component of its own, so that the open group is reset when the menu closes. */
function Entries() {
  const t = useTranslate()
  const siteRecord = useSiteRecord()
  const family = useFamily()
  const signedIn = useSignedIn()
  const { page } = useRoute()
  const [group, setGroup] = useState<MenuGroup>()
  const column = group && columns[group](siteRecord)
  return (
    <>
      <nav className={`staggered ${styles.rail}`} aria-label={t('Menu')}>
        {sideMenu(siteRecord, family, signedIn).map((entry) => (
          <button
            // A custom entry of the site can have the same title as one of ours.
            key={`${entry.icon} ${t(entry.title)}`}
            type="button"
            className={styles.entry}
            aria-current={entry.page === page ? 'page' : undefined}
            aria-expanded={entry.group && entry.group === group}
            onClick={() =>
              entry.group ? setGroup(entry.group === group ? undefined : entry.group) : openMenuEntry(entry)
            }
          >
            <MenuPicture icon={entry.icon} picture={entry.picture} />
            <span className={entry.icon === 'collapse' ? 'visually-hidden' : styles.caption}>{t(entry.title)}</span>
          </button>
        ))}
      </nav>
      {column && (
        <nav key={group} className={`staggered ${styles.column}`} data-column aria-label={t(titles[group])}>
          {column.length === 0 && <p className={styles.empty}>{t('noDataMsg')}</p>}
          {column.map((entry) => (
            <button key={t(entry.title)} type="button" className={styles.tile} onClick={() => openMenuEntry(entry)}>
              <IconCircle className={styles.circle}>
                <MenuPicture icon={entry.icon} picture={entry.picture} />
                {entry.badge && <Badge label={entry.badge} className={styles.badge} />}
              </IconCircle>
              <span className={styles.caption}>{t(entry.title)}</span>
            </button>
          ))}
        </nav>
      )}
    </>
  )
}
