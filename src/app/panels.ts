import type { Panel } from '@/services/navigation.ts'
import { fetchPiece, type PieceOf } from '@/ui/Piece.tsx'

/** What opens over or beside a page. */
export const panels: Record<Panel, PieceOf<{ open: boolean }>> = {
  menu: () => import('./SideMenu.tsx'),
  account: () => import('./AccountDrawer.tsx'),
  funds: () => import('./FundsPopover.tsx'),
  chat: () => import('./ChatPopover.tsx'),
  language: () => import('./LanguageDialog.tsx')
}

/** Called when a finger comes down on the button of a panel: by the time it lifts, the panel is there. */
export const preparePanel = (panel: Panel): void => void fetchPiece(panels[panel]).catch(() => {})
