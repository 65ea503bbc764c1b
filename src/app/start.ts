import { record } from '../core/read.ts'
import { checkAppVersion, remoteConfigFromJson } from '../core/remoteConfig.ts'
import { commonViewDataFromJson, siteLanguage } from '../core/siteRecord.ts'
import { appInfo } from '../services/appInfo.ts'
import { configuration, setSite, setSituation, useConfiguration } from '../services/configuration.ts'
import { restoreCookies } from '../services/cookies.ts'
import { readSiteConfiguration } from '../services/database.ts'
import { chooseLanguage, hasChosenLanguage } from '../services/language.ts'
import { savePreference, storedRecord } from '../services/preferences.ts'
import { isSignedIn } from '../services/session.ts'
import { refreshToken, SiteError, site } from '../services/site.ts'
import { chooseLook } from './look.ts'

let running = false

/** Finds the site and opens it, or says what stands in the way. Called again for each new try. */
export async function findSite(): Promise<void> {
  if (running) return
  running = true
  setSituation({ kind: 'starting' })
  try {
    await findConfiguration()
    if (configuration().situation.kind === 'starting') await openSite()
  } catch (failure) {
    console.warn(`The start failed: ${failure instanceof Error ? failure.name : 'unknown'}`)
    setSituation({ kind: 'failed' })
  } finally {
    running = false
  }
}

/** Asks the configuration database; while it does not answer, the copy of the last start serves. */
async function findConfiguration(): Promise<void> {
  const kept = storedRecord('remoteConfig')
  const answer = await readSiteConfiguration().catch((failure: Error) => {
    if (!kept && isUnreachable(failure)) setSituation({ kind: 'offline' })
    return kept ?? {}
  })
  if (configuration().situation.kind !== 'starting') return
  const remote = remoteConfigFromJson(answer)
  if (remote.baseUrl === '') return setSituation({ kind: 'unknownSite' })
  savePreference('remoteConfig', record(answer))
  const version = checkAppVersion(remote, await appInfo())
  useConfiguration.setState({ remote, version })
  if (version.updateRequired) setSituation({ kind: 'update' })
}

/** A request that never arrived says nothing of the site; one that was answered does. */
const isUnreachable = (failure: Error) => failure.name === 'TypeError' || failure.name === 'TimeoutError'

async function openSite(): Promise<void> {
  await restoreCookies(configuration().remote?.baseUrl ?? '')
  const answer = await site
    .get('getCommonViewData', (body) => body)
    .catch((failure: SiteError) => {
      if (failure.status === 0) setSituation({ kind: 'offline' })
      return undefined
    })
  if (configuration().situation.kind !== 'starting') return
  if (answer === undefined) return setSituation({ kind: 'failed' })
  const found = commonViewDataFromJson(answer)
  if (found.settings?.websiteStatus !== 1) return setSituation({ kind: 'maintenance' })

  setSite(found)
  const language = siteLanguage(found)
  await Promise.all([chooseLook(), !hasChosenLanguage() && language && chooseLanguage(language)])
  if (!isSignedIn()) void refreshToken()
  setSituation({ kind: 'open' })
}
