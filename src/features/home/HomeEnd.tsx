import { RewardsEntryBanner } from '@/features/rewards/RewardsEntryBanner.tsx'
import { useHomeData } from './api.ts'
import { HomeFooter } from './HomeFooter.tsx'
import { PopupBanner } from './PopupBanner.tsx'
import { PromotedGame } from './PromotedGame.tsx'
import { PullToRefresh } from './PullToRefresh.tsx'

/** What ends the home screen, and what lies over it once it stands. */
export function HomeEnd() {
  const home = useHomeData()
  return (
    <>
      <HomeFooter />
      {home && <PopupBanner page="home" offer={home.popupBanner} />}
      <PromotedGame />
      <RewardsEntryBanner />
      <PullToRefresh />
    </>
  )
}
