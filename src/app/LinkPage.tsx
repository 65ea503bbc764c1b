import { useEffect } from 'react'
import { useSite } from '@/services/configuration.ts'
import { siteAddress } from '@/services/links.ts'
import { openPage, type PageArgs } from '@/services/navigation.ts'
import { WebPage } from '@/ui/WebPage.tsx'

/** The page "webPage": a link that somebody has tapped. */
export default function LinkPage({ args: { address = '', title } }: { args: PageArgs }) {
  const site = useSite()
  useEffect(() => {
    // The name of this page alone leads nowhere.
    if (address === '') openPage('Home')
  }, [address])
  return <WebPage address={address.startsWith('/') ? siteAddress(address) : address} title={title || site.agentTitle} />
}
