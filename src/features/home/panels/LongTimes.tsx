import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Title } from '../Title.tsx'
import styles from './LongTimes.module.css'

const sides = [
  { title: 'Deposit', time: 'depositAvgTime', come: 10 },
  { title: 'WithDrawal', time: 'withdrawalAvgTime', come: 60 }
] as const

const colours: Colours = {
  background: 'colorDashboardServiceGradient',
  label: 'colorDashboardDetailsText',
  track: 'colorProductAdvantageProgressOverallBg',
  bar: 'colorProductAdvantageProgressActiveBg'
}

/** How long a deposit and a withdrawal take here, in large figures, and what the site says about it. */
export function LongTimes() {
  const t = useTranslate()
  return (
    <section>
      <Title>{t('ServiceAdvantage')}</Title>
      <div {...colourProps('long times', colours)} className={styles.times}>
        <ul>
          {sides.map(({ title, time, come }) => (
            <li key={title}>
              <span>
                <strong>{t(title)}</strong>
                {t('AverageTime')}
              </span>
              <span className={styles.time}>
                <strong>{t(time)}</strong> {t('mins')}
              </span>
              <span className={styles.track}>
                <span style={{ width: come }} />
              </span>
            </li>
          ))}
        </ul>
        <p>{t('ServiceAdvantagesLong')}</p>
      </div>
    </section>
  )
}
