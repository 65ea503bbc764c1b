import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { Title } from '../Title.tsx'
import { Contacts, type ContactsVariant } from './Contacts.tsx'
import { InfoTopics, type TopicsVariant } from './InfoTopics.tsx'
import { ProcessingTimes, type TimesVariant } from './ProcessingTimes.tsx'
import panel from './panel.module.css'
import styles from './Service.module.css'
import { type Counters, SiteCounters } from './SiteCounters.tsx'
import { serviceColours } from './serviceColours.ts'
import { TransactionStrip } from './TransactionStrip.tsx'

interface Props {
  title?: TextKey
  times?: TimesVariant
  /** The last deposits and withdrawals of other players. */
  transactions?: true
  counters?: Counters
  contacts?: ContactsVariant
  topics?: TopicsVariant
}

export function Service({ title, times, transactions, counters, contacts, topics }: Props) {
  const t = useTranslate()
  return (
    <section>
      {title && <Title>{t(title)}</Title>}
      <div {...colourProps('service', serviceColours.service)} className={`${panel.panel} ${styles.service}`}>
        {times && <ProcessingTimes variant={times} />}
        {transactions && <TransactionStrip />}
        {counters && <SiteCounters counters={counters} />}
        {contacts && <Contacts variant={contacts} />}
        {topics && <InfoTopics variant={topics} />}
      </div>
    </section>
  )
}
