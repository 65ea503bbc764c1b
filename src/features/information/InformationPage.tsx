import { infoTopics } from '@/core/infoTopics.ts'
import type { ArgsOf } from '@/core/pages.ts'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Icon, type IconName } from '@/ui/Icon.tsx'
import { Page } from '@/ui/Page.tsx'
import { Chips, Tabs } from '@/ui/Tabs.tsx'
import styles from './InformationPage.module.css'
import { Topic } from './Topic.tsx'

interface Category {
  title: TextKey
  icon: IconName
  topics: { title: TextKey; path: string }[]
}

const categories = {
  terms: { title: 'Terms & Conditions', icon: 'security', topics: infoTopics.terms },
  faq: { title: 'FAQ', icon: 'info', topics: infoTopics.faq },
  play: { title: 'How to Play', icon: 'games', topics: infoTopics.play },
  referral: { title: 'Referral', icon: 'referral', topics: [{ title: 'Referral', path: '/referral' }] }
} satisfies Record<string, Category>

const names = Object.keys(categories) as (keyof typeof categories)[]

/** An unknown topic belongs to the FAQ. */
const categoryOf = (topic: string) =>
  names.find((name) => categories[name].topics.some(({ path }) => path === topic)) ?? 'faq'

const open = (topic = '') => openPage('information', { topic })

export default function InformationPage({
  args: { topic = '/faq-general', section }
}: {
  args: ArgsOf<'information'>
}) {
  const t = useTranslate()
  const name = categoryOf(topic)
  const { title, topics } = categories[name]
  return (
    <Page title={t('MenuInfo')} colours="information">
      <Tabs
        label={t('MenuInfo')}
        className={styles.categories}
        value={name}
        onChange={(category) => open(categories[category].topics[0]?.path)}
        items={names.map((value) => ({
          value,
          label: (
            <span className={styles.category}>
              <Icon name={categories[value].icon} size={24} />
              {t(categories[value].title)}
            </span>
          )
        }))}
      />
      {topics.length > 1 && (
        <Chips
          label={t(title)}
          value={topic}
          onChange={open}
          items={topics.map(({ title, path }) => ({ value: path, label: t(title) }))}
        />
      )}
      <Topic key={topic} path={topic} section={section} />
    </Page>
  )
}
