import { useFamily } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage, openPanel } from '@/services/navigation.ts'
import { useSignedIn } from '@/services/session.ts'
import { IconButton } from '@/ui/IconButton.tsx'
import { preloadPanel } from './panels.ts'
import { SiteLogo } from './SiteLogo.tsx'
import styles from './TopBar.module.css'

export function TopBar() {
  const t = useTranslate()
  const signedIn = useSignedIn()
  const { joinInTopBar } = useFamily()
  return (
    <header className={styles.bar} data-public>
      <IconButton
        icon="menu"
        label={t('Menu')}
        size={28}
        onPointerDown={() => preloadPanel('menu')}
        onClick={() => openPanel('menu')}
      />
      <button type="button" className={styles.logo} onClick={() => openPage('home')}>
        <SiteLogo />
      </button>
      {joinInTopBar && !signedIn ? (
        <>
          <button type="button" className={styles.login} onClick={() => openPanel('account')}>
            <span>{t('login')}</span>
          </button>
          <button type="button" className={styles.join} onClick={() => openPage('register')}>
            <span>{t('Join')}</span>
          </button>
        </>
      ) : (
        <IconButton
          icon="player"
          label={t(signedIn ? 'My Account' : 'login')}
          size={26}
          className={styles.account}
          onPointerDown={() => preloadPanel('account')}
          onClick={() => openPanel('account')}
        />
      )}
    </header>
  )
}
