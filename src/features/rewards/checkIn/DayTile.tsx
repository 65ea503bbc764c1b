import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import type { CheckInDay } from '../api.ts'
import { rewardKinds } from '../reward.ts'
import styles from './DayTile.module.css'
import { dayState } from './dayState.ts'

export function DayTile({ day }: { day: CheckInDay }) {
  const t = useTranslate()
  const state = dayState(day)
  const { kind, amount } = day.reward
  return (
    <li className={styles.day} data-state={state}>
      <span className={styles.card}>
        <img src={rewardKinds[kind].picture} alt={t(rewardKinds[kind].label)} width={38} height={38} />
        <strong>{kind === 'spin' ? t('rewards_spin') : amount}</strong>
        <span className={styles.mark}>
          {(state === 'claimed' || state === 'today') && <Icon name="check" size={13} />}
          {state === 'locked' && <Icon name="lock" size={11} />}
          {state === 'missed' && t('rewards_missed')}
        </span>
      </span>
      <span className={styles.name}>{day.isToday ? t('rewards_today') : t('Day {number}', { number: day.place })}</span>
      {state === 'claimed' && <span className="visually-hidden">{t('Claimed')}</span>}
    </li>
  )
}
