import { useQuery } from '@tanstack/react-query'
import { turnover } from '@/features/wallet/api.ts'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Fact, Facts } from '@/ui/Facts.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { Progress } from '@/ui/Progress.tsx'
import styles from './TurnoverProgress.module.css'

/** How much the player has to bet before money can be withdrawn, and how much of that is done. */
export function TurnoverProgress() {
  const t = useTranslate()
  return (
    <Loadable query={useQuery(turnover)}>
      {({ percent, target, reached }) => (
        <section className={`plate ${styles.turnover}`} aria-label={t('turnover_progress')}>
          <Progress label={t('turnover_progress')} percent={percent} />
          <Facts>
            <Fact label={t('turnover_target')}>
              <Amount value={target} cents currency />
            </Fact>
            <Fact label={t('current_turnover')}>
              <Amount value={reached} cents currency />
            </Fact>
          </Facts>
        </section>
      )}
    </Loadable>
  )
}
