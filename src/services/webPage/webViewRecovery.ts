import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'
import { onPhone } from '../phone/platform.ts'
import { showAlert } from '../popups.ts'

// If the memory runs out, Android ends all web views of the app at once. `WebViewRecoveryPlugin` then loads the app's
// page again.

interface Plugin {
  addListener: (event: 'recovery', listener: () => void) => Promise<PluginListenerHandle>
}

const plugin = registerPlugin<Plugin>('WebViewRecovery')

const titleKey = 'externalPage'

/** Remembers the title of the external page that is open; undefined when it closes. */
export function rememberExternalPage(title: string | undefined): void {
  try {
    if (title === undefined) localStorage.removeItem(titleKey)
    else localStorage.setItem(titleKey, title)
  } catch {
    // With a full storage, the page still opens. Only the explanation would be missing.
  }
}

export function explainClosedPage(title: string): void {
  void showAlert({
    tone: 'info',
    title: { literal: title },
    body: 'Your phone has closed this page, perhaps because it ran out of memory.'
  })
}

/** Tells the player why the external page of the last run is gone, if the app has recovered since. */
export function explainRecovery(): void {
  const title = localStorage.getItem(titleKey)
  rememberExternalPage(undefined)
  if (onPhone && title !== null) void plugin.addListener('recovery', () => explainClosedPage(title))
}
