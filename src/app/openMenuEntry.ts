import { translate } from '@/services/language.ts'
import { openPage, openPanel } from '@/services/navigation.ts'
import { openExternalOrWarn } from '@/services/phone/openExternal.ts'
import { closeOverlay } from '@/services/route.ts'
import { openWebPage } from '@/services/webPage.ts'
import type { MenuEntry } from './menus.ts'

/** Also closes the menu: whatever opens inside the app takes its place. */
export function openMenuEntry({ title, page, panel, webPage, external }: MenuEntry): void {
  if (page) openPage(page)
  else if (panel) openPanel(panel)
  else if (webPage) openWebPage({ content: webPage, title: translate(title) })
  else closeOverlay()
  if (external) void openExternalOrWarn(external)
}
