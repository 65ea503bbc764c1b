import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Empty } from '@/ui/Empty.tsx'
import { Fact, Facts } from '@/ui/Facts.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { Moment } from '@/ui/Moment.tsx'
import { Progress } from '@/ui/Progress.tsx'
import { Status } from '@/ui/Status.tsx'
import { myPromotion, type PromotionRun } from './api.ts'
import styles from './MyPromotionView.module.css'

/** The promotion that runs for the player, and the way to others. */
export function MyPromotionView() {
  const t = useTranslate()
  return (
    <Loadable query={useQuery(myPromotion)}>
      {({ run }) => (
        <>
          {run ? <Run run={run} /> : <Empty>{t('You have no promotion at the moment.')}</Empty>}
          <Button look={run ? 'quiet' : 'main'} onClick={() => openPage('promotions')}>
            {t('See all promotions')}
          </Button>
        </>
      )}
    </Loadable>
  )
}

function Run({ run }: { run: PromotionRun }) {
  const t = useTranslate()
  const { title, kind, bonus, target, reached, winnings, endsAt, status } = run
  return (
    <article className={`plate ${styles.run}`}>
      <header className={styles.head}>
        <Progress ring label={t('turnover_progress')} percent={target ? ((reached ?? 0) / target) * 100 : 0} />
        <div className={styles.title}>
          {status && <Status tone={status === 'Approved' ? 'success' : 'error'}>{t({ site: status })}</Status>}
          <h2>{title || '-'}</h2>
        </div>
      </header>
      <Facts>
        <Fact label={t('PromotionTypeProfile')}>{kind && t(kind)}</Fact>
        <Fact label={t('BonusDepositProfile')}>
          <Amount value={bonus} currency />
        </Fact>
        <Fact label={t('currentTurnOver')}>
          <Amount value={reached} currency />
        </Fact>
        <Fact label={t('conditionPromotionEnds')}>
          <Amount value={target} currency />
        </Fact>
        {winnings && (
          <>
            <Fact label={t('total_win_lose')}>
              <Amount value={winnings.reached} currency />
            </Fact>
            <Fact label={t('win_lose_target')}>
              <Amount value={winnings.target} currency />
            </Fact>
          </>
        )}
        <Fact label={t('promotionEndDate')}>{endsAt && <Moment value={endsAt} />}</Fact>
      </Facts>
    </article>
  )
}
