import { exitApp } from './device.ts'
import { showToast } from './popups.ts'

/**
 * Dialogs and lists over the page close on Escape. The phone's back button means the same to them, unless they have
 * come some steps and show a button that leads back one. So may a page.
 */
export function onBack(): void {
  const open = document.querySelectorAll('[data-open]:is([role$=dialog], [role=menu], :has([role=listbox]))')
  const uppermost = [...open].at(-1)
  const oneStep = (uppermost ?? document.querySelector('main'))?.querySelector<HTMLElement>('[data-back]:enabled')
  if (oneStep) oneStep.click()
  else if (uppermost) uppermost.dispatchEvent(escapeKey())
  else history.back()
}

/** Not a `KeyboardEvent`: after one, whatever has the focus next would wear the ring that is for keyboards. */
const escapeKey = () => Object.assign(new Event('keydown', { bubbles: true }), { key: 'Escape' })

let lastExitPress = Number.NEGATIVE_INFINITY

/** Who comes to the start of the history by "back" is asked to press again to leave. */
export function onStartReached(): void {
  const now = Date.now()
  if (now - lastExitPress <= 2000) exitApp()
  else {
    lastExitPress = now
    showToast('Press again to exit')
    history.forward()
  }
}
