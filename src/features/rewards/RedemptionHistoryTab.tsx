import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { Loadable } from '@/ui/Loadable.tsx'
import { wonPrizes } from './api.ts'
import { look } from './look.ts'
import { NoPrizes } from './NoPrizes.tsx'
import { WonPrizeRow } from './WonPrizeRow.tsx'
import styles from './YourPrizeTab.module.css'

/** What the player has taken for gold coins. */
export function RedemptionHistoryTab() {
  const t = useTranslate()
  return (
    <Loadable query={useQuery(wonPrizes('mega-prize'))}>
      {(prizes) =>
        prizes.length === 0 ? (
          <NoPrizes text="rewards_haven_t_redeemed_any_prize" />
        ) : (
          <section className={`${look.panel} ${look.deep} ${styles.month}`}>
            <h2>{t('rewards_redemption_history')}</h2>
            <p className={look.note}>{t('rewards_click_claim_to_proceed_redemption')}</p>
            <ul className={styles.rows}>
              {prizes.map((prize) => (
                <WonPrizeRow key={prize.id} programme="mega-prize" prize={prize} />
              ))}
            </ul>
          </section>
        )
      }
    </Loadable>
  )
}
