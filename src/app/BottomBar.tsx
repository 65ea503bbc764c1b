import { useQuery } from '@tanstack/react-query'
import { messageCounters } from '@/features/inbox/api.ts'
import { useSite } from '@/services/configuration.ts'
import { useKeyboardShown } from '@/services/keyboard.ts'
import { useTranslate } from '@/services/language.ts'
import { closeOverlay, useRenderedRoute, useRoute } from '@/services/route.ts'
import { useSignedIn } from '@/services/session.ts'
import { CountBadge } from '@/ui/CountBadge.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { useAcceptsTaps } from '@/ui/useAcceptsTaps.ts'
import styles from './BottomBar.module.css'
import { bottomMenu, type MenuEntry } from './menus.ts'
import { openMenuEntry } from './openMenuEntry.ts'
import { preloadPanel } from './panels.ts'

export function BottomBar() {
  const t = useTranslate()
  const signedIn = useSignedIn()
  const { page } = useRenderedRoute()
  const panel = useRoute(({ overlay }) => overlay)
  const acceptsTaps = useAcceptsTaps(panel ?? false)
  const site = useSite()
  const { data: counters } = useQuery(messageCounters)
  if (useKeyboardShown()) return null
  const open = (entry: MenuEntry) => {
    if (!entry.panel || entry.panel !== panel) openMenuEntry(entry)
    else if (acceptsTaps) closeOverlay()
  }
  return (
    <nav className={styles.bar} aria-label={t('Quick menu')} data-public>
      {bottomMenu(site, signedIn).map((entry) => {
        const newMessages = entry.page === 'inbox' && counters?.callsAttention ? counters.inbox : 0
        const { panel: opens } = entry
        return (
          <button
            key={entry.icon}
            type="button"
            className={styles.entry}
            data-opens={opens}
            aria-current={entry.page === page ? 'page' : undefined}
            aria-expanded={opens && panel === opens}
            onPointerDown={() => opens && preloadPanel(opens)}
            onClick={() => open(entry)}
          >
            <span className={styles.icon}>
              <Icon name={entry.icon} size={opens === 'funds' ? 26 : 22} />
              <CountBadge value={newMessages} className={styles.count} />
            </span>
            <span className={styles.caption}>{t(entry.title)}</span>
          </button>
        )
      })}
    </nav>
  )
}
