import { useConfiguration } from '@/services/configuration.ts'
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
  return (
    <>
      {status.kind === 'starting' && <Splash />}
      {status.kind === 'open' && <HomeFrame />}
      {status.kind !== 'starting' && status.kind !== 'open' && (
        <Lazy component={statusPage} props={{ status }} placeholder={<Splash />} />
      )}
      {webPage && <Lazy component={webPageLayer} props={{ page: webPage }} placeholder={null} />}
      <Popups />
    </>
  )
}
