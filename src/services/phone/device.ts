import { App } from '@capacitor/app'
import { SystemBars, SystemBarsStyle, SystemBarType } from '@capacitor/core'
import { ScreenOrientation } from '@capacitor/screen-orientation'
import { onPhone } from './platform.ts'

/** Before version 140, a web view ends at the system bars. Behind them is then the dark background of the app's window. */
const isBehindSystemBars = Number(/Chrome\/(\d+)/.exec(navigator.userAgent)?.[1]) >= 140

/** The app itself is locked to portrait. Games, chats and videos can be rotated while they are open. */
export function allowRotation(allowed: boolean): void {
  if (!onPhone) return
  const set = allowed ? ScreenOrientation.unlock() : ScreenOrientation.lock({ orientation: 'portrait' })
  set.catch(() => console.warn('Could not set the screen orientation'))
}

export type Brightness = 'light' | 'dark'

/** Makes the icons of the system bars readable. `top` and `bottom` are the brightness of the app behind them. */
export function setSystemBars(top: Brightness, bottom: Brightness): void {
  if (!onPhone) return
  const style = (background: Brightness) =>
    background === 'light' && isBehindSystemBars ? SystemBarsStyle.Light : SystemBarsStyle.Dark
  void SystemBars.setStyle({ bar: SystemBarType.StatusBar, style: style(top) })
  void SystemBars.setStyle({ bar: SystemBarType.NavigationBar, style: style(bottom) })
}

/** How much of the page each system bar covers. */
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

/** A browser closes only windows that a script has opened. */
export function exitApp(): void {
  if (onPhone) void App.exitApp()
  else window.close()
}
