import { isBlocked } from './configuration.ts'
import { exitApp } from './phone/device.ts'
import { showToast } from './popups.ts'
import { useRoute } from './route.ts'

/**
 * Closes the uppermost dialog or list, as Escape does. If a dialog or a page has several steps, its own back button
 * (`data-back`) is pressed instead.
 */
export function onBack(): void {
  const open = document.querySelectorAll('[data-open]:is([role$=dialog], [role=menu], :has([role=listbox]))')
  // An alert lies above everything, also above a dialog that has opened later.
  const uppermost = [...open].find(({ role }) => role === 'alertdialog') ?? [...open].at(-1)
  const stepBack = (uppermost ?? document.querySelector('main'))?.querySelector<HTMLElement>('[data-back]:enabled')
  if (stepBack) stepBack.click()
  else if (uppermost) uppermost.dispatchEvent(escapeKey())
  // The pages below a status page stay as they are until the site is open again.
  else if (isBlocked() && useRoute.getState().overlay !== 'webPage') onStartReached()
  else history.back()
}

/** Not a `KeyboardEvent`: after one, the browser shows a focus ring on the next element that gets the focus. */
const escapeKey = () => Object.assign(new Event('keydown', { bubbles: true }), { key: 'Escape' })

let lastExitPress = Number.NEGATIVE_INFINITY

/** Runs after "back" on the home page or on a status page. Pressing again within 2 s closes the app. */
export function onStartReached(): void {
  const now = Date.now()
  if (now - lastExitPress <= 2000) exitApp()
  else {
    lastExitPress = now
    showToast('Press again to exit')
  }
}
