import { Title } from '@/features/home/Title.tsx'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { Contacts, type ContactsLook } from './Contacts.tsx'
import { InfoTopics, type TopicsLook } from './InfoTopics.tsx'
import { ProcessingTimes, type TimesLook } from './ProcessingTimes.tsx'
import panel from './panel.module.css'
import styles from './Service.module.css'
import { type Counters, SiteCounters } from './SiteCounters.tsx'
import { serviceColours } from './serviceColours.ts'

interface Props {
  title?: TextKey
  times?: TimesLook
  counters?: Counters
  contacts?: ContactsLook
  topics?: TopicsLook
}

/** What the site does for its players, in one box: how fast it pays, how it can be reached, what it explains. */
export function Service({ title, times, counters, contacts, topics }: Props) {
  const t = useTranslate()
  return (
    <section>
      {title && <Title>{t(title)}</Title>}
      <div {...colourProps('service', serviceColours.service)} className={`${panel.panel} ${styles.service}`}>
        {times && <ProcessingTimes look={times} />}
        {counters && <SiteCounters counters={counters} />}
        {contacts && <Contacts look={contacts} />}
        {topics && <InfoTopics look={topics} />}
      </div>
    </section>
  )
}
