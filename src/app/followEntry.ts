import type { MenuEntry } from '@/core/menus.ts'
import { translate } from '@/services/language.ts'
import { openPage, openPanel } from '@/services/navigation.ts'
import { leaveFor } from '@/services/outside.ts'
import { closeOverlay } from '@/services/route.ts'
import { openWebPage } from '@/services/webPage.ts'

/** What a tap on a menu entry does, in whichever menu it stands. The menu closes behind it. */
export function followEntry({ title, page, panel, webPage, outside }: MenuEntry): void {
  if (page) openPage(page)
  else if (panel) openPanel(panel)
  else if (webPage) openWebPage({ content: webPage, title: translate(title) })
  else closeOverlay()
  if (outside) void leaveFor(outside)
}
