import { firstQuestions } from '@/core/infoTopics.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Title } from '../Title.tsx'
import styles from './InfoTopics.module.css'
import { serviceColours } from './serviceColours.ts'

/** The button of each topic has a text or an arrow. */
export type TopicsVariant = 'buttons' | 'arrows'

const topics = ['info1', 'info4', 'info2', 'info3', 'info5', 'info6'] as const
type Topic = (typeof topics)[number]

const open = (topic: Topic) => {
  // "Talk to us"
  if (topic === 'info6') openPage('contact')
  else openPage('information', firstQuestions[topic])
}

export function InfoTopics({ variant }: { variant: TopicsVariant }) {
  const t = useTranslate()
  return (
    <ul {...colourProps('topics', serviceColours.topics)} className={styles.topics}>
      {topics.map((topic) => (
        <li key={topic}>
          <span id={topic}>{t(topic)}</span>
          <button type="button" className={styles[variant]} aria-describedby={topic} onClick={() => open(topic)}>
            <span className={variant === 'arrows' ? 'visually-hidden' : undefined}>{t('View More')}</span>
            {variant === 'arrows' && <Icon name="forward" size={20} />}
          </button>
        </li>
      ))}
    </ul>
  )
}

const bulletColours: Colours = {
  background: 'colorDashboardInfoCentreGradient',
  label: 'colorDashboardInfoText',
  accent: 'colorDashboardInfoBullet'
}

/** The three most important topics, for a home page without a service panel. */
export function InfoBullets() {
  const t = useTranslate()
  return (
    <section>
      <Title>{t('infoCenterText')}</Title>
      <ul {...colourProps('bullets', bulletColours)} className={styles.bullets}>
        {(['info1', 'info2', 'info3'] as const).map((topic) => (
          <li key={topic}>
            <button type="button" onClick={() => open(topic)}>
              {t(topic)}
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
}
