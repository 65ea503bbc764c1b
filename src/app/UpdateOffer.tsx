import { useEffect, useState } from 'react'
import { dayText } from '@/core/dates.ts'
import { setAppStatus } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { preference, savePreference } from '@/services/preferences.ts'
import { Button } from '@/ui/Button.tsx'
import styles from './UpdateOffer.module.css'

/**
 * When the offer disappears; 0 if the player has seen it today. Kept here, because leaving the home page unmounts it.
 */
let hidesAt: number | undefined

function offerOnceADay(): number {
  const today = dayText(new Date())
  if (preference('prefsUpdateSnackbarAckDate') === today) return 0
  // The offer counts as seen even if the player does not react.
  savePreference('prefsUpdateSnackbarAckDate', today)
  return Date.now() + 120_000
}

export default function UpdateOffer() {
  const t = useTranslate()
  const [open, setOpen] = useState(() => {
    hidesAt ??= offerOnceADay()
    return hidesAt > Date.now()
  })
  const close = () => {
    hidesAt = 0
    setOpen(false)
  }
  useEffect(() => {
    const timer = setTimeout(() => setOpen(false), (hidesAt ?? 0) - Date.now())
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
