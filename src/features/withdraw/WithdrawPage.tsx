import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { PopupBanner } from '@/features/home/PopupBanner.tsx'
import { referralBalance } from '@/features/wallet/api.ts'
import { MissingTurnover } from '@/features/wallet/MissingTurnover.tsx'
import { showAlert } from '@/services/notices.ts'
import { sessionNumber } from '@/services/session.ts'
import { SessionLost, SiteError } from '@/services/site.ts'
import { Loadable } from '@/ui/Loadable.tsx'
import { Page } from '@/ui/Page.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { withdrawalPage } from './api.ts'
import { WithdrawForm } from './WithdrawForm.tsx'
import styles from './WithdrawPage.module.css'

/** The player is paid out: to an account of hers, to a new one, or in coins. */
export default function WithdrawPage() {
  const page = useQuery(withdrawalPage)
  useMissingBalance()
  return (
    <Page colours="withdraw" className={styles.page}>
      <MissingTurnover />
      <Loadable query={page} placeholder={<Skeleton height={72} count={6} />}>
        {(data) => (
          <>
            {/* Each answer of the site begins a new form. */}
            <WithdrawForm key={page.dataUpdatedAt} page={data} />
            <PopupBanner page="withdraw" offer={data.popupBanner} />
            {data.notice && (
              <div className="plate">
                <SiteHtml html={data.notice} />
              </div>
            )}
          </>
        )}
      </Loadable>
    </Page>
  )
}

/** The session that has heard of it. */
let toldIn = -1

/** The site itself says why there is no balance to withdraw from. Once is enough. */
function useMissingBalance(): void {
  const { error } = useQuery(referralBalance)
  useEffect(() => {
    if (!(error instanceof SiteError) || error instanceof SessionLost || error.status === 0) return
    if (toldIn === sessionNumber()) return
    toldIn = sessionNumber()
    const isUnexplained = error.text === 'Failed to load data!'
    void showAlert({ tone: 'warning', body: isUnexplained ? 'Unable to get Balance Now...' : error.text })
  }, [error])
}
