import { openContact } from '@/features/contact/openContact.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import styles from './ChatButton.module.css'

/** For sites without a bottom bar, which has the live chat otherwise. */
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
