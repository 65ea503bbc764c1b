import { lazy, Suspense } from 'react'
import { useTranslate } from '../services/language.ts'
import { useNotices } from '../services/notices.ts'
import styles from './Notices.module.css'

// Most starts show no dialog: its code comes with the first one.
const AlertDialog = lazy(() => import('./AlertDialog.tsx'))

/** Draws the dialogs and toasts of the whole app. */
export function Notices() {
  const t = useTranslate()
  const { alerts, toast } = useNotices()
  return (
    <>
      <Suspense>
        {alerts.map((alert) => (
          <AlertDialog key={alert.id} {...alert} />
        ))}
      </Suspense>
      <div className={styles.toasts} role="status">
        {toast && (
          <p key={toast.id} className={styles.toast}>
            {t(toast.message)}
          </p>
        )}
      </div>
    </>
  )
}
