import { AppLauncher } from '@capacitor/app-launcher'
import { allowedAddresses } from '@/core/links.ts'
import { translate } from '../language.ts'
import { showToast } from '../popups.ts'
import { onPhone } from './platform.ts'

/** Opens a link in a browser or another app. Returns false if the link is not allowed, or if no app can open it. */
export const openExternal = (address: string): Promise<boolean> => openFirst(allowedAddresses(address))

/** Like `openExternal`, but shows why nothing opens. `addressesOf` finds the addresses that a link may open. */
export async function openExternalOrWarn(address: string, addressesOf = allowedAddresses): Promise<void> {
  const addresses = addressesOf(address)
  if (await openFirst(addresses)) return
  const [, app] = /^(?!http)([\w+.-]+):/i.exec(addresses[0] ?? '') ?? []
  showToast(
    app
      ? { literal: translate('Unable to open {channel}. Please check if the app is installed.', { channel: app }) }
      : 'This link cannot be opened here.'
  )
}

/** Opens the first address that an app on the phone can open. */
async function openFirst(addresses: string[]): Promise<boolean> {
  for (const url of addresses) {
    if (!onPhone) window.open(url, '_blank', 'noopener,noreferrer')
    if (!onPhone || (await AppLauncher.openUrl({ url })).completed) return true
  }
  return false
}
