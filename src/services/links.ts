import { destinationOf } from '@/core/links.ts'
import { siteAddress } from './configuration.ts'
import { showToast } from './notices.ts'
import { openOutside } from './outside.ts'
import { openWebPage } from './webPage.ts'

/** Follows a link that the site has written: to another app, or to a page inside this one. */
export async function followLink(link: string, title = ''): Promise<void> {
  const address = siteAddress(link)
  if (destinationOf(address) === 'inside') openWebPage({ content: address, title })
  else await leaveFor(address)
}

/** Hands an address to the phone, and says so when it cannot be opened. */
export async function leaveFor(address: string): Promise<void> {
  if (!(await openOutside(address))) showToast('This link cannot be opened here.')
}
