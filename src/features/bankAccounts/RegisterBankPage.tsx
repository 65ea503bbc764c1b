import { useQuery } from '@tanstack/react-query'
import { fundsState } from '@/features/wallet/api.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queryClient } from '@/services/queryClient.ts'
import { useRoute } from '@/services/route.ts'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { AddAccountForm } from './AddAccountForm.tsx'
import { firstAccountForm } from './api.ts'
import styles from './RegisterBankPage.module.css'

/** Replaces the pages for deposits and withdrawals until the player has registered a bank account. */
export default function RegisterBankPage() {
  const t = useTranslate()
  const openDeposit = () => {
    // Reset, not invalidated: if the request failed, the old response would keep the player on this page.
    void queryClient.resetQueries(fundsState)
    if (useRoute.getState().page === 'registerBank') openPage('deposit')
  }
  return (
    <Page colours="register" className={styles.page}>
      <header className={`card ${styles.notice}`}>
        <IconCircle icon="funds" size={44} />
        <div>
          <h1>{t('BankIndoHint')}</h1>
          <p>{t('addYourBankData')}</p>
        </div>
      </header>
      <QueryContent query={useQuery(firstAccountForm)}>
        {(offered) => <AddAccountForm offered={offered} onAdded={openDeposit} />}
      </QueryContent>
    </Page>
  )
}
