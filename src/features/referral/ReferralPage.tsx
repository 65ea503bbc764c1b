import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { usePlayer } from '@/services/profile.ts'
import { Button } from '@/ui/Button.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import { referralProgramme } from './api.ts'
import { ReferralLink } from './ReferralLink.tsx'
import styles from './ReferralPage.module.css'

export default function ReferralPage() {
  const t = useTranslate()
  const player = usePlayer()
  const programme = useQuery(referralProgramme)
  return (
    <Page title={t('MenuReferral')} colours="referral">
      {player && <ReferralLink />}
      <QueryContent query={programme}>
        {({ levels, commissions, terms, details }) => (
          <>
            {commissions.length > 0 && (
              // A table with three levels is wider than a phone, so the frame scrolls.
              <section className={styles.frame} aria-label={t('Commission table')}>
                <table className={styles.table}>
                  <thead>
                    <tr>
                      <th scope="col">{t('Value00')}</th>
                      <th scope="col">{t('Value10')}</th>
                      {(['Value20', 'Value30', 'Value40'] as const).slice(0, levels).map((level) => (
                        <th key={level} scope="col">
                          {t(level)}
                        </th>
                      ))}
                    </tr>
                  </thead>
                  <tbody>
                    {commissions.map(({ title, shares }) => (
                      <tr key={title}>
                        <th scope="row">{title}</th>
                        <td>{t('Value11')}</td>
                        {shares.slice(0, levels).map((share, index) => (
                          // biome-ignore lint/suspicious/noArrayIndexKey: the index is the level
                          <td key={index}>{share || '-'}</td>
                        ))}
                      </tr>
                    ))}
                  </tbody>
                </table>
              </section>
            )}
            {terms && <SiteHtml html={terms} />}
            {details && <SiteHtml html={details} />}
            {commissions.length === 0 && !terms && !details && <EmptyState>{t('noDataMsg')}</EmptyState>}
          </>
        )}
      </QueryContent>
      {/* Before the content has loaded, the button would move down while the player taps it. */}
      {player && !programme.isPending && (
        <Button variant="secondary" onClick={() => openPage('downline')}>
          {t('Referral Downline')}
        </Button>
      )}
    </Page>
  )
}
