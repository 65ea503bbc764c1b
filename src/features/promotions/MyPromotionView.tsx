import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { DateTime } from '@/ui/DateTime.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Progress } from '@/ui/Progress.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Status } from '@/ui/Status.tsx'
import { type ActivePromotion, myPromotion } from './api.ts'
import styles from './MyPromotionView.module.css'

export function MyPromotionView() {
  const t = useTranslate()
  return (
    <QueryContent query={useQuery(myPromotion)}>
      {({ active }) => (
        <>
          {active ? (
            <PromotionCard promotion={active} />
          ) : (
            <EmptyState>{t('You have no promotion at the moment.')}</EmptyState>
          )}
          <Button variant={active ? 'secondary' : 'primary'} onClick={() => openPage('promotions')}>
            {t('See all promotions')}
          </Button>
        </>
      )}
    </QueryContent>
  )
}

function PromotionCard({ promotion }: { promotion: ActivePromotion }) {
  const t = useTranslate()
  const { title, kind, bonus, target, reached, winnings, endsAt, status } = promotion
  return (
    <article className={`card ${styles.card}`}>
      <header className={styles.head}>
        <Progress ring label={t('turnover_progress')} percent={target ? ((reached ?? 0) / target) * 100 : 0} />
        <div className={styles.title}>
          {status && <Status tone={status === 'Approved' ? 'success' : 'error'}>{t({ literal: status })}</Status>}
          <h2>{title || '-'}</h2>
        </div>
      </header>
      <DetailList>
        <Detail label={t('PromotionTypeProfile')}>{kind && t(kind)}</Detail>
        <Detail label={t('BonusDepositProfile')}>
          <Amount value={bonus} currency />
        </Detail>
        <Detail label={t('currentTurnOver')}>
          <Amount value={reached} currency />
        </Detail>
        <Detail label={t('conditionPromotionEnds')}>
          <Amount value={target} currency />
        </Detail>
        {winnings && (
          <>
            <Detail label={t('total_win_lose')}>
              <Amount value={winnings.reached} currency />
            </Detail>
            <Detail label={t('win_lose_target')}>
              <Amount value={winnings.target} currency />
            </Detail>
          </>
        )}
        <Detail label={t('promotionEndDate')}>{endsAt && <DateTime value={endsAt} />}</Detail>
      </DetailList>
    </article>
  )
}
