import type { UiText } from '@/locales/keys.ts'
import type { Route } from '../route.ts'

/** A request of the player that changes something on the site. */
export interface Change {
  /** The page from which the player has sent it. */
  from: Route
  /** The id of the session that has sent it. */
  session: number
  /** The player's name for the change, such as "Withdrawal". */
  title?: UiText
  /** What the player can do if the site does not confirm the change. */
  ifUnclear: UiText
}

/** Changes that were sent and have no response yet. */
const pending = new Set<Change>()

export async function whilePending<T>(change: Change | undefined, response: Promise<T>): Promise<T> {
  if (!change) return response
  pending.add(change)
  return response.finally(() => pending.delete(change))
}

export const pendingChanges = (): Change[] => [...pending]
