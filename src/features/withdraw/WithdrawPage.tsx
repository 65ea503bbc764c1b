import { useQuery } from '@tanstack/react-query'
import { PopupBanner } from '@/features/banners/PopupBanner.tsx'
import { bankAccountCheck } from '@/features/wallet/api.ts'
import { MissingTurnover, TurnoverError } from '@/features/wallet/MissingTurnover.tsx'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { SiteHtml } from '@/ui/SiteHtml.tsx'
import { Skeleton } from '@/ui/Skeleton.tsx'
import { withdrawalInfo } from './api.ts'
import { WithdrawForm } from './WithdrawForm.tsx'
import styles from './WithdrawPage.module.css'

const placeholder = <Skeleton height={72} count={6} />

export default function WithdrawPage() {
  const info = useQuery(withdrawalInfo)
  const funds = useQuery(bankAccountCheck)
  return (
    <Page colours="withdraw" className={styles.page}>
      <MissingTurnover />
      <QueryContent query={info} placeholder={placeholder}>
        {(data) =>
          // Without an account, wait for `bankAccountCheck`: the player may have to register one first, in place of this form.
          data.accounts.length === 0 && funds.isLoading ? (
            placeholder
          ) : (
            <>
              <WithdrawForm key={data.sentWithdrawals} info={data} />
              <TurnoverError />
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
