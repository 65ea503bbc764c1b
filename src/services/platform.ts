import { Capacitor } from '@capacitor/core'

/** True in the installed app, false in a browser. Only the files of this folder may ask. */
export const onPhone = Capacitor.isNativePlatform()
