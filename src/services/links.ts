import { destinationOf } from '@/core/links.ts'
import { configuration } from './configuration.ts'
import { openPage } from './navigation.ts'
import { showToast } from './notices.ts'
import { openOutside } from './outside.ts'

/** A link of the site as a whole address; what is no address stays as it is and leads nowhere. */
export function siteAddress(link: string): string {
  try {
    return new URL(link, configuration().remote?.baseUrl || undefined).href
  } catch {
    return link
  }
}

/** Follows a link that the site has written: to another app, or to a page inside this one. */
export async function followLink(link: string, title = ''): Promise<void> {
  const address = siteAddress(link)
  if (destinationOf(address) === 'inside') openPage('webPage', { address, title })
  else await leaveFor(address)
}

/** Hands an address to the phone, and says so when it cannot be opened. */
export async function leaveFor(address: string): Promise<void> {
  if (!(await openOutside(address))) showToast('This link cannot be opened here.')
}
