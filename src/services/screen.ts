import { App } from '@capacitor/app'
import { ScreenOrientation } from '@capacitor/screen-orientation'
import { StatusBar, Style } from '@capacitor/status-bar'
import { onPhone } from './platform.ts'

/** Upright, with the page reaching under a transparent status bar. */
export async function setUpScreen(): Promise<void> {
  if (!onPhone) return
  await Promise.allSettled([
    ScreenOrientation.lock({ orientation: 'portrait' }),
    StatusBar.setOverlaysWebView({ overlay: true }),
    StatusBar.setStyle({ style: Style.Dark })
  ])
}

/** The phone's back button. A browser's own button moves through the history without asking. */
export function onBackButton(callback: () => void): () => void {
  if (!onPhone) return () => {}
  const listener = App.addListener('backButton', callback)
  return () => void listener.then((handle) => handle.remove())
}

/** Closes the app; a browser may refuse, since it closes only windows that a page has opened. */
export function exitApp(): void {
  if (onPhone) void App.exitApp()
  else window.close()
}
