import { translate } from '../language.ts'
import { type Tone, usePopups } from '../popups.ts'
import { showMessage } from './webViewScripts.ts'

const colours: Record<Tone, string> = {
  success: 'rgb(41 108 3)',
  error: 'rgb(162 41 41)',
  warning: 'rgb(162 41 41)',
  info: 'rgb(0 153 204)'
}

/**
 * Shows the app's toasts and notifications in the external page that covers them; `run` executes a script there. A page
 * that has just loaded calls `repeat`, because the last one did not stay.
 */
export function forwardMessages(run: (script: string) => void): { repeat: () => void; stop: () => void } {
  const repeat = () => {
    const [notification] = usePopups.getState().notifications
    if (!notification) return
    const { tone, title, body } = notification
    const message = { title: title && translate(title), body, colour: colours[tone] }
    run(showMessage({ ...message, place: 'top', duration: 5000 }))
  }
  const stop = usePopups.subscribe(({ toast, notifications }, before) => {
    if (toast && toast !== before.toast)
      run(showMessage({ body: translate(toast.message), colour: '#222', place: 'bottom', duration: 3000 }))
    if (notifications[0] !== before.notifications[0]) repeat()
  })
  return { repeat, stop }
}
