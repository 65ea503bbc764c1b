import { mainChat } from '@/core/contactLinks.ts'
import { openContact } from '@/features/contact/openContact.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import styles from './ChatButton.module.css'

/** For sites without a bottom bar, which has the live chat otherwise. */
export function ChatButton() {
  const t = useTranslate()
  const siteRecord = useSiteRecord()
  return (
    <button
      type="button"
      className={styles.button}
      aria-label={t('LiveChat')}
      onClick={() => void openContact(mainChat(siteRecord))}
    >
      <Icon name="chat" size={30} />
    </button>
  )
}
