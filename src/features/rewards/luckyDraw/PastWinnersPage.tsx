import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { pastWinners } from '../api.ts'
import { RewardsPageFrame } from '../RewardsPageFrame.tsx'
import { shared } from '../shared.ts'
import styles from './PastWinnersPage.module.css'

export default function PastWinnersPage() {
  const t = useTranslate()
  return (
    <RewardsPageFrame title={t('rewards_past_winner_title')}>
      <h2 className={styles.month}>{t('rewards_last_month')}</h2>
      <QueryContent query={useQuery(pastWinners)}>
        {(winners) => (
          <>
            {winners.length === 0 && <p className={`${shared.panel} ${styles.none}`}>{t('rewards_no_winners_yet')}</p>}
            {[...Map.groupBy(winners, ({ rank }) => rank)].map(([rank, group]) => (
              <section key={rank} className={`${shared.panel} ${shared.deep} ${styles.rank}`}>
                <h3>{rank}</h3>
                <ul className={styles.winners}>
                  {group.map(({ name, picture }, index) => (
                    // biome-ignore lint/suspicious/noArrayIndexKey: two masked names may be the same
                    <li key={index} className={styles.winner}>
                      <Picture
                        src={picture}
                        alt=""
                        className={styles.avatar}
                        fallback={
                          <span className={styles.avatar}>
                            <Icon name="player" size={18} />
                          </span>
                        }
                      />
                      <span>{name}</span>
                    </li>
                  ))}
                </ul>
              </section>
            ))}
          </>
        )}
      </QueryContent>
    </RewardsPageFrame>
  )
}
