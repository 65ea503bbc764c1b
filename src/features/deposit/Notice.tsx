import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import styles from './Notice.module.css'

export function Notice({ html }: { html: string }) {
  const t = useTranslate()
  if (html === '') return null
  return (
    <aside className={`card ${styles.notice}`}>
      <strong className={styles.title}>
        <Icon name="notice" size={18} />
        {t('hintNotice')}
      </strong>
      <SiteHtml html={html} />
    </aside>
  )
}
