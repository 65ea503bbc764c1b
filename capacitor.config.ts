import { readFileSync } from 'node:fs'
import type { CapacitorConfig } from '@capacitor/cli'

const brand = JSON.parse(readFileSync(`brands/${process.env.BRAND ?? 'demo'}.json`, 'utf8'))

const config: CapacitorConfig = {
  appId: brand.appId,
  appName: brand.name,
  webDir: 'dist',
  // The phone's log would name whatever passes between the page and its plug-ins, passwords and cookies too.
  loggingBehavior: 'none',
  plugins: {
    // Requests go out through the phone, with its cookie store, and need no permission of the site's for this origin.
    CapacitorHttp: { enabled: true },
    CapacitorCookies: { enabled: true },
    FirebaseAuthentication: { skipNativeAuth: false, providers: ['google.com'] }
  }
}

export default config
