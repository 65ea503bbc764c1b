import { useEffect } from 'react'
import { useTranslate } from '@/services/language.ts'
import { dismissNotification, type InAppNotification } from '@/services/popups.ts'
import { Icon } from './Icon.tsx'
import styles from './NotificationBanner.module.css'

export default function NotificationBanner({ id, tone, title, body, open }: InAppNotification & { id: number }) {
  const t = useTranslate()
  // Fourteen letters per second are easy to read.
  const duration = Math.max(5000, 2000 + 70 * body.length)
  useEffect(() => {
    let timer = 0
    // While the app is in the background, the notification waits for the player.
    const restart = () => {
      clearTimeout(timer)
      if (!document.hidden) timer = window.setTimeout(dismissNotification, duration, id)
    }
    restart()
    document.addEventListener('visibilitychange', restart)
    return () => {
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', restart)
    }
  }, [id, duration])
  return (
    <div className={styles.place} role="alert">
      <button
        type="button"
        className={styles.notification}
        data-tone={tone}
        onClick={() => {
          dismissNotification(id)
          open?.()
        }}
      >
        <Icon name={tone} size={26} />
        <span className={styles.text}>
          {title && <strong>{t(title)}</strong>}
          <span>{body}</span>
        </span>
        {open && <Icon name="right" size={18} />}
      </button>
    </div>
  )
}
