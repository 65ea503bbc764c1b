import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { useDailyCheckIn } from '../checkIn/CheckInDialog.tsx'
import { RewardsPageFrame } from '../RewardsPageFrame.tsx'
import { RewardsTabs } from '../RewardsTabs.tsx'
import { HowToWinTab } from './HowToWinTab.tsx'
import { LuckyDrawTicketsTab } from './LuckyDrawTicketsTab.tsx'
import { YourPrizeTab } from './YourPrizeTab.tsx'

const titles = { ticket: 'rewards_the_ticket', howToWin: 'rewards_how_to_win', prizes: 'rewards_your_prize' } as const

type Tab = keyof typeof titles

export default function LuckyDrawPage({ args }: { args: { tab?: Tab } }) {
  const t = useTranslate()
  useDailyCheckIn('lucky-draw')
  const { tab = 'ticket' } = args
  const show = (next: Tab) => openPage('luckyDraw', { tab: next })
  const title = t('rewards_lucky_draw')
  return (
    <RewardsPageFrame
      title={title}
      tabs={<RewardsTabs label={title} value={tab} onChange={show} titles={titles} own="prizes" />}
    >
      {tab === 'ticket' && <LuckyDrawTicketsTab />}
      {tab === 'howToWin' && <HowToWinTab onShowPrizes={() => show('prizes')} />}
      {tab === 'prizes' && <YourPrizeTab />}
    </RewardsPageFrame>
  )
}
