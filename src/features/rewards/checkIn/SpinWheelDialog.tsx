import { useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import { showToast } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { type Segment, spin } from '../api.ts'
import { dailyActionName, type Programme } from '../programmes.ts'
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

/** The wheel starts with the tap, and stops at the segment that the response names. */
export function SpinWheelDialog({ programme, segments, onShowCheckIn, onClose }: Props) {
  const t = useTranslate()
  const wheel = useRef<WheelMotion>(undefined)
  const { run, busy } = useRewardAction(
    async () => {
      wheel.current?.start()
      const result = await spin(programme).catch((failure) => {
        wheel.current?.stop()
        throw failure
      })
      const index = segments.findIndex(({ place }) => place === result.place)
      const hit = segments[index]
      if (hit) await wheel.current?.landAt(index, segments.length)
      // After a free spin the wheel stays open. If the player has closed it meanwhile, the result dialog opens instead.
      if (hit?.kind === 'spin' && wheel.current) return showToast({ literal: result.message || t('Spin again') })
      onClose()
      openDialog(RewardResultDialog, { programme, ...result, reward: hit ?? result.reward })
    },
    {
      name: dailyActionName(programme),
      programme,
      onError: onClose,
      showOutcome: onShowCheckIn
    }
  )
  return (
    <RewardsDialog title={t('rewards_try_your_luck')} onClose={onClose}>
      <div className={styles.text}>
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
