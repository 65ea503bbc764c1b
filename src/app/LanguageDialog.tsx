import type { LanguageRecord } from '@/core/languages.ts'
import { useConfiguration, useSite } from '@/services/configuration.ts'
import { chooseLanguage, useTranslate } from '@/services/language.ts'
import { closePanel, openPage, useNavigation } from '@/services/navigation.ts'
import { queries } from '@/services/queries.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { Dialog } from '@/ui/Dialog.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Flag } from './Flag.tsx'
import styles from './LanguageDialog.module.css'

/** The site's region and its languages. A choice holds at once, also for what the site writes itself. */
export default function LanguageDialog({ open }: { open: boolean }) {
  const t = useTranslate()
  const { countryCode, countryName, languages } = useSite()
  const current = useConfiguration((state) => state.language)
  const { page } = useNavigation()

  const choose = async (language: LanguageRecord) => {
    await chooseLanguage(language)
    if (page === 'webviewScreenPath') closePanel()
    else openPage('Home')
    void reloadSite()
    void queries.invalidateQueries()
  }

  return (
    <Dialog open={open} onClose={closePanel} title={t('Region and Language')} className={styles.dialog}>
      <p className={styles.region}>
        <Flag of={countryName ? countryCode : current.code} />
        {countryName || current.name}
      </p>
      <ul className={styles.languages}>
        {languages.map((language) => (
          <li key={language.code}>
            <button
              type="button"
              className={styles.language}
              aria-pressed={language.code === current.code}
              onClick={() => void choose(language)}
            >
              <Flag of={language.code} />
              {language.name}
              {language.code === current.code && <Icon name="check" />}
            </button>
          </li>
        ))}
      </ul>
    </Dialog>
  )
}
