import { chunk } from '@/core/chunk.ts'
import { type ContactKey, contactChannels, contactText, homeChannels } from '@/core/contactLinks.ts'
import { ContactIcon } from '@/features/contact/ContactIcon.tsx'
import { openContact } from '@/features/contact/openContact.ts'
import type { TextKey } from '@/locales/keys.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { Title } from '../Title.tsx'
import styles from './Contacts.module.css'
import { serviceColours } from './serviceColours.ts'

/** `grid` has two columns, `wide` and `compact` one with large or small icons, and `tiles` three. */
export type ContactsVariant = 'grid' | 'wide' | 'compact' | 'tiles'

export function Contacts({ variant, title }: { variant: ContactsVariant; title?: TextKey }) {
  const t = useTranslate()
  const pages = chunk(homeChannels(useSiteRecord()), 3)
  const colours = variant === 'tiles' ? 'contactTiles' : 'contacts'
  return (
    <section>
      {title && <Title>{t(title)}</Title>}
      <div {...colourProps(colours, serviceColours[colours])} className={styles.contacts} data-variant={variant}>
        <Carousel label={t('memberServiceText')} autoplay={8} loop dots>
          {pages.map((page) => (
            <ul key={page[0]} className={styles[variant]}>
              {page.map((channel) => (
                <li key={channel}>
                  <Contact channel={channel} variant={variant} />
                </li>
              ))}
            </ul>
          ))}
        </Carousel>
      </div>
    </section>
  )
}

function Contact({ channel, variant }: { channel: ContactKey; variant: ContactsVariant }) {
  const t = useTranslate()
  const siteRecord = useSiteRecord()
  const large = variant === 'wide' || variant === 'tiles'
  const value = channel === 'google_url' && variant !== 'tiles' ? 'Google' : contactText(siteRecord, channel)
  return (
    <button type="button" className={styles.contact} onClick={() => void openContact(channel)}>
      <IconCircle size={large ? 64 : 40} className={styles.circle}>
        <ContactIcon channel={channel} size={large ? 30 : 22} />
      </IconCircle>
      <span className={styles.texts}>
        <span className={styles.name}>{t(contactChannels[channel].label)}</span>
        <strong className={styles.value}>{value || t('Click here')}</strong>
        <span className={styles.name}>{t('24/7 Support')}</span>
      </span>
    </button>
  )
}
