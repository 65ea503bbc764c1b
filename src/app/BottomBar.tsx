import { useQuery } from '@tanstack/react-query'
import { messageCounters } from '@/features/inbox/api.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { useKeyboardShown } from '@/services/phone/keyboard.ts'
import { closeOverlay, useRenderedRoute, useRoute } from '@/services/route.ts'
import { useSignedIn } from '@/services/session.ts'
import { CountBadge } from '@/ui/CountBadge.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { pauseTaps } from '@/ui/pauseTaps.ts'
import styles from './BottomBar.module.css'
import { bottomMenu } from './bottomMenu.ts'
import type { MenuEntry } from './menus.ts'
import { openMenuEntry } from './openMenuEntry.ts'
import { preloadPanel } from './panels.ts'

export function BottomBar() {
  const t = useTranslate()
  const signedIn = useSignedIn()
  const { page } = useRenderedRoute()
  const overlay = useRoute((route) => route.overlay)
  const siteRecord = useSiteRecord()
  const { data: counters } = useQuery(messageCounters)
  if (useKeyboardShown()) return null
  const handleTap = (entry: MenuEntry) => {
    if (entry.panel) pauseTaps()
    if (entry.panel && entry.panel === overlay) closeOverlay()
    else openMenuEntry(entry)
  }
  return (
    <nav className={styles.bar} aria-label={t('Quick menu')} data-public>
      {bottomMenu(siteRecord, signedIn).map((entry) => {
        const newMessages = entry.page === 'inbox' && counters?.callsAttention ? counters.inbox : 0
        const { panel } = entry
        return (
          <button
            key={entry.icon}
            type="button"
            className={styles.entry}
            data-opens={panel}
            aria-current={entry.page === page ? 'page' : undefined}
            aria-expanded={panel && panel === overlay}
            onPointerDown={() => panel && preloadPanel(panel)}
            onClick={() => handleTap(entry)}
          >
            <span className={styles.icon}>
              <Icon name={entry.icon} size={panel === 'funds' ? 26 : 22} />
              <CountBadge value={newMessages} className={styles.count} />
            </span>
            <span className={styles.caption}>{t(entry.title)}</span>
          </button>
        )
      })}
    </nav>
  )
}
