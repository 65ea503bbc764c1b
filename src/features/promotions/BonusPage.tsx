import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { refreshProfile } from '@/services/refreshProfile.ts'
import { usePlayer } from '@/services/session.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Fact, Facts } from '@/ui/Facts.tsx'
import { Failure } from '@/ui/Failure.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { Progress } from '@/ui/Progress.tsx'
import { ApplyBonusForm } from './ApplyBonusForm.tsx'
import { type Bonus, myBonus } from './api.ts'
import { BonusHistoryDialog } from './BonusHistoryDialog.tsx'
import styles from './BonusPage.module.css'

/** The site knows the player by an id of the profile. Where that did not come with the sign-in, it is asked for again. */
export function BonusPage() {
  const playerId = usePlayer()?.agentId
  return playerId ? <Bonuses playerId={playerId} /> : <Failure onRetry={() => void refreshProfile()} />
}

/** The bonus that the player plays for; without one, a way to take one by its code. */
function Bonuses({ playerId }: { playerId: string }) {
  const t = useTranslate()
  const [historyOpen, setHistoryOpen] = useState(false)
  return (
    <>
      <Loadable query={useQuery(myBonus(playerId))}>
        {({ bonus, mayTakeOne }) => (
          <>
            {bonus && <BonusCard bonus={bonus} />}
            {mayTakeOne && <ApplyBonusForm playerId={playerId} />}
            {!bonus && !mayTakeOne && <p className="plate">{t('There is no bonus for you at the moment.')}</p>}
          </>
        )}
      </Loadable>
      <Button look="quiet" onClick={() => setHistoryOpen(true)}>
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
    <article className={`plate ${styles.card}`}>
      <h2 className={styles.name}>{name || '-'}</h2>
      <Progress label={t('bonus_turnover')} percent={Math.min(100, percent)} exact />
      <Facts>
        <Fact label={t('bonus_type')}>{kind}</Fact>
        <Fact label={t('bonus_amount')}>
          <Amount value={amount} currency />
        </Fact>
        <Fact label={t('turn_over_target')}>
          <Product amount={amount} times={times}>
            <Amount value={target} currency />
          </Product>
        </Fact>
        <Fact label={t('current_turnover')}>
          <Amount value={reached} currency />
        </Fact>
        {winnings && (
          <>
            <Fact label={t('winning_target')}>
              <Product amount={amount} times={winnings.times}>
                <Amount value={winnings.target} currency />
              </Product>
            </Fact>
            <Fact label={t('current_winnings')}>
              <Amount value={winnings.reached} currency />
            </Fact>
          </>
        )}
      </Facts>
    </article>
  )
}

/** What the player has to reach, and in small how it comes about. */
function Product({ amount, times, children }: { amount?: number; times?: number; children: ReactNode }) {
  if (amount === undefined || times === undefined) return '-'
  return (
    <>
      {children}
      <small className={styles.sum}>
        <Amount value={amount} /> x {times}
      </small>
    </>
  )
}
