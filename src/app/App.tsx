import { useConfiguration } from '@/services/configuration.ts'
import { useSession } from '@/services/session.ts'
import { useWebPage } from '@/services/webPage.ts'
import { Lazy } from '@/ui/Lazy.tsx'
import { Popups } from '@/ui/Popups.tsx'
import { HomeFrame } from './HomeFrame.tsx'
import { Splash } from './Splash.tsx'

const webPageLayer = () => import('@/ui/WebPageLayer.tsx')
const statusPage = () => import('./StatusPage.tsx')

export function App() {
  const status = useConfiguration(({ appStatus }) => appStatus)
  const { page: webPage } = useWebPage()
  const frame = useSession(({ ownerChanges }) => ownerChanges)
  return (
    <>
      {status.kind === 'starting' && <Splash />}
      {/* Nothing that one player has typed or opened is there for the next. */}
      {status.kind === 'open' && <HomeFrame key={frame} />}
      {status.kind !== 'starting' && status.kind !== 'open' && (
        <Lazy component={statusPage} props={{ status }} placeholder={<Splash />} />
      )}
      {webPage && <Lazy component={webPageLayer} props={{ page: webPage }} placeholder={null} />}
      <Popups />
    </>
  )
}
