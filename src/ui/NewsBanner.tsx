import { useEffect } from 'react'
import { useTranslate } from '@/services/language.ts'
import { dropNews, type News } from '@/services/notices.ts'
import { Icon } from './Icon.tsx'
import styles from './NewsBanner.module.css'

/** News at the top of the screen. They leave by themselves, or with a tap. */
export default function NewsBanner({ id, tone, title, body, open }: News & { id: number }) {
  const t = useTranslate()
  useEffect(() => {
    const timer = setTimeout(() => dropNews(id), 5000)
    return () => clearTimeout(timer)
  }, [id])
  return (
    <div className={styles.place} role="alert">
      <button
        type="button"
        className={styles.news}
        data-tone={tone}
        onClick={() => {
          dropNews(id)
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
