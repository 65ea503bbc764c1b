import { useQuery } from '@tanstack/react-query'
import { turnover } from '@/features/wallet/api.ts'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Progress } from '@/ui/Progress.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import styles from './TurnoverProgress.module.css'

/** The turnover is the amount that the player has to bet before a withdrawal. */
export function TurnoverProgress() {
  const t = useTranslate()
  return (
    <QueryContent query={useQuery(turnover)}>
      {({ percent, target, reached }) => (
        <section className={`card ${styles.turnover}`} aria-label={t('turnover_progress')}>
          <Progress label={t('turnover_progress')} percent={percent} />
          <DetailList>
            <Detail label={t('turnover_target')}>
              <Amount value={target} cents currency />
            </Detail>
            <Detail label={t('current_turnover')}>
              <Amount value={reached} cents currency />
            </Detail>
          </DetailList>
        </section>
      )}
    </QueryContent>
  )
}
