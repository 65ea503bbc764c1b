import type { MenuEntry } from '@/core/menus.ts'
import { leaveFor } from '@/services/links.ts'
import { closePanel, openPage, openPanel } from '@/services/navigation.ts'

/** What a tap on a menu entry does, in whichever menu it stands. The menu closes behind it. */
export function followEntry({ title, page, panel, webPage, outside }: MenuEntry): void {
  if (page) openPage(page)
  else if (panel) openPanel(panel)
  else if (webPage) openPage('webPage', { address: webPage, title })
  else closePanel()
  if (outside) void leaveFor(outside)
}
