import { AppLauncher } from '@capacitor/app-launcher'
import { destinationOf } from '@/core/links.ts'
import { onPhone } from './platform.ts'

/** Hands an address to the phone: a browser, a messenger, the telephone. False when it may not or cannot be opened. */
export async function openOutside(address: string): Promise<boolean> {
  if (destinationOf(address) === 'refused') return false
  if (onPhone) return (await AppLauncher.openUrl({ url: address })).completed
  window.open(address, '_blank', 'noopener,noreferrer')
  return true
}
