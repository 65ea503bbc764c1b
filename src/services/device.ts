import { App } from '@capacitor/app'
import { SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core'
import { ScreenOrientation } from '@capacitor/screen-orientation'
import { onPhone } from './platform.ts'

/** Older web views are kept out from under the phone's bars, which then have the dark ground of the app's window. */
const reachesUnder = Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1]) >= 140

/** The app itself stands upright. Games, chats and films may be turned while they are open. */
export function allowRotation(allowed: boolean): void {
  if (!onPhone) return
  const set = allowed ? ScreenOrientation.unlock() : ScreenOrientation.lock({ orientation: 'portrait' })
  set.catch(() => console.warn('The screen could not be told which way up to stand'))
}

export type Brightness = 'light' | 'dark'

/** The phone's own signs stand on the app, at the top and at the foot, and have to be seen there. */
export function setSystemBars(top: Brightness, foot: Brightness): void {
  if (!onPhone) return
  const style = (ground: Brightness) =>
    ground === 'light' && reachesUnder ? SystemBarsStyle.Light : SystemBarsStyle.Dark
  void SystemBars.setStyle({ bar: SystemBarType.StatusBar, style: style(top) })
  void SystemBars.setStyle({ bar: SystemBarType.NavigationBar, style: style(foot) })
}

/** How much of the page lies under the phone's own signs. */
export function systemBarHeights(): { top: number; bottom: number } {
  const style = getComputedStyle(document.documentElement)
  const height = (name: string) => Number.parseFloat(style.getPropertyValue(name)) || 0
  return { top: height('--safe-top'), bottom: height('--safe-bottom') }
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
