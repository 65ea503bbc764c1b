import { useQuery } from '@tanstack/react-query'
import type { ArgsOf } from '@/core/pages.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import { Announcements } from './Announcements.tsx'
import { inboxItems, messageCounters, unread } from './api.ts'
import { Messages } from './Messages.tsx'
import { NoticeOffer } from './NoticeOffer.tsx'

export default function InboxPage({ args: { tab = 'messages' } }: { args: ArgsOf<'inbox'> }) {
  const t = useTranslate()
  const query = useQuery(inboxItems)
  // On sites without a bottom bar, nothing else looks for new messages.
  useQuery(messageCounters)
  const { messages = [], announcements = [] } = query.data ?? {}
  return (
    <Page title={t('MenuMemo')} colours="inbox">
      <NoticeOffer />
      <Tabs
        label={t('MenuMemo')}
        value={tab}
        onChange={(value) => openPage('inbox', { tab: value })}
        items={[
          { value: 'messages', label: t('inbox'), badge: unread(messages) },
          { value: 'announcements', label: t('announcement'), badge: unread(announcements) }
        ]}
      />
      <QueryContent query={query}>
        {() =>
          tab === 'messages' ? <Messages messages={messages} /> : <Announcements announcements={announcements} />
        }
      </QueryContent>
    </Page>
  )
}
