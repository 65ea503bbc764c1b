import { firstQuestions } from '@/core/infoTopics.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Icon } from '@/ui/Icon.tsx'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import styles from './InfoTopics.module.css'

const topics = ['info1', 'info2', 'info3'] as const

/** What newcomers ask first, each with its answer in the information centre. */
export function InfoTopics() {
  const t = useTranslate()
  return (
    <section>
      <SectionTitle>{t('infoCenterText')}</SectionTitle>
      <ul>
        {topics.map((topic) => (
          <li key={topic}>
            <button
              type="button"
              className={styles.topic}
              onClick={() => openPage('information', firstQuestions[topic])}
            >
              {t(topic)}
              <Icon name="right" size={18} />
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
}
