import { useEffect, useState } from 'react'
import { dayText } from '@/core/dates.ts'
import { setSituation } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { preference, savePreference } from '@/services/preferences.ts'
import { Button } from '@/ui/Button.tsx'
import styles from './UpdateOffer.module.css'

/** Tells once a day that there is a new version. */
export default function UpdateOffer() {
  const t = useTranslate()
  const [open, setOpen] = useState(() => preference('prefsUpdateSnackbarAckDate') !== dayText(new Date()))
  useEffect(() => {
    if (!open) return
    // Who does not heed it has been told all the same.
    savePreference('prefsUpdateSnackbarAckDate', dayText(new Date()))
    const timer = setTimeout(() => setOpen(false), 120_000)
    return () => clearTimeout(timer)
  }, [open])
  if (!open) return null
  return (
    <aside className={`sheet ${styles.offer}`}>
      <p>{t('A new version of the app is ready for you.')}</p>
      <div className={styles.actions}>
        <Button look="quiet" onClick={() => setOpen(false)}>
          {t('Later')}
        </Button>
        <Button onClick={() => setSituation({ kind: 'update', begun: true })}>{t('Install')}</Button>
      </div>
    </aside>
  )
}
