import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Title } from '../Title.tsx'
import styles from './LongTimes.module.css'

const sides = [
  { title: 'Deposit', time: 'depositAvgTime', barWidth: 10 },
  { title: 'WithDrawal', time: 'withdrawalAvgTime', barWidth: 60 }
] as const

const colours: Colours = {
  background: 'colorDashboardServiceGradient',
  label: 'colorDashboardDetailsText',
  track: 'colorProductAdvantageProgressOverallBg',
  bar: 'colorProductAdvantageProgressActiveBg'
}

/** The average time of a deposit and a withdrawal in large digits, with a text about the service. */
export function LongTimes() {
  const t = useTranslate()
  return (
    <section>
      <Title>{t('ServiceAdvantage')}</Title>
      <div {...colourProps('long times', colours)} className={styles.times}>
        <ul>
          {sides.map(({ title, time, barWidth }) => (
            <li key={title}>
              <span>
                <strong>{t(title)}</strong>
                {t('AverageTime')}
              </span>
              <span className={styles.time}>
                <strong>{t(time)}</strong> {t('mins')}
              </span>
              <span className={styles.track}>
                <span style={{ width: barWidth }} />
              </span>
            </li>
          ))}
        </ul>
        <p>{t('ServiceAdvantagesLong')}</p>
      </div>
    </section>
  )
}
