import { type ContactKey, contactChannels, contactLink } from '@/core/contactLinks.ts'
import { ContactIcon } from '@/features/contact/ContactIcon.tsx'
import { openContact } from '@/features/contact/openContact.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import styles from './HelpLine.module.css'

const channels: ContactKey[] = ['LiveChatUrl', 'email', 'whatsapp']

/**
 * Contacts for players while the site is closed. If it does not send them then, the saved site record still has them.
 */
export function HelpLine() {
  const t = useTranslate()
  const siteRecord = useSiteRecord()
  const available = channels.filter((channel) => contactLink(siteRecord, channel))
  if (available.length === 0) return null
  return (
    <section className={styles.help}>
      <h2>{t('maintenanceMsgHeader2')}</h2>
      <p>{t('maintenanceMsg2')}</p>
      <div className={styles.channels}>
        {available.map((channel) => (
          <Button key={channel} variant="secondary" onClick={() => void openContact(channel)}>
            <ContactIcon channel={channel} size={20} />
            {t(contactChannels[channel].label)}
          </Button>
        ))}
      </div>
    </section>
  )
}
