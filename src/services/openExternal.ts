import { AppLauncher } from '@capacitor/app-launcher'
import { appAddress, destinationOf } from '@/core/links.ts'
import { onPhone } from './platform.ts'
import { showToast } from './popups.ts'

/** Hands an address to the phone: a browser, a messenger, the telephone. False when it may not or cannot be opened. */
export async function openExternal(address: string): Promise<boolean> {
  return destinationOf(address) !== 'refused' && openApp(address)
}

/** Hands an address to whichever app of the phone it belongs to. */
export async function openApp(address: string): Promise<boolean> {
  if (onPhone) return (await AppLauncher.openUrl({ url: appAddress(address) })).completed
  window.open(address, '_blank', 'noopener,noreferrer')
  return true
}

/** Hands an address to the phone, and says so when it cannot be opened. */
export async function openExternalOrWarn(address: string, open = openExternal): Promise<void> {
  if (!(await open(address))) showToast('This link cannot be opened here.')
}
