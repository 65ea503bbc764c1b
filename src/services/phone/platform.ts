import { Capacitor } from '@capacitor/core'

/** True in the installed app, false in a browser. Use this only in `src/services`. */
export const onPhone = Capacitor.isNativePlatform()
