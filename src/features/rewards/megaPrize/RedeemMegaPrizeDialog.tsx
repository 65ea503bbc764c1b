import { useEffect, useEffectEvent, useState } from 'react'
import { formatAmount } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showToast } from '@/services/popups.ts'
import { isStillOn, useRoute } from '@/services/route.ts'
import { HandledError } from '@/services/siteErrors.ts'
import { Button } from '@/ui/Button.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { claimMegaPrize, confirmDelivery, type MegaPrize } from '../api.ts'
import gift from '../art/gift.svg'
import goldCoin from '../art/gold-coin.svg'
import { hasDefaultAddress } from '../delivery/addresses.ts'
import { NoticeDialog } from '../NoticeDialog.tsx'
import { PrizePicture } from '../PrizePicture.tsx'
import { openDialog, RewardsDialog } from '../RewardsDialog.tsx'
import { useRewardAction } from '../rewardAction.tsx'
import { shared } from '../shared.ts'
import styles from './RedeemMegaPrizeDialog.module.css'

export const openRedeemMegaPrize = (prize: MegaPrize): void => openDialog(RedeemMegaPrizeDialog, { prize })

/** After the purchase the prize is sent to the default address, and the player can choose another one. */
function RedeemMegaPrizeDialog({ prize, onClose }: { prize: MegaPrize; onClose: () => void }) {
  const t = useTranslate()
  const { run, busy } = useRewardAction(
    async () => {
      const from = useRoute.getState()
      await claimMegaPrize(prize.id)
      onClose()
      // If this fails, the player can still have the prize sent later.
      if (hasDefaultAddress())
        await confirmDelivery('mega-prize', prize.id).catch((failure) => {
          if (failure instanceof HandledError) throw failure
        })
      // If the player has gone to another page meanwhile, stay there.
      if (!isStillOn(from)) return showToast('The prize is yours!')
      openPage('megaPrize', { tab: 'redemption' })
      openPage('deliveryAddresses', { programme: 'mega-prize', prize: prize.id })
      openDialog(NoticeDialog, {
        title: 'The prize is yours!',
        text: 'Now tell us where to send it.',
        picture: gift
      })
    },
    {
      name: `redeem ${prize.id}`,
      programme: 'mega-prize',
      onError: onClose,
      showOutcome: () => openPage('megaPrize', { tab: 'redemption' })
    }
  )
  // Opened again during the purchase: if the dialog stayed, its button would buy the prize a second time.
  const [wasBusy] = useState(busy)
  const close = useEffectEvent(onClose)
  useEffect(() => {
    if (wasBusy && !busy) close()
  }, [wasBusy, busy])
  return (
    <RewardsDialog plain title={t('rewards_redeem')} onClose={onClose}>
      <div className={shared.trade} aria-hidden>
        <img src={goldCoin} alt="" width={64} height={64} />
        <Icon name="forward" size={26} />
        <PrizePicture src={prize.picture} className={styles.prize} />
      </div>
      <strong>{prize.name}</strong>
      <p className={styles.notice}>{t('rewards_gold_coins_deduction_notice', { amount: formatAmount(prize.price) })}</p>
      <Button busy={busy} onClick={() => void run()}>
        {t('rewards_confirm')}
      </Button>
    </RewardsDialog>
  )
}
