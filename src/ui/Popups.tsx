import { Fragment, useEffect } from 'react'
import { useConfiguration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { dismissToast, type Toast, usePopups } from '@/services/popups.ts'
import { Lazy } from './Lazy.tsx'
import styles from './Popups.module.css'

// Loaded on demand: most starts show neither of them.
const alertDialog = () => import('./AlertDialog.tsx')
const notificationBanner = () => import('./NotificationBanner.tsx')

export function Popups() {
  const { alerts, dialogs, toast, notifications } = usePopups()
  const isOpen = useConfiguration(({ appStatus }) => appStatus.kind === 'open')
  const alert = alerts.find(({ waitsForSite }) => isOpen || !waitsForSite)
  return (
    <>
      {dialogs.map(({ id, content }) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
      {/* Only the first alert and the first notification show. The others wait. */}
      {alert && <Lazy key={alert.id} component={alertDialog} props={alert} placeholder={null} />}
      {notifications[0] && (
        <Lazy key={notifications[0].id} component={notificationBanner} props={notifications[0]} placeholder={null} />
      )}
      <div className={styles.toasts} role="status">
        {toast && <ToastText key={toast.id} {...toast} />}
      </div>
    </>
  )
}

/** Starts the timer only once the toast is on the screen: on a busy phone that takes a while. */
function ToastText({ id, message, duration }: Toast) {
  const t = useTranslate()
  useEffect(() => {
    const end = setTimeout(dismissToast, duration, id)
    return () => clearTimeout(end)
  }, [id, duration])
  return <p className={styles.toast}>{t(message)}</p>
}
