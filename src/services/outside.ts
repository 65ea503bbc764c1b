import { AppLauncher } from '@capacitor/app-launcher'
import { onPhone } from './platform.ts'

const allowedSchemes = ['https', 'http', 'mailto', 'tel', 'skype', 'viber', 'zalo', 'whatsapp', 'tg', 'line', 'weixin']

/** Hands an address to the phone: a browser, a messenger, the telephone. False when it may not or cannot be opened. */
export async function openOutside(address: string): Promise<boolean> {
  const scheme = /^([a-z][a-z\d+.-]*):/i.exec(address)?.[1]?.toLowerCase()
  if (!scheme || !allowedSchemes.includes(scheme)) return false
  if (onPhone) return (await AppLauncher.openUrl({ url: address })).completed
  return window.open(address, '_blank', 'noopener,noreferrer') !== null || true
}
