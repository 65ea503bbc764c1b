import { useQuery } from '@tanstack/react-query'
import { date } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { DateTime } from '@/ui/DateTime.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import { List } from '@/ui/List.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Status } from '@/ui/Status.tsx'
import { bonusHistory } from './api.ts'
import styles from './BonusHistoryDialog.module.css'

const isFuture = (time: string): boolean => Number(date(time)) > Date.now()

interface Props {
  playerId: string
  onClose: () => void
}

export function BonusHistoryDialog({ playerId, onClose }: Props) {
  const t = useTranslate()
  const query = useQuery(bonusHistory(playerId))
  const times = (count: number | undefined) => `x${count ?? 0}`
  return (
    <Dialog open title={t('Bonus history (Last 10 records)')} onClose={onClose}>
      <QueryContent query={query}>
        {(bonuses) => (
          <List
            items={bonuses.map((bonus, index) => ({ ...bonus, place: index + 1 }))}
            getKey={({ place }) => place}
            empty={t('No data found')}
          >
            {({ place, name, credit, times: multiple, target, reached, winnings, startedAt, endsAt, status }) => (
              <article className={`card ${styles.bonus}`}>
                <header className={styles.head}>
                  <h3>
                    {place}. {name}
                  </h3>
                  {status && (
                    <Status tone={status === 'Completed' ? 'success' : 'error'}>{t({ literal: status })}</Status>
                  )}
                </header>
                <DetailList>
                  <Detail label={t('Bonus Credit Amount')}>
                    <Amount value={credit ?? 0} cents />
                  </Detail>
                  <Detail label={t('Turnover Multiply')}>{times(multiple)}</Detail>
                  <Detail label={t('Turnover Target')}>
                    <Amount value={target} cents />
                  </Detail>
                  <Detail label={t('Reached Turnover')}>
                    <Amount value={reached} cents />
                  </Detail>
                  <Detail label={t('Winning Multiply')}>{times(winnings.times)}</Detail>
                  <Detail label={t('Reached Winning')}>
                    <Amount value={winnings.reached} cents />
                  </Detail>
                  <Detail label={t('Winning Target')}>
                    <Amount value={winnings.target} cents />
                  </Detail>
                  <Detail label={t('Created Date')}>{startedAt && <DateTime value={startedAt} />}</Detail>
                  <Detail label={t(isFuture(endsAt) ? 'promotionEndDate' : 'Bonus End Date')}>
                    {endsAt && <DateTime value={endsAt} />}
                  </Detail>
                </DetailList>
              </article>
            )}
          </List>
        )}
      </QueryContent>
    </Dialog>
  )
}
