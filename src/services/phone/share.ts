import { showToast } from '../popups.ts'
import { copyText } from './clipboard.ts'
import { onPhone } from './platform.ts'

/** Copies the address if the browser cannot share. */
export async function shareAddress(address: string, title: string): Promise<void> {
  // Android does not share an address without a scheme.
  const url = /^https?:/i.test(address) ? address : `https://${address}`
  try {
    if (onPhone) await (await import('@capacitor/share')).Share.share({ url, title })
    else if (navigator.share) await navigator.share({ url, title })
    else if (await copyText(url)) showToast('Copied to clipboard')
  } catch {
    // The player has cancelled.
  }
}
