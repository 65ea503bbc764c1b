import { useQuery } from '@tanstack/react-query'
import { fundsState } from '@/features/wallet/api.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queries } from '@/services/queries.ts'
import { useRoute } from '@/services/route.ts'
import { Disc } from '@/ui/Disc.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { Page } from '@/ui/Page.tsx'
import { firstAccountForm } from './api.ts'
import { NewAccount } from './NewAccount.tsx'
import styles from './RegisterBankPage.module.css'

/** Stands before the pages where money moves, until the player has an account that it can go to. */
export default function RegisterBankPage() {
  const t = useTranslate()
  const goOn = () => {
    // Not merely asked for anew: without an answer the page would stay here.
    void queries.resetQueries(fundsState)
    if (useRoute.getState().page === 'registerBank') openPage('deposit')
  }
  return (
    <Page colours="register" className={styles.page}>
      <header className={`plate ${styles.notice}`}>
        <Disc icon="funds" size={44} />
        <div>
          <h1>{t('BankIndoHint')}</h1>
          <p>{t('addYourBankData')}</p>
        </div>
      </header>
      <Loadable query={useQuery(firstAccountForm)}>
        {(offered) => <NewAccount offered={offered} onAdded={goOn} />}
      </Loadable>
    </Page>
  )
}
