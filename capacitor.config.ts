import { readFileSync } from 'node:fs'
import type { CapacitorConfig } from '@capacitor/cli'

const brand = JSON.parse(readFileSync(`brands/${process.env.BRAND ?? 'demo'}.json`, 'utf8'))

/** The oldest web view that supports everything the app uses. The build compiles for this version too. */
export const minWebViewVersion = 120

/** Android 8. For older versions there is no web view that is new enough. */
export const minSdkVersion = 26

const config: CapacitorConfig = {
  appId: brand.appId,
  appName: brand.name,
  webDir: 'dist',
  // The colour of the splash in `index.html`.
  backgroundColor: '#26384d',
  // Otherwise Capacitor logs all calls of plug-ins, with passwords and cookies.
  loggingBehavior: 'none',
  // The demo site has no https.
  android: { minWebViewVersion, allowMixedContent: Boolean(process.env.DEMO_SITE) },
  // Shown if the web view is older than `minWebViewVersion`.
  server: { errorPath: 'oldWebView.html' },
  plugins: {
    // Requests of the app go through Capacitor, because the site does not allow them from the origin of the app (CORS).
    CapacitorHttp: { enabled: true },
    // The page extends behind the system bars from the start. Without this, it would jump there.
    SystemBars: { initialViewportFitValueHint: 'cover', style: 'DARK' },
    // The icon of notifications. Android shows only its outline.
    LocalNotifications: { smallIcon: 'ic_notice' },
    FirebaseAuthentication: { skipNativeAuth: false, providers: ['google.com'] }
  }
}

export default config
