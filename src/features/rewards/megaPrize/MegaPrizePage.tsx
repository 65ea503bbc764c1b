import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { useDailyCheckIn } from '../checkIn/CheckInDialog.tsx'
import { RewardsPageFrame } from '../RewardsPageFrame.tsx'
import { RewardsTabs } from '../RewardsTabs.tsx'
import { MegaPrizeList } from './MegaPrizeList.tsx'
import { RedemptionHistoryTab } from './RedemptionHistoryTab.tsx'

const titles = { prizes: 'rewards_the_prize', redemption: 'rewards_redemption' } as const

type Tab = keyof typeof titles

export default function MegaPrizePage({ args }: { args: { tab?: Tab } }) {
  const t = useTranslate()
  useDailyCheckIn('mega-prize')
  const { tab = 'prizes' } = args
  const title = t('rewards_loyalty_mega_prize')
  return (
    <RewardsPageFrame
      title={title}
      tabs={
        <RewardsTabs
          label={title}
          value={tab}
          onChange={(next) => openPage('megaPrize', { tab: next })}
          titles={titles}
          own="redemption"
        />
      }
    >
      {tab === 'prizes' ? <MegaPrizeList /> : <RedemptionHistoryTab />}
    </RewardsPageFrame>
  )
}
