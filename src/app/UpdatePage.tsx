import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { configuration, loadableUrl, setAppStatus } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { exitApp } from '@/services/phone/device.ts'
import { openExternal } from '@/services/phone/openExternal.ts'
import { Button } from '@/ui/Button.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { DownloadRing } from './DownloadRing.tsx'
import { Scene } from './Scene.tsx'
import { findSite } from './start.ts'
import styles from './UpdatePage.module.css'

type Progress =
  | { kind: 'offered' }
  | { kind: 'loading'; share: number }
  /** `refused`: the phone has not installed the package. */
  | { kind: 'ready'; install: () => Promise<void>; refused?: true }
  | { kind: 'failed' }

/** Once the update has `begun`, the download starts. The player can also accept it elsewhere. */
export function UpdatePage({ begun }: { begun?: true }) {
  const t = useTranslate()
  const { remote, version } = configuration()
  const address = remote?.apkUrl
  const [progress, setProgress] = useState<Progress>({ kind: 'offered' })

  // If the player leaves during the download, nothing is installed.
  const hasLeft = useRef(false)
  useEffect(
    () => () => {
      hasLeft.current = true
    },
    []
  )

  const fail = () => {
    setProgress({ kind: 'failed' })
    if (!hasLeft.current) setAppStatus({ kind: 'update' })
  }
  const install = async (openInstaller: () => Promise<void>) => {
    if (hasLeft.current) return
    setProgress({ kind: 'ready', install: openInstaller })
    await openInstaller().catch(({ code }: { code?: string }) =>
      code === 'PACKAGE_MISSING' ? fail() : setProgress({ kind: 'ready', install: openInstaller, refused: true })
    )
  }
  const download = useEffectEvent(async () => {
    if (!address) return
    setProgress({ kind: 'loading', share: 0 })
    const { fetchUpdate } = await import('@/services/phone/appUpdate.ts')
    await fetchUpdate(address, (share) => setProgress({ kind: 'loading', share })).then(install, fail)
  })
  useEffect(() => {
    if (begun) void download()
  }, [begun])
  const begin = () => setAppStatus({ kind: 'update', begun: true })

  // If the update is not required, the player can go on without it.
  const leave = version.updateRequired ? (
    <Button variant="secondary" onClick={exitApp}>
      {t('Exit')}
    </Button>
  ) : (
    <Button variant="secondary" onClick={() => setAppStatus({ kind: 'open' })}>
      {t('Later')}
    </Button>
  )

  return (
    <div className={styles.update}>
      {content()}
      {address && (
        <p className={styles.byHand}>
          {t('Having trouble downloading? You can install the update manually using the link below.')}
          <button type="button" className={styles.link} onClick={() => void openExternal(loadableUrl(address))}>
            {t('Download now')}
          </button>
        </p>
      )}
    </div>
  )

  function content(): ReactNode {
    switch (progress.kind) {
      case 'offered':
        return (
          <MessagePage
            picture={<Scene name="update" />}
            title={t('Update Available')}
            actions={
              <>
                {leave}
                {address ? (
                  <Button onClick={begin}>{t('Download')}</Button>
                ) : (
                  <Button onClick={() => void findSite()}>{t('Retry')}</Button>
                )}
              </>
            }
          >
            {t(
              'A new version of the application is available and is required to continue, please click below to update to the latest version.'
            )}
          </MessagePage>
        )
      case 'loading':
        return (
          <MessagePage
            picture={<DownloadRing share={progress.share} />}
            title={t('Downloading')}
            actions={!version.updateRequired && leave}
          >
            {t('Please keep the app open in the meantime.')}
          </MessagePage>
        )
      case 'ready':
        return (
          <MessagePage
            picture={<IconCircle icon="success" size={100} className={styles.done} />}
            title={t('Download Completed')}
            actions={
              <>
                {(progress.refused || !version.updateRequired) && leave}
                <Button onClick={() => void install(progress.install)}>{t('Install')}</Button>
              </>
            }
          >
            {progress.refused ? (
              <p role="alert">
                {t(
                  'Your phone did not install the new version. It may be short of space: delete what you no longer need, and try again.'
                )}
              </p>
            ) : (
              t('Your phone will ask you once more before it installs the new version.')
            )}
          </MessagePage>
        )
      case 'failed':
        return (
          <MessagePage
            picture={<IconCircle icon="error" size={100} className={styles.failed} />}
            title={t('Download Failed')}
            actions={
              <>
                {leave}
                <Button onClick={begin}>{t('Retry')}</Button>
              </>
            }
          >
            {t('The new version could not be downloaded.\nPlease try again or download it from the website.')}
          </MessagePage>
        )
    }
  }
}
