import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { wonPrizes } from '../api.ts'
import { WonPrizeRow } from '../delivery/WonPrizeRow.tsx'
import { NoPrizes } from '../NoPrizes.tsx'
import { shared } from '../shared.ts'

export function RedemptionHistoryTab() {
  const t = useTranslate()
  return (
    <QueryContent query={useQuery(wonPrizes('mega-prize'))}>
      {(prizes) =>
        prizes.length === 0 ? (
          <NoPrizes text="rewards_haven_t_redeemed_any_prize" />
        ) : (
          <section className={`${shared.panel} ${shared.deep} ${shared.prizes}`}>
            <h2>{t('rewards_redemption_history')}</h2>
            <p className={shared.note}>{t('rewards_click_claim_to_proceed_redemption')}</p>
            <ul className="staggered">
              {prizes.map((prize) => (
                <WonPrizeRow key={prize.id} programme="mega-prize" prize={prize} />
              ))}
            </ul>
          </section>
        )
      }
    </QueryContent>
  )
}
