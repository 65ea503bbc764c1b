import { type ErrorReader, errorIn, mayMeanClosedSite } from '@/core/envelope.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import { readSiteRecord, withoutFields } from '@/core/siteRecord.ts'
import { configuration, setSiteRecord } from './configuration.ts'
import { onSessionChange, sessionId } from './session.ts'
import { recordPath } from './site/siteRequest.ts'
import { site } from './site.ts'

/**
 * The settings are missing if the site is closed. They are also missing if a server in front of the site responds in
 * its place, but then there is an error status and no message about maintenance.
 */
const readError: ErrorReader = (body, status) => {
  const { website_settings, ...response } = record(body)
  const isOfSite = status <= 299 || Boolean(website_settings) || mayMeanClosedSite(response, status)
  return errorIn(body, status, isOfSite ? 'any' : 'httpStatus')
}

export const fetchSite = (): Promise<JsonRecord> =>
  site.get(recordPath, (response) => response, undefined, { success: readError })

/**
 * Fetches the site record again, after something has changed that it depends on: parts of it are meant for the player, such
 * as the channel of the realtime notices. Without a response the old record stays, and the request is repeated later.
 */
export async function reloadSite(delay = 3000): Promise<void> {
  const session = sessionId()
  const found = await fetchSite().then(readSiteRecord, () => undefined)
  if (session !== sessionId()) return
  if (found?.settings) setSiteRecord(found)
  clearTimeout(nextTry)
  if (!found) nextTry = setTimeout(() => void reloadSite(Math.min(delay * 2, 60_000)), delay)
}

let nextTry: ReturnType<typeof setTimeout> | undefined

/** Removes the fields from the site record at once, and then fetches it again. */
export function clearRequirements(...fields: string[]): void {
  setSiteRecord(withoutFields(configuration().siteRecord, fields))
  void reloadSite()
}

onSessionChange((signedIn) => {
  if (signedIn) return
  clearRequirements('player_object_id', 'force_reset_pwd', 'force_reset_username', 'force_reset_email_phone')
})
