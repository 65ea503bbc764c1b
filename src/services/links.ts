import { destinationOf } from '@/core/links.ts'
import { siteAddress } from './configuration.ts'
import { openExternalOrWarn } from './openExternal.ts'
import { openWebPage } from './webPage.ts'

/** Follows a link that the site has written: to another app, or to a page inside this one. */
export async function followLink(link: string, title = ''): Promise<void> {
  const address = siteAddress(link)
  if (destinationOf(address) === 'internal') openWebPage({ content: address, title })
  else await openExternalOrWarn(address)
}
