import { destinationOf } from '@/core/links.ts'
import { siteAddress } from './configuration.ts'
import { openExternalOrWarn } from './phone/openExternal.ts'
import { openWebPage } from './webPage.ts'

/** For links in texts and settings of the site. They lead to another app, or to an external page inside this one. */
export async function followLink(link: string, title = ''): Promise<void> {
  const address = siteAddress(link)
  if (destinationOf(address) === 'internal') openWebPage({ content: address, title })
  else await openExternalOrWarn(address)
}
