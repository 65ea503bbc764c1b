import { contactChannels, liveChatChannels } from '@/core/contactLinks.ts'
import { ContactIcon } from '@/features/contact/ContactIcon.tsx'
import { openContact } from '@/features/contact/openContact.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { BarPopover } from './BarPopover.tsx'
import styles from './ChatPopover.module.css'

export default function ChatPopover({ open }: { open: boolean }) {
  const t = useTranslate()
  return (
    <BarPopover panel="chat" label={t('LiveChat')} open={open}>
      <div className={styles.channels}>
        {liveChatChannels(useSiteRecord()).map((channel) => (
          <button key={channel} type="button" className={styles.channel} onClick={() => void openContact(channel)}>
            <span className={styles.name}>{t(contactChannels[channel].label)}</span>
            <IconCircle className={styles.circle}>
              <ContactIcon channel={channel} />
            </IconCircle>
          </button>
        ))}
      </div>
    </BarPopover>
  )
}
