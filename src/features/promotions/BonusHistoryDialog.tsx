import { useQuery } from '@tanstack/react-query'
import { date } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import { Fact, Facts } from '@/ui/Facts.tsx'
import { List } from '@/ui/List.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { Moment } from '@/ui/Moment.tsx'
import { Status } from '@/ui/Status.tsx'
import { bonusHistory } from './api.ts'
import styles from './BonusHistoryDialog.module.css'

const isAhead = (time: string): boolean => Number(date(time)) > Date.now()

interface Props {
  playerId: string
  onClose: () => void
}

/** The last bonuses and what became of them. */
export function BonusHistoryDialog({ playerId, onClose }: Props) {
  const t = useTranslate()
  const query = useQuery(bonusHistory(playerId))
  const times = (count: number | undefined) => `x${count ?? 0}`
  return (
    <Dialog open title={t('Bonus history (Last 10 records)')} onClose={onClose}>
      <Loadable query={query}>
        {(bonuses) => (
          <List
            items={bonuses.map((bonus, index) => ({ ...bonus, place: index + 1 }))}
            keyOf={({ place }) => place}
            empty={t('No data found')}
          >
            {({ place, name, credit, times: multiple, target, reached, winnings, begunAt, endsAt, status }) => (
              <article className={`plate ${styles.bonus}`}>
                <header className={styles.head}>
                  <h3>
                    {place}. {name}
                  </h3>
                  {status && <Status tone={status === 'Completed' ? 'success' : 'error'}>{t({ site: status })}</Status>}
                </header>
                <Facts>
                  <Fact label={t('Bonus Credit Amount')}>
                    <Amount value={credit ?? 0} cents />
                  </Fact>
                  <Fact label={t('Turnover Multiply')}>{times(multiple)}</Fact>
                  <Fact label={t('Turnover Target')}>
                    <Amount value={target} cents />
                  </Fact>
                  <Fact label={t('Reached Turnover')}>
                    <Amount value={reached} cents />
                  </Fact>
                  <Fact label={t('Winning Multiply')}>{times(winnings.times)}</Fact>
                  <Fact label={t('Reached Winning')}>
                    <Amount value={winnings.reached} cents />
                  </Fact>
                  <Fact label={t('Winning Target')}>
                    <Amount value={winnings.target} cents />
                  </Fact>
                  <Fact label={t('Created Date')}>{begunAt && <Moment value={begunAt} />}</Fact>
                  <Fact label={t(isAhead(endsAt) ? 'promotionEndDate' : 'Bonus End Date')}>
                    {endsAt && <Moment value={endsAt} />}
                  </Fact>
                </Facts>
              </article>
            )}
          </List>
        )}
      </Loadable>
    </Dialog>
  )
}
