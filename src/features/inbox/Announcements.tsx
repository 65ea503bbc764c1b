import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { coloursFor } from '@/theme/screens.ts'
import { Fold } from '@/ui/Fold.tsx'
import { List } from '@/ui/List.tsx'
import styles from './Announcements.module.css'
import { type Letter, markAnnouncementRead } from './api.ts'
import { LetterBody } from './LetterBody.tsx'
import { LetterHead } from './LetterHead.tsx'

/** What the site tells everybody. Opening one makes it a read one. */
export function Announcements({ announcements }: { announcements: Letter[] }) {
  const t = useTranslate()
  const [open, setOpen] = useState<string>()
  return (
    <div className={styles.announcements} {...coloursFor('announcements')}>
      <List items={announcements} keyOf={({ id }) => id} empty={t('There are no announcements.')}>
        {(announcement) => (
          <Fold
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
          </Fold>
        )}
      </List>
    </div>
  )
}
