import { useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import { showToast } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { type Segment, spin } from '../api.ts'
import { dailyReward, type Programme } from '../programmes.ts'
import { openDialog, RewardsDialog } from '../RewardsDialog.tsx'
import { useRewardAction } from '../rewardAction.tsx'
import { shared } from '../shared.ts'
import { RewardResultDialog } from './RewardResultDialog.tsx'
import { SpinWheel } from './SpinWheel.tsx'
import styles from './SpinWheelDialog.module.css'
import type { WheelMotion } from './wheelMotion.ts'

interface Props {
  programme: Programme
  segments: Segment[]
  onShowCheckIn: () => void
  onClose: () => void
}

/** The wheel turns as soon as the player wants it, and stops where the site has drawn. */
export function SpinWheelDialog({ programme, segments, onShowCheckIn, onClose }: Props) {
  const t = useTranslate()
  const wheel = useRef<WheelMotion>(undefined)
  const { run, busy } = useRewardAction(
    async () => {
      wheel.current?.start()
      const drawn = await spin(programme).catch((failure) => {
        wheel.current?.stop()
        throw failure
      })
      const place = segments.findIndex((segment) => segment.place === drawn.place)
      const hit = segments[place]
      if (hit) await wheel.current?.landAt(place, segments.length)
      // The wheel is theirs once more, unless they have closed it: then the result says so.
      if (hit?.kind === 'spin' && wheel.current) return showToast({ site: drawn.message || t('Spin again') })
      onClose()
      openDialog(RewardResultDialog, { programme, ...drawn, reward: hit ?? drawn.reward })
    },
    {
      name: dailyReward(programme),
      programme,
      onError: onClose,
      showOutcome: onShowCheckIn
    }
  )
  return (
    <RewardsDialog title={t('rewards_try_your_luck')} onClose={onClose}>
      <div className={styles.words}>
        <h3>{t('rewards_spin_the_wheel')}</h3>
        <p className={shared.note}>{t('rewards_earn_coins_or_others')}</p>
      </div>
      <SpinWheel segments={segments} motion={wheel} busy={busy} onSpin={() => void run()} />
      <Button busy={busy} onClick={() => void run()}>
        {t('rewards_try_your_luck')}
      </Button>
    </RewardsDialog>
  )
}
