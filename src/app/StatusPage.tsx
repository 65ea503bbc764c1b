import { type ReactNode, useEffect } from 'react'
import { brand } from '@/core/brand.ts'
import type { AppStatus } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { exitApp } from '@/services/phone/device.ts'
import { Button } from '@/ui/Button.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'
import ConnectionError from './ConnectionError.tsx'
import { HelpLine } from './HelpLine.tsx'
import { Scene } from './Scene.tsx'
import { SiteLogo } from './SiteLogo.tsx'
import styles from './StatusPage.module.css'
import { applyDefaultTheme } from './siteTheme.ts'
import { findSite } from './start.ts'
import { UpdatePage } from './UpdatePage.tsx'

/** Shown instead of the site in every status but "starting" and "open". */
export default function StatusPage({ status }: { status: AppStatus }) {
  const t = useTranslate()
  useEffect(() => void applyDefaultTheme(), [])
  const retry = <Button onClick={() => void findSite()}>{t('Retry')}</Button>
  return (
    <main className={styles.page}>
      <header className={styles.logo}>
        <SiteLogo />
      </header>
      {message()}
    </main>
  )

  function message(): ReactNode {
    switch (status.kind) {
      case 'offline':
        return <ConnectionError onRetry={() => void findSite()} />
      case 'unknownSite':
        return (
          <MessagePage
            picture={<Scene name="lost" />}
            title={t('Alert')}
            actions={
              <>
                <Button variant="secondary" onClick={exitApp}>
                  {t('Exit')}
                </Button>
                {retry}
              </>
            }
          >
            {brand.name} - {t('Agent data not found. Please contact Customer Support.')}
          </MessagePage>
        )
      case 'update':
        return <UpdatePage begun={status.begun} />
      case 'maintenance':
        return (
          <>
            <MessagePage picture={<Scene name="maintenance" />} title={t('maintenanceMsgHeader1')} actions={retry}>
              {t('maintenanceMsg1')}
            </MessagePage>
            <HelpLine />
          </>
        )
      case 'gone':
        return (
          <MessagePage picture={<Scene name="gone" />} title="410" actions={retry}>
            {status.message && t({ literal: status.message })}
          </MessagePage>
        )
      default:
        return (
          <MessagePage picture={<Scene name="lost" />} title={t('Something went wrong!')} actions={retry}>
            {t('The site did not respond properly. Please try again in a moment.')}
          </MessagePage>
        )
    }
  }
}
