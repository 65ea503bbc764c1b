import type { LanguageRecord } from '@/core/languages.ts'
import { useConfiguration, useSiteRecord } from '@/services/configuration.ts'
import { chooseLanguage, useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { refetchAll } from '@/services/refresh.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { closeOverlay, useRoute } from '@/services/route.ts'
import { Dialog } from '@/ui/Dialog.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { Flag } from './Flag.tsx'
import styles from './LanguageDialog.module.css'

export default function LanguageDialog({ open }: { open: boolean }) {
  const t = useTranslate()
  const { countryCode, countryName, languages } = useSiteRecord()
  const current = useConfiguration((state) => state.language)
  const { page } = useRoute()

  const choose = async (language: LanguageRecord) => {
    await chooseLanguage(language)
    if (page === 'customPage') closeOverlay()
    else openPage('home')
    // The site responds in the chosen language, so all its data are fetched again.
    void reloadSite()
    void refetchAll()
  }

  return (
    <Dialog open={open} onClose={closeOverlay} title={t('Region and Language')} className={styles.dialog}>
      <p className={styles.region}>
        <Flag code={countryName ? countryCode : current.code} />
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
              <Flag code={language.code} />
              {language.name}
              {language.code === current.code && <Icon name="check" />}
            </button>
          </li>
        ))}
      </ul>
    </Dialog>
  )
}
