import { record } from '@/core/read.ts'
import { checkAppVersion, remoteConfigFromJson } from '@/core/remoteConfig.ts'
import { type CommonViewData, commonViewDataFromJson, siteLanguage } from '@/core/siteRecord.ts'
import { homeView } from '@/features/home/api.ts'
import { appInfo } from '@/services/appInfo.ts'
import { configuration, type Situation, setSite, setSituation, useConfiguration } from '@/services/configuration.ts'
import { restoreCookies } from '@/services/cookies.ts'
import { Unreachable } from '@/services/exchange.ts'
import { chooseLanguage, hasChosenLanguage } from '@/services/language.ts'
import { preference, savePreference, storedRecord } from '@/services/preferences.ts'
import { queries } from '@/services/queries.ts'
import { askSite } from '@/services/reloadSite.ts'
import { isSignedIn } from '@/services/session.ts'
import { refreshToken, renewToken, SiteError } from '@/services/site.ts'
import { siteConfiguration } from './headStart.ts'
import { chooseLook, fetchLook } from './look.ts'

let running = false

/** Finds the site and opens it, or says what stands in the way. Called again for each new try. */
export async function findSite(): Promise<void> {
  if (running) return
  running = true
  // Who was here before sees the site as it was, while the app finds out whether it still is.
  const known = configuration().situation.kind === 'starting' && navigator.onLine && isSiteKept()
  setSituation({ kind: known ? 'open' : 'starting' })
  const found = await search().catch((failure: Error): Situation => {
    console.warn(`The start failed: ${failure.name}`)
    return { kind: 'failed' }
  })
  running = false
  // An answer of the site may have said more already: that it is closed, or gone.
  if (!hasObstacle()) setSituation(found)
}

/** Whoever was turned away the last time first hears whether the site is open again. */
const isSiteKept = () =>
  isOpen(configuration().site) && storedRecord('remoteConfig') !== undefined && !preference('turnedAway')

const isOpen = ({ settings }: CommonViewData) => settings?.websiteStatus === 1

const hasObstacle = () => !['starting', 'open'].includes(configuration().situation.kind)

async function search(): Promise<Situation> {
  const kept = storedRecord('remoteConfig')
  // Most starts find the site where it was, so it is asked while the configuration is still on its way.
  const early = kept && visitSite(kept)
  const answer = await siteConfiguration().catch((failure: Error) => kept ?? failure)
  if (answer instanceof Unreachable) return { kind: 'offline' }

  const remote = remoteConfigFromJson(answer)
  if (remote.baseUrl === '') return { kind: 'unknownSite' }
  const version = checkAppVersion(remote, await appInfo())
  useConfiguration.setState({ version })
  if (version.updateRequired) {
    useConfiguration.setState({ remote })
    return { kind: 'update' }
  }
  const moved = JSON.stringify(record(answer)) !== JSON.stringify(kept)
  if (moved) {
    savePreference('remoteConfig', record(answer))
    const isOther = remote.merchant !== configuration().remote?.merchant
    useConfiguration.setState({ remote })
    // What the old address has answered, or still owes, does not count any more.
    void queries.cancelQueries().then(() => queries.invalidateQueries())
    if (kept) void renewToken()
    if (hasObstacle() || isOther) setSituation({ kind: 'starting' })
  }
  return openSite(await (moved ? visitSite(answer) : early))
}

/** The site's record, or why there is none. Meanwhile comes what the home page needs whatever the site answers. */
async function visitSite(configured: unknown): Promise<unknown> {
  const remote = remoteConfigFromJson(configured)
  useConfiguration.setState({ remote })
  void fetchLook()
  // A visitor begins anew: a cookie put back could stand in the way of the one that a sign-in brings.
  if (isSignedIn()) await restoreCookies(remote.baseUrl)
  void queries.prefetchQuery(homeView)
  return askSite().catch((failure: unknown) => failure)
}

async function openSite(answer: unknown): Promise<Situation> {
  if (answer instanceof SiteError && answer.status === 0) return { kind: 'offline' }
  if (answer instanceof Error) return { kind: 'failed' }
  const found = commonViewDataFromJson(answer)
  if (!found.settings) return { kind: 'maintenance' }

  if (JSON.stringify(found.json) !== preference('site')) setSite(found)
  const language = siteLanguage(found)
  await Promise.all([chooseLook(), !hasChosenLanguage() && language && chooseLanguage(language)])
  // A closed site has still said whose it is and how to reach it.
  if (!isOpen(found)) return { kind: 'maintenance' }
  if (!isSignedIn()) void refreshToken()
  return { kind: 'open' }
}
