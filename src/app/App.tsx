import { useConfiguration } from '@/services/configuration.ts'
import { useWebPage } from '@/services/webPage.ts'
import { Lazy } from '@/ui/Lazy.tsx'
import { Popups } from '@/ui/Popups.tsx'
import { HomeFrame } from './HomeFrame.tsx'
import { Splash } from './Splash.tsx'

const webPageLayer = () => import('@/ui/WebPageLayer.tsx')
const obstacle = () => import('./StatusPage.tsx')

/** The splash, then the site, or what stands between the player and the site. */
export function App() {
  const situation = useConfiguration((state) => state.appStatus)
  const { page: webPage } = useWebPage()
  return (
    <>
      {situation.kind === 'starting' && <Splash />}
      {situation.kind === 'open' && <HomeFrame />}
      {situation.kind !== 'starting' && situation.kind !== 'open' && (
        <Lazy component={obstacle} props={{ situation }} placeholder={<Splash />} />
      )}
      {webPage && <Lazy component={webPageLayer} props={{ page: webPage }} placeholder={null} />}
      <Popups />
    </>
  )
}
