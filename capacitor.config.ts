import { readFileSync } from 'node:fs'
import type { CapacitorConfig } from '@capacitor/cli'

const brand = JSON.parse(readFileSync(`brands/${process.env.BRAND ?? 'demo'}.json`, 'utf8'))

const config: CapacitorConfig = {
  appId: brand.appId,
  appName: brand.name,
  webDir: 'dist',
  // That of the splash in `index.html`.
  backgroundColor: '#26384d',
  // The phone's log would name whatever passes between the page and its plug-ins, passwords and cookies too.
  loggingBehavior: 'none',
  plugins: {
    // Requests go out through the phone, with its cookie store, and need no permission of the site's for this origin.
    CapacitorHttp: { enabled: true },
    CapacitorCookies: { enabled: true },
    // The page reaches under the phone's own signs from the first moment, instead of jumping there.
    SystemBars: { initialViewportFitValueHint: 'cover' },
    // Its own sign among those of other apps: the phone draws only its outline.
    LocalNotifications: { smallIcon: 'ic_notice' },
    FirebaseAuthentication: { skipNativeAuth: false, providers: ['google.com'] }
  }
}

export default config
