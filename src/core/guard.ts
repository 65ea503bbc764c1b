import { type PageKey, pages } from './pages.ts'
import { isGeneratedName, type Player } from './player.ts'
import { type CommonViewData, requiredDetails } from './siteRecord.ts'

/**
 * What is shown for a page that somebody wants. The wanted page stays in the history and shows once it may.
 * `newPassword` is true while the sign-in's demand for a new password is open.
 */
export function shownPage(
  wanted: PageKey,
  player: Player | undefined,
  site: CommonViewData,
  newPassword: boolean
): PageKey {
  if (!player) return pages[wanted].needsPlayer ? 'home' : wanted
  if (isGeneratedName(player.userName, player.agentId)) return 'chooseUserName'
  if (newPassword) return 'choosePassword'
  if (Object.values(requiredDetails(site)).includes(true)) return 'updateDetails'
  if (site.forceResetPassword) return 'renewPassword'
  return isForced(wanted) || wanted === 'register' ? 'home' : wanted
}

/** These pages show only while their demand stands: who comes back to one later has nothing to do there. */
export const isForced = (page: PageKey) =>
  ['chooseUserName', 'choosePassword', 'updateDetails', 'renewPassword'].includes(page)
