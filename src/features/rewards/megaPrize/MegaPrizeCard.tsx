import { formatAmount } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import type { MegaPrize } from '../api.ts'
import goldCoin from '../art/gold-coin.svg'
import { PrizePicture } from '../PrizePicture.tsx'
import styles from './MegaPrizeCard.module.css'
import { openRedeemMegaPrize } from './RedeemMegaPrizeDialog.tsx'

export function MegaPrizeCard({ prize }: { prize: MegaPrize }) {
  const t = useTranslate()
  const { name, picture, price, quantity, redeemable } = prize
  return (
    <li className={styles.card} data-gone={quantity < 1 || undefined}>
      <PrizePicture src={picture} className={styles.picture} />
      <strong className={styles.name}>{name}</strong>
      <span className={styles.price}>
        <img src={goldCoin} alt="" width={18} height={18} />
        {t('rewards_n_gold_coins', { amount: formatAmount(price) })}
      </span>
      {quantity > 0 && (
        <Button
          disabled={!redeemable}
          aria-label={`${t('rewards_redeem')}: ${name}`}
          onClick={() => openRedeemMegaPrize(prize)}
        >
          {t('rewards_redeem')}
        </Button>
      )}
    </li>
  )
}
