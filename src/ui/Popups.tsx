import { Fragment, useEffect } from 'react'
import { useTranslate } from '@/services/language.ts'
import { dismissToast, type Toast, usePopups } from '@/services/popups.ts'
import { Lazy } from './Lazy.tsx'
import styles from './Popups.module.css'

// Most starts show no dialog: its code comes with the first one.
const alertDialog = () => import('./AlertDialog.tsx')
const newsBanner = () => import('./NotificationBanner.tsx')

/** Draws the dialogs and toasts of the whole app. */
export function Popups() {
  const { alerts, dialogs, toast, notifications } = usePopups()
  return (
    <>
      {dialogs.map(({ id, content }) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
      {/* One at a time, in their order. */}
      {alerts[0] && <Lazy key={alerts[0].id} component={alertDialog} props={alerts[0]} placeholder={null} />}
      {notifications[0] && (
        <Lazy key={notifications[0].id} component={newsBanner} props={notifications[0]} placeholder={null} />
      )}
      <div className={styles.toasts} role="status">
        {toast && <ToastText key={toast.id} {...toast} />}
      </div>
    </>
  )
}

/** Its time begins when it is there, which takes a busy phone a while. */
function ToastText({ id, message, duration }: Toast) {
  const t = useTranslate()
  useEffect(() => {
    const end = setTimeout(dismissToast, duration, id)
    return () => clearTimeout(end)
  }, [id, duration])
  return <p className={styles.toast}>{t(message)}</p>
}
