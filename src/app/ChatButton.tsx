import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import styles from './ChatButton.module.css'

// Loaded on the first tap, so that the app starts faster.
const open = async () => (await import('@/features/contact/openContact.ts')).openMainChat()

/** For sites without a bottom bar, which has the live chat otherwise. */
export function ChatButton() {
  const t = useTranslate()
  return (
    <button type="button" className={styles.button} aria-label={t('LiveChat')} onClick={() => void open()}>
      <Icon name="chat" size={30} />
    </button>
  )
}
