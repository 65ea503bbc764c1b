import { PageHost } from './PageHost.tsx'
import { SiteLogo } from './SiteLogo.tsx'

/** What stands around every page. */
export function HomeFrame() {
  return (
    <>
      <header style={{ height: 47 }}>
        <SiteLogo />
      </header>
      <main>
        <PageHost />
      </main>
    </>
  )
}
