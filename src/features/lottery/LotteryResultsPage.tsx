import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Page } from '@/ui/Page.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { allDraws } from './api.ts'
import styles from './LotteryResultsPage.module.css'

export default function LotteryResultsPage() {
  const t = useTranslate()
  return (
    <Page colours="lottery" title={t('today togel results')}>
      <QueryContent query={useQuery(allDraws)}>
        {(draws) =>
          draws.length === 0 ? (
            <EmptyState>{t('noDataMsg')}</EmptyState>
          ) : (
            <ul className={styles.draws}>
              {draws.map((draw) => (
                <li key={draw.market + draw.date + draw.number} className={`card ${styles.draw}`}>
                  <Picture
                    className={styles.logo}
                    src={draw.logo && `/assets/imgs/hkgp_game_logos/${draw.logo}`}
                    alt=""
                    fallback={<span className={styles.logo} />}
                  />
                  <div>
                    <h3>{draw.market}</h3>
                    <p className={styles.date}>{draw.date}</p>
                  </div>
                  <strong className={styles.number}>{draw.number}</strong>
                </li>
              ))}
            </ul>
          )
        }
      </QueryContent>
    </Page>
  )
}
