import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Accordion } from '@/ui/Accordion.tsx'
import { List } from '@/ui/List.tsx'
import styles from './Announcements.module.css'
import type { InboxItem } from './api.ts'
import { markAnnouncementRead } from './changeMessages.ts'
import { InboxItemBody } from './InboxItemBody.tsx'
import { InboxItemHead } from './InboxItemHead.tsx'

export function Announcements({ announcements }: { announcements: InboxItem[] }) {
  const t = useTranslate()
  const [open, setOpen] = useState<string>()
  return (
    <div className={styles.announcements} {...coloursFor('announcements')}>
      <List items={announcements} getKey={({ id }) => id} empty={t('There are no announcements.')}>
        {(announcement) => (
          <Accordion
            title={<InboxItemHead item={announcement} from={announcement.topic} />}
            open={announcement.id === open}
            onToggle={(opens) => {
              setOpen(opens ? announcement.id : undefined)
              if (opens && announcement.status === 'unread') void markAnnouncementRead(announcement.id)
            }}
          >
            <div className={styles.body}>
              <InboxItemBody item={announcement} />
            </div>
          </Accordion>
        )}
      </List>
    </div>
  )
}
