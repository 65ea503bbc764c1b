import { useTranslate } from '@/services/language.ts'
import goldCoin from './art/gold-coin.svg'
import styles from './HowToGetGoldCoinsPage.module.css'
import { look } from './look.ts'
import { RewardsPageFrame } from './RewardsPageFrame.tsx'

const methods = [
  ['rewards_method_1', 'rewards_wager_turnover_rate', 'rewards_wager_multiplier_desc'],
  ['rewards_method_2', 'rewards_streak_and_earn', 'rewards_streak_gold_desc'],
  ['rewards_method_3', 'rewards_spin_the_wheel', 'rewards_streak_gold_desc']
] as const

export default function HowToGetGoldCoinsPage() {
  const t = useTranslate()
  return (
    <RewardsPageFrame title={t('rewards_how_to_get_gold_coins')}>
      <img src={goldCoin} alt="" width={104} height={104} className={`${look.bobbing} ${styles.coin}`} />
      {methods.map(([heading, title, text]) => (
        <section key={heading} className={`${look.panel} ${styles.method}`}>
          <h2>{t(heading)}</h2>
          <h3>{t(title)}</h3>
          <p className={look.note}>{t(text)}</p>
        </section>
      ))}
    </RewardsPageFrame>
  )
}
