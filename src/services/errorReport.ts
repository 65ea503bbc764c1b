import { brand } from '@/core/brand.ts'
import { appInfo } from './appInfo.ts'
import { configuration } from './configuration.ts'

/** Tells the operators that a game did not start, where the configuration wants to know. The player never waits for it. */
export async function reportLaunchError(route: string, message: string): Promise<void> {
  const { remote } = configuration()
  if (!remote?.analytics) return
  const { version } = await appInfo()
  await fetch(`${brand.errorReportUrl.replace(/\/$/, '')}/v2/crash-report/report-error.php`, {
    method: 'POST',
    // The service is not the site: nothing of the player's session goes there.
    credentials: 'omit',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', Apikey: brand.errorReportKey },
    body: new URLSearchParams({
      error_code: '520',
      agent_code: remote.dKey,
      route,
      message: `${message}--${version}`,
      app_version: version
    }).toString()
  }).catch(() => console.warn('The failed launch could not be reported'))
}
