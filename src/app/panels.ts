import type { Panel } from '@/services/route.ts'
import { type LazyComponent, preload } from '@/ui/Lazy.tsx'

export const panels: Record<Panel, LazyComponent<{ open: boolean }>> = {
  menu: () => import('./SideMenu.tsx'),
  account: () => import('./AccountDrawer.tsx'),
  funds: () => import('./FundsPopover.tsx'),
  chat: () => import('./ChatPopover.tsx'),
  language: () => import('./LanguageDialog.tsx')
}

/** For `pointerdown` on the button of a panel: its code is then usually loaded when the `click` follows. */
export const preloadPanel = (panel: Panel): void => void preload(panels[panel]).catch(() => {})
