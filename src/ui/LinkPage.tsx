import { useSite } from '../services/configuration.ts'
import type { PageArgs } from '../services/navigation.ts'
import { WebPage } from './WebPage.tsx'

/** The page "webPage": a link that somebody has tapped. */
export default function LinkPage({ args }: { args: PageArgs }) {
  const site = useSite()
  return <WebPage address={args.address ?? ''} title={args.title || site.agentTitle} />
}
