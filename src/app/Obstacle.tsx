import { useEffect } from 'react'
import { brand } from '../core/brand.ts'
import { configuration, type Situation } from '../services/configuration.ts'
import { useTranslate } from '../services/language.ts'
import { openOutside } from '../services/outside.ts'
import { exitApp } from '../services/screen.ts'
import { Button } from '../ui/Button.tsx'
import { MessagePage } from '../ui/MessagePage.tsx'
import { wearGeneralLook } from './look.ts'
import styles from './Obstacle.module.css'
import { findSite } from './start.ts'

/** What stands between the player and the site, always with a way on. */
export function Obstacle({ situation }: { situation: Situation }) {
  const t = useTranslate()
  useEffect(() => void wearGeneralLook(), [])
  const retry = <Button onClick={() => void findSite()}>{t('Retry')}</Button>
  return <main className={styles.page}>{page()}</main>

  function page() {
    switch (situation.kind) {
      case 'offline':
        return (
          <MessagePage icon="offline" title={t('Connection Error')} actions={retry}>
            {t('Please check your network connectivity and try again')}
          </MessagePage>
        )
      case 'unknownSite':
        return (
          <MessagePage
            icon="notice"
            title={t('Alert')}
            actions={
              <>
                <Button look="quiet" onClick={exitApp}>
                  {t('Exit')}
                </Button>
                {retry}
              </>
            }
          >
            {brand.name} - {t('Agent data not found. Please contact Customer Support.')}
          </MessagePage>
        )
      case 'update': {
        const address = configuration().remote?.apkUrl
        return (
          <MessagePage
            icon="download"
            title={t('A new version is here')}
            actions={address ? <Button onClick={() => void openOutside(address)}>{t('Update')}</Button> : retry}
          >
            {t('This version is too old for the site. Please install the new one to go on.')}
          </MessagePage>
        )
      }
      case 'maintenance':
        return (
          <MessagePage icon="maintenance" title={t('maintenanceMsgHeader1')} actions={retry}>
            <p>{t('maintenanceMsg1')}</p>
          </MessagePage>
        )
      case 'gone':
        return (
          <MessagePage icon="gone" title="410" actions={retry}>
            {situation.message && t(situation.message)}
          </MessagePage>
        )
      default:
        return (
          <MessagePage icon="notice" title={t('Something went wrong!')} actions={retry}>
            {t('The site did not answer as it should. Please try again in a moment.')}
          </MessagePage>
        )
    }
  }
}
