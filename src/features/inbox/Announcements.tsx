import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Accordion } from '@/ui/Accordion.tsx'
import { List } from '@/ui/List.tsx'
import styles from './Announcements.module.css'
import { type InboxItem, markAnnouncementRead } from './api.ts'
import { LetterBody } from './LetterBody.tsx'
import { LetterHead } from './LetterHead.tsx'

/** What the site tells everybody. Opening one makes it a read one. */
export function Announcements({ announcements }: { announcements: InboxItem[] }) {
  const t = useTranslate()
  const [open, setOpen] = useState<string>()
  return (
    <div className={styles.announcements} {...coloursFor('announcements')}>
      <List items={announcements} getKey={({ id }) => id} empty={t('There are no announcements.')}>
        {(announcement) => (
          <Accordion
            title={<LetterHead letter={announcement} from={announcement.topic} />}
            open={announcement.id === open}
            onToggle={(now) => {
              setOpen(now ? announcement.id : undefined)
              if (now && announcement.status === 'unread') void markAnnouncementRead(announcement.id)
            }}
          >
            <div className={styles.body}>
              <LetterBody letter={announcement} />
            </div>
          </Accordion>
        )}
      </List>
    </div>
  )
}
