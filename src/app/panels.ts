import type { Panel } from '@/services/route.ts'
import { type LazyComponent, preload } from '@/ui/Lazy.tsx'

/** What opens over or beside a page. */
export const panels: Record<Panel, LazyComponent<{ open: boolean }>> = {
  menu: () => import('./SideMenu.tsx'),
  account: () => import('./AccountDrawer.tsx'),
  funds: () => import('./FundsPopover.tsx'),
  chat: () => import('./ChatPopover.tsx'),
  language: () => import('./LanguageDialog.tsx')
}

/** Called when a finger comes down on the button of a panel: by the time it lifts, the panel is there. */
export const preloadPanel = (panel: Panel): void => void preload(panels[panel]).catch(() => {})
