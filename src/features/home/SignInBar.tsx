import { useTranslate } from '@/services/language.ts'
import { openPage, openPanel } from '@/services/navigation.ts'
import { useSignedIn } from '@/services/session.ts'
import styles from './SignInBar.module.css'

export function SignInBar() {
  const t = useTranslate()
  if (useSignedIn()) return null
  return (
    <div className={styles.bar}>
      <button type="button" className={styles.login} onClick={() => openPanel('account')}>
        {t('Login')}
      </button>
      <button type="button" className={styles.join} onClick={() => openPage('register')}>
        {t('Join')}
      </button>
    </div>
  )
}
