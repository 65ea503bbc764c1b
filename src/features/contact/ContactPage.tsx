import { useState } from 'react'
import { type ContactKey, contactChannels, contactLink, contactPageChannels, contactText } from '@/core/contactLinks.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { Page } from '@/ui/Page.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { ContactIcon } from './ContactIcon.tsx'
import styles from './ContactPage.module.css'
import { openContact } from './openContact.ts'

export default function ContactPage() {
  const t = useTranslate()
  const channels = contactPageChannels(useSiteRecord())
  return (
    <Page title={t('MenuContactUs')} colours="contact">
      <p className={styles.intro}>{t('ContactUsMsgNew')}</p>
      {channels.length === 0 && <EmptyState>{t('There are no contact details yet.')}</EmptyState>}
      <ul className={`card ${styles.channels}`}>
        {channels.map((channel) => (
          <li key={channel}>{channel === 'cs_signal_qr' ? <QrRow /> : <Row channel={channel} />}</li>
        ))}
      </ul>
    </Page>
  )
}

function Row({ channel }: { channel: ContactKey }) {
  return (
    <button type="button" className={styles.channel} onClick={() => void openContact(channel)}>
      <Name channel={channel} />
      <Icon name="right" size={18} />
    </button>
  )
}

const Name = ({ channel }: { channel: ContactKey }) => {
  const t = useTranslate()
  const siteRecord = useSiteRecord()
  return (
    <>
      <IconCircle size={44} className={styles.icon}>
        <ContactIcon channel={channel} />
      </IconCircle>
      <span className={styles.name}>
        <strong>{t(contactChannels[channel].label)}</strong>
        {channel !== 'cs_signal_qr' && <small>{contactText(siteRecord, channel)}</small>}
      </span>
    </>
  )
}

/** Shows the code in the app, because the player scans it with another phone. */
function QrRow() {
  const t = useTranslate()
  const siteRecord = useSiteRecord()
  const [open, setOpen] = useState(false)
  return (
    <>
      <button type="button" className={styles.channel} aria-expanded={open} onClick={() => setOpen(!open)}>
        <Name channel="cs_signal_qr" />
        <Icon name={open ? 'up' : 'down'} size={18} />
      </button>
      {open && (
        <Picture
          src={contactLink(siteRecord, 'cs_signal_qr')}
          alt={t('Signal QR Code')}
          className={styles.code}
          fallback={<p className={styles.missing}>{t('Image Not Available')}</p>}
        />
      )}
    </>
  )
}
