import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { refreshProfile, usePlayer } from '@/services/profile.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { ErrorState } from '@/ui/ErrorState.tsx'
import { Progress } from '@/ui/Progress.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { ApplyBonusForm } from './ApplyBonusForm.tsx'
import { type Bonus, myBonus } from './api.ts'
import { BonusHistoryDialog } from './BonusHistoryDialog.tsx'
import styles from './BonusPage.module.css'

/** Requests about bonuses need an id from the profile. If the profile is missing, "Try again" fetches it. */
export function BonusPage() {
  const playerId = usePlayer()?.agentId
  return playerId ? <Bonuses playerId={playerId} /> : <ErrorState onRetry={() => void refreshProfile()} />
}

function Bonuses({ playerId }: { playerId: string }) {
  const t = useTranslate()
  const [historyOpen, setHistoryOpen] = useState(false)
  return (
    <>
      <QueryContent query={useQuery(myBonus(playerId))}>
        {({ bonus, mayTakeOne }) => (
          <>
            {bonus && <BonusCard bonus={bonus} />}
            {mayTakeOne && <ApplyBonusForm playerId={playerId} />}
            {!bonus && !mayTakeOne && <p className="card">{t('There is no bonus for you at the moment.')}</p>}
          </>
        )}
      </QueryContent>
      <Button variant="secondary" onClick={() => setHistoryOpen(true)}>
        {t('bonus_history')}
      </Button>
      {historyOpen && <BonusHistoryDialog playerId={playerId} onClose={() => setHistoryOpen(false)} />}
    </>
  )
}

function BonusCard({ bonus }: { bonus: Bonus }) {
  const t = useTranslate()
  const { name, kind, amount, times, target, reached, percent, winnings } = bonus
  return (
    <article className={`card ${styles.card}`}>
      <h2 className={styles.name}>{name || '-'}</h2>
      <Progress label={t('bonus_turnover')} percent={Math.min(100, percent)} exact />
      <DetailList>
        <Detail label={t('bonus_type')}>{kind}</Detail>
        <Detail label={t('bonus_amount')}>
          <Amount value={amount} currency />
        </Detail>
        <Detail label={t('turn_over_target')}>
          <Target amount={amount} times={times}>
            <Amount value={target} currency />
          </Target>
        </Detail>
        <Detail label={t('current_turnover')}>
          <Amount value={reached} currency />
        </Detail>
        {winnings && (
          <>
            <Detail label={t('winning_target')}>
              <Target amount={amount} times={winnings.times}>
                <Amount value={winnings.target} currency />
              </Target>
            </Detail>
            <Detail label={t('current_winnings')}>
              <Amount value={winnings.reached} currency />
            </Detail>
          </>
        )}
      </DetailList>
    </article>
  )
}

/** A target, and below it the calculation behind it. */
function Target({ amount, times, children }: { amount?: number; times?: number; children: ReactNode }) {
  if (amount === undefined || times === undefined) return '-'
  return (
    <>
      {children}
      <small className={styles.calculation}>
        <Amount value={amount} /> x {times}
      </small>
    </>
  )
}
