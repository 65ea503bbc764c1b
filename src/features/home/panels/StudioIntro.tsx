import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Icon, type IconName } from '@/ui/Icon.tsx'
import { useHomeData } from '../api.ts'
import { GameRow } from '../Games.tsx'
import { Laurel } from './Laurel.tsx'
import styles from './StudioIntro.module.css'

const steps: { icon: IconName; title: TextKey; text: TextKey }[] = [
  { icon: 'player', title: 'Register', text: 'For an account' },
  { icon: 'deposit', title: 'Deposit', text: "It's Safe and Easy within 1 min" },
  { icon: 'withdraw', title: 'WithDrawal', text: 'Average time within 3mins' }
]

// These sites advertise with fixed numbers.
const counters: { icon: IconName; label: TextKey; count: string }[] = [
  { icon: 'funds', label: 'Total Bets', count: '107,883,000' },
  { icon: 'player', label: 'Total users', count: '1121' },
  { icon: 'referral', label: 'Online users', count: '900' }
]

const stepColours: Colours = {
  accent: 'colorDashboardFeatureIcon',
  title: 'colorDashboardFeatureText',
  label: 'colorDashboardFeatureSubTitleText'
}

const counterColours: Colours = {
  title: 'colorDashboardFeatureRatingsText',
  amount: 'colorDashboardRatingIcon',
  circle: 'colorDashboardRatingIconBg',
  accent: 'colorDashboardRatingIconsLeaf'
}

export function StudioIntro() {
  const t = useTranslate()
  const games = useHomeData()?.hotGames ?? []
  return (
    <section className={styles.intro}>
      <ol {...colourProps('steps', stepColours)} className={styles.row}>
        {steps.map(({ icon, title, text }) => (
          <li key={title}>
            <Icon name={icon} size={28} className={styles.icon} />
            <strong>{t(title)}</strong>
            <span className={styles.text}>{t(text)}</span>
          </li>
        ))}
      </ol>
      {games.length > 0 && (
        <div>
          <h2 {...colourProps('steps', stepColours)} className={styles.heading}>
            {t('From The')} <em>{t('Best Games Studios')}</em>
          </h2>
          <GameRow label={t('Best Games Studios')} games={games} variant="studios" />
        </div>
      )}
      <ul {...colourProps('counters of studios', counterColours)} className={`${styles.row} ${styles.counters}`}>
        {counters.map(({ icon, label, count }) => (
          <li key={label}>
            <Laurel>
              <Icon name={icon} size={20} className={styles.counterIcon} />
            </Laurel>
            <strong>{count}</strong>
            {t(label)}
          </li>
        ))}
      </ul>
    </section>
  )
}
