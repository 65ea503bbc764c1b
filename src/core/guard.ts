import { type PageKey, pages } from './pages.ts'
import { isGeneratedName, type Player } from './player.ts'
import { requiredDetails, type SiteRecord } from './siteRecord.ts'

/**
 * The page that shows when another one is requested. The requested page stays in the history, and shows as soon as
 * nothing is required of the player any more.
 */
export function shownPage(
  requested: PageKey,
  player: Player | undefined,
  siteRecord: SiteRecord,
  mustChangePassword: boolean
): PageKey {
  if (!player) return pages[requested].needsPlayer ? 'home' : requested
  if (isGeneratedName(player.userName, player.agentId)) return 'chooseUserName'
  if (mustChangePassword) return 'choosePassword'
  if (Object.values(requiredDetails(siteRecord)).includes(true)) return 'updateDetails'
  if (siteRecord.forceResetPassword) return 'renewPassword'
  return isForced(requested) || requested === 'register' ? 'home' : requested
}

/** The site can force these pages on a player. Afterwards they lead to the home page. */
export const isForced = (page: PageKey) =>
  ['chooseUserName', 'choosePassword', 'updateDetails', 'renewPassword'].includes(page)
