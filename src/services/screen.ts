import { App } from '@capacitor/app'
import { ScreenOrientation } from '@capacitor/screen-orientation'
import { StatusBar, Style } from '@capacitor/status-bar'
import { onPhone } from './platform.ts'

/** Older web views are kept out from under the status bar, which then has the dark ground of the app's window. */
const reachesUnder = Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1]) >= 140

/** Upright, with the page reaching under a transparent status bar. */
export async function setUpScreen(): Promise<void> {
  if (!onPhone) return
  await Promise.allSettled([
    ScreenOrientation.lock({ orientation: 'portrait' }),
    StatusBar.setOverlaysWebView({ overlay: true })
  ])
}

/** The phone's own signs stand on the app's top bar and have to be seen there. */
export function setStatusBar(ground: 'light' | 'dark'): void {
  if (onPhone) void StatusBar.setStyle({ style: ground === 'light' && reachesUnder ? Style.Light : Style.Dark })
}

/** The phone's back button, or the key of that name on a keyboard. */
export function onBackButton(callback: () => void): void {
  if (onPhone) void App.addListener('backButton', callback)
  else {
    window.addEventListener('keydown', (event) => {
      if (event.key !== 'BrowserBack') return
      event.preventDefault()
      callback()
    })
  }
}

/** Closes the app; a browser may refuse, since it closes only windows that a page has opened. */
export function exitApp(): void {
  if (onPhone) void App.exitApp()
  else window.close()
}
