import { AppLauncher } from '@capacitor/app-launcher'
import { appAddress, destinationOf } from '@/core/links.ts'
import { onPhone } from './platform.ts'
import { showToast } from './popups.ts'

/** Opens a link in a browser or another app. Returns false if the link is not allowed, or if no app can open it. */
export async function openExternal(address: string): Promise<boolean> {
  return destinationOf(address) !== 'refused' && openApp(address)
}

/** Like `openExternal`, but allows the links of all apps. */
export async function openApp(address: string): Promise<boolean> {
  if (onPhone) return (await AppLauncher.openUrl({ url: appAddress(address) })).completed
  window.open(address, '_blank', 'noopener,noreferrer')
  return true
}

export async function openExternalOrWarn(address: string, open = openExternal): Promise<void> {
  if (!(await open(address))) showToast('This link cannot be opened here.')
}
