import { PopupBanner } from '@/features/banners/PopupBanner.tsx'
import { RewardsEntryBanner } from '@/features/rewards/RewardsEntryBanner.tsx'
import { useSiteRecord } from '@/services/configuration.ts'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import { useHomeData } from './api.ts'
import styles from './HomeEnd.module.css'
import { HomeFooter } from './HomeFooter.tsx'
import { PromotedGame } from './PromotedGame.tsx'
import { PullToRefresh } from './PullToRefresh.tsx'

/** The end of the home page, and everything that floats over the page. It renders last. */
export function HomeEnd() {
  const home = useHomeData()
  const notice = useSiteRecord().settings?.homeNotice ?? ''
  return (
    <>
      {notice.includes('<div') && <SiteHtml className={styles.notice} html={notice} />}
      <HomeFooter />
      {home && <PopupBanner page="home" offer={home.popupBanner} />}
      <PromotedGame />
      <RewardsEntryBanner />
      <PullToRefresh />
    </>
  )
}
