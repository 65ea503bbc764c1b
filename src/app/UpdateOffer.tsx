import { useEffect, useState } from 'react'
import { dayText } from '@/core/dates.ts'
import { setAppStatus } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { preference, savePreference } from '@/services/phone/preferences.ts'
import { isAppVisible } from '@/services/route.ts'
import { Button } from '@/ui/Button.tsx'
import styles from './UpdateOffer.module.css'

/** When the offer disappears. Kept here, because leaving the home page unmounts it. */
let hidesAt = 0

/** The offer shows once a day for two minutes, and counts as seen even if the player does not react. */
function isOffered(): boolean {
  const today = dayText(new Date())
  if (preference('prefsUpdateSnackbarAckDate') !== today && isAppVisible()) {
    savePreference('prefsUpdateSnackbarAckDate', today)
    hidesAt = Date.now() + 120_000
  }
  return Date.now() < hidesAt
}

export default function UpdateOffer() {
  const t = useTranslate()
  const [open, setOpen] = useState(isOffered)
  const close = () => {
    hidesAt = 0
    setOpen(false)
  }
  useEffect(() => {
    // The app can stay open for days.
    const update = () => setOpen(isOffered())
    const timer = setInterval(update, 60_000)
    document.addEventListener('visibilitychange', update)
    return () => {
      clearInterval(timer)
      document.removeEventListener('visibilitychange', update)
    }
  }, [])
  if (!open) return null
  return (
    <aside className={`popup ${styles.offer}`}>
      <p>{t('A new version of the app is ready for you.')}</p>
      <div className={styles.actions}>
        <Button variant="secondary" onClick={close}>
          {t('Later')}
        </Button>
        <Button
          onClick={() => {
            close()
            setAppStatus({ kind: 'update', begun: true })
          }}
        >
          {t('Install')}
        </Button>
      </div>
    </aside>
  )
}
