import { RewardsEntryBanner } from '@/features/rewards/RewardsEntryBanner.tsx'
import { HomeFooter } from './HomeFooter.tsx'
import { PopupBanner } from './PopupBanner.tsx'
import { PromotedGame } from './PromotedGame.tsx'
import { PullToRefresh } from './PullToRefresh.tsx'

/** What ends the home screen, and what lies over it once it stands. */
export function HomeEnd() {
  return (
    <>
      <HomeFooter />
      <PopupBanner />
      <PromotedGame />
      <RewardsEntryBanner />
      <PullToRefresh />
    </>
  )
}
