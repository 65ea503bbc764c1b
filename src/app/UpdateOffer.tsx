import { useEffect, useState } from 'react'
import { dayText } from '@/core/dates.ts'
import { setAppStatus } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { preference, savePreference } from '@/services/preferences.ts'
import { Button } from '@/ui/Button.tsx'
import styles from './UpdateOffer.module.css'

/** Until when the offer stands; absent before the app has looked whether it was made today. */
let until: number | undefined

function offerOnceADay(): number {
  const today = dayText(new Date())
  if (preference('prefsUpdateSnackbarAckDate') === today) return 0
  // Who does not heed it has been told all the same.
  savePreference('prefsUpdateSnackbarAckDate', today)
  return Date.now() + 120_000
}

/** Tells that there is a new version. It waits for two minutes, also while the player looks at another page. */
export default function UpdateOffer() {
  const t = useTranslate()
  const [open, setOpen] = useState(() => {
    until ??= offerOnceADay()
    return until > Date.now()
  })
  const close = () => {
    until = 0
    setOpen(false)
  }
  useEffect(() => {
    const timer = setTimeout(() => setOpen(false), (until ?? 0) - Date.now())
    return () => clearTimeout(timer)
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
