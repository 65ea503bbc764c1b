import { openContact } from '@/features/contact/openContact.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import styles from './ChatButton.module.css'

/** Live chat within reach on sites without a bottom bar. */
export function ChatButton() {
  const t = useTranslate()
  return (
    <button
      type="button"
      className={styles.button}
      aria-label={t('LiveChat')}
      onClick={() => void openContact('LiveChatUrl')}
    >
      <Icon name="chat" size={30} />
    </button>
  )
}
