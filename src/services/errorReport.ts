import { brand } from '@/core/brand.ts'
import { configuration } from './configuration.ts'
import { appInfo } from './phone/appInfo.ts'

/** Tells the operators that a game did not start, if the configuration enables such reports. */
export async function reportLaunchError(route: string, message: string): Promise<void> {
  const { remote } = configuration()
  if (!remote?.analytics) return
  const { version } = await appInfo()
  await fetch(`${brand.errorReportUrl.replace(/\/$/, '')}/v2/crash-report/report-error.php`, {
    method: 'POST',
    // The service does not belong to the site, so it gets no cookies.
    credentials: 'omit',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', Apikey: brand.errorReportKey },
    body: new URLSearchParams({
      error_code: '520',
      agent_code: remote.dKey,
      route,
      message: `${message}--${version}`,
      app_version: version
    }).toString()
  }).catch(() => console.warn('Could not report the launch error'))
}
