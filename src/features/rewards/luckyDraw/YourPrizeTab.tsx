import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { ArchedTitle } from '../ArchedTitle.tsx'
import { wonPrizes } from '../api.ts'
import { WonPrizeRow } from '../delivery/WonPrizeRow.tsx'
import { NoPrizes } from '../NoPrizes.tsx'
import { shared } from '../shared.ts'
import styles from './YourPrizeTab.module.css'

export function YourPrizeTab() {
  const t = useTranslate()
  const winners = (
    <button type="button" className={`${shared.link} ${styles.winners}`} onClick={() => openPage('pastWinners')}>
      {t('rewards_view_past_winner')}
    </button>
  )
  return (
    <QueryContent query={useQuery(wonPrizes('lucky-draw'))}>
      {(prizes) =>
        prizes.length === 0 ? (
          <NoPrizes text="rewards_haven_t_won_any_prize">{winners}</NoPrizes>
        ) : (
          <>
            <header className={`${shared.panel} ${styles.head}`}>
              <h2>
                <ArchedTitle>{t('rewards_congrats')}</ArchedTitle>
              </h2>
              <p>{t('rewards_click_claim_to_proceed')}</p>
            </header>
            {[...Map.groupBy(prizes, ({ time }) => time)].map(([month, group]) => (
              <section key={month} className={`${shared.panel} ${shared.deep} ${shared.prizes}`}>
                <h3>{month}</h3>
                <ul className="staggered">
                  {group.map((prize) => (
                    <WonPrizeRow key={prize.id} programme="lucky-draw" prize={prize} />
                  ))}
                </ul>
              </section>
            ))}
            {winners}
          </>
        )
      }
    </QueryContent>
  )
}
