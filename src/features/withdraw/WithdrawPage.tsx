import { useQuery } from '@tanstack/react-query'
import { PopupBanner } from '@/features/banners/PopupBanner.tsx'
import { fundsState } from '@/features/wallet/api.ts'
import { MissingTurnover } from '@/features/wallet/MissingTurnover.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { withdrawalInfo } from './api.ts'
import { WithdrawForm } from './WithdrawForm.tsx'
import styles from './WithdrawPage.module.css'

const placeholder = <Skeleton height={72} count={6} />

/** The player is paid out: to an account of hers, to a new one, or in coins. */
export default function WithdrawPage() {
  const page = useQuery(withdrawalInfo)
  const funds = useQuery(fundsState)
  return (
    <Page colours="withdraw" className={styles.page}>
      <MissingTurnover />
      <QueryContent query={page} placeholder={placeholder}>
        {(data) =>
          // A player without an account may have to register one first: this form would give way to that one.
          data.accounts.length === 0 && funds.isLoading ? (
            placeholder
          ) : (
            <>
              {/* Each answer of the site begins a new form. */}
              <WithdrawForm key={page.dataUpdatedAt} page={data} />
              <PopupBanner page="withdraw" offer={data.popupBanner} />
              {data.notice && (
                <div className="card">
                  <SiteHtml html={data.notice} />
                </div>
              )}
            </>
          )
        }
      </QueryContent>
    </Page>
  )
}
