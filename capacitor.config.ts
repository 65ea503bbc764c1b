import { readFileSync } from 'node:fs'
import type { CapacitorConfig } from '@capacitor/cli'

const brand = JSON.parse(readFileSync(`brands/${process.env.BRAND ?? 'demo'}.json`, 'utf8'))

/** The oldest web view that knows all that the app uses. The build asks for it here too. */
export const minWebViewVersion = 120

/** Android 8: web views of older phones end before that version. */
export const minSdkVersion = 26

const config: CapacitorConfig = {
  appId: brand.appId,
  appName: brand.name,
  webDir: 'dist',
  // That of the splash in `index.html`.
  backgroundColor: '#26384d',
  // The phone's log would name whatever passes between the page and its plug-ins, passwords and cookies too.
  loggingBehavior: 'none',
  // The stand-in site of a computer, for a try, has no certificate.
  android: { minWebViewVersion, allowMixedContent: Boolean(process.env.STAND_IN_SITE) },
  // What a phone with an older web view shows.
  server: { errorPath: 'oldWebView.html' },
  plugins: {
    // Requests go out through the phone, with its cookie store, and need no permission of the site's for this origin.
    CapacitorHttp: { enabled: true },
    CapacitorCookies: { enabled: true },
    // The page reaches under the phone's own signs from the first moment, instead of jumping there.
    SystemBars: { initialViewportFitValueHint: 'cover', style: 'DARK' },
    // Its own sign among those of other apps: the phone draws only its outline.
    LocalNotifications: { smallIcon: 'ic_notice' },
    FirebaseAuthentication: { skipNativeAuth: false, providers: ['google.com'] }
  }
}

export default config
