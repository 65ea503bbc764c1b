import { type PageKey, pageOf } from './pages.ts'
import type { Player } from './player.ts'

/** What is shown for a page that somebody wants. The wanted page stays in the history and shows once it may. */
export function shownPage(wanted: PageKey, player: Player | undefined): PageKey {
  if (!player && pageOf(wanted).needsPlayer) return 'Home'
  return wanted
}
