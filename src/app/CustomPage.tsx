import { customPage } from '@/core/customMenus.ts'
import { text } from '@/core/read.ts'
import { useConfiguration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { storedRecord } from '@/services/phone/preferences.ts'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import styles from './CustomPage.module.css'

/** A page that the site has written. Its HTML needs the site's style sheet for the current theme. */
export default function CustomPage() {
  const t = useTranslate()
  const { siteRecord, remote } = useConfiguration()
  const html = customPage(siteRecord)
  const file = text(storedRecord('prefsAppTheme')?.cssFileUrl)
  const styleSheet = remote?.cssBaseUrl && file ? remote.cssBaseUrl + file : undefined
  return html ? (
    <SiteHtml className={styles.page} html={html} styleSheet={styleSheet} />
  ) : (
    <EmptyState>{t('noDataMsg')}</EmptyState>
  )
}
