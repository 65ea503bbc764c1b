import { useTranslate } from '@/services/language.ts'
import goldCoin from '../art/gold-coin.svg'
import { RewardsPageFrame } from '../RewardsPageFrame.tsx'
import { shared } from '../shared.ts'
import styles from './HowToGetGoldCoinsPage.module.css'

const methods = [
  ['rewards_method_1', 'rewards_wager_turnover_rate', 'rewards_wager_multiplier_desc'],
  ['rewards_method_2', 'rewards_streak_and_earn', 'rewards_streak_gold_desc'],
  ['rewards_method_3', 'rewards_spin_the_wheel', 'rewards_streak_gold_desc']
] as const

export default function HowToGetGoldCoinsPage() {
  const t = useTranslate()
  return (
    <RewardsPageFrame title={t('rewards_how_to_get_gold_coins')}>
      <img src={goldCoin} alt="" width={104} height={104} className={`${shared.bobbing} ${styles.coin}`} />
      {methods.map(([heading, title, text]) => (
        <section key={heading} className={`${shared.panel} ${styles.method}`}>
          <h2>{t(heading)}</h2>
          <h3>{t(title)}</h3>
          <p className={shared.note}>{t(text)}</p>
        </section>
      ))}
    </RewardsPageFrame>
  )
}
