import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import styles from './panel.module.css'

export function RegisterPrompt() {
  const t = useTranslate()
  return (
    <footer className={styles.footer}>
      {t('NotRegister')}
      <button type="button" className={styles.link} onClick={() => openPage('register')}>
        {t('SignUp')}
      </button>
    </footer>
  )
}
