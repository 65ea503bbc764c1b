import { useEffect, useState } from 'react'
import { brand } from '@/core/brand.ts'
import { isForced } from '@/core/guard.ts'
import { useConfiguration, useFamily, useLocale, useSiteRecord } from '@/services/configuration.ts'
import { useNetworkLoss } from '@/services/phone/network.ts'
import { type Panel, useRoute } from '@/services/route.ts'
import { useSignedIn } from '@/services/session.ts'
import { Lazy, preload } from '@/ui/Lazy.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { BottomBar } from './BottomBar.tsx'
import { ChatButton } from './ChatButton.tsx'
import styles from './HomeFrame.module.css'
import { PageHost, usePageName, useShownPage } from './PageHost.tsx'
import { panels } from './panels.ts'
import { likelyNext } from './screens.ts'
import { TopBar } from './TopBar.tsx'
import { useHomeSnapshot } from './useHomeSnapshot.ts'

const balanceStrip = () => import('@/features/wallet/BalanceStrip.tsx')
const updateOffer = () => import('./UpdateOffer.tsx')
const connectionError = () => import('./ConnectionError.tsx')

/** The bars and panels around every page. */
export function HomeFrame() {
  const overlay = useRoute((route) => route.overlay)
  const panel = overlay === 'webPage' ? undefined : overlay
  const page = useShownPage()
  const name = usePageName()
  const { settings } = useSiteRecord()
  const hasBottomBar = settings?.isMobileBottomBar ?? false
  // A forced page has no balance and no floating chat button.
  const forced = isForced(page)
  const hasBalance = useSignedIn() && !forced
  const language = useLocale()
  const network = useNetworkLoss()
  const { colourBehindPage = '' } = useFamily()
  const hasUpdate = useConfiguration(({ version, remote }) => version.updateAvailable && remote?.apkUrl)
  const [opened, setOpened] = useState<Panel[]>([])
  useEffect(() => {
    // These open without delay if their code is already loaded.
    const idle = requestIdleCallback(() => {
      void Promise.allSettled([...likelyNext.map((component) => preload(component)), preload(connectionError)])
    })
    return () => cancelIdleCallback(idle)
  }, [])
  useEffect(() => {
    document.documentElement.style.backgroundColor = colourBehindPage
  }, [colourBehindPage])
  useHomeSnapshot(page === 'home' && !overlay, `${language} ${hasBalance}`)
  // A panel stays mounted after it has closed, for its closing animation.
  if (panel && !opened.includes(panel)) setOpened([...opened, panel])
  return (
    <>
      <div className={styles.frame} data-frame data-panel={panel} data-bar={hasBottomBar || undefined}>
        <TopBar />
        {hasBalance && (
          <div className={styles.balance}>
            <Lazy component={balanceStrip} props={{}} placeholder={null} />
          </div>
        )}
        <main inert={network.lost} tabIndex={-1} aria-label={name}>
          <PageHost name={name} />
        </main>
      </div>
      {network.lost && (
        // The page stays mounted below, so that the player's input is not lost.
        <div className={styles.offline} role="alert">
          <Lazy component={connectionError} props={{ onRetry: () => void network.check() }} placeholder={null} />
        </div>
      )}
      {brand.floatingPicture && (
        <Picture className={styles.floating} src={brand.floatingPicture} alt="" fallback={<span />} />
      )}
      {hasUpdate && page === 'home' && <Lazy component={updateOffer} props={{}} placeholder={null} />}
      {hasBottomBar ? <BottomBar /> : !forced && <ChatButton />}
      {opened.map((name) => (
        <Lazy key={name} component={panels[name]} props={{ open: panel === name }} placeholder={null} />
      ))}
    </>
  )
}
