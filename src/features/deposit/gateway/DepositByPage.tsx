import { useQuery } from '@tanstack/react-query'
import { readHtml } from '@/core/htmlToText.ts'
import { fundsState } from '@/features/wallet/api.ts'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import DepositPage from '../DepositPage.tsx'
import { Notice } from '../Notice.tsx'
import { gatewayForm } from './api.ts'
import { PaymentForm } from './PaymentForm.tsx'

/** A deposit through a payment gateway. Without a gateway, the player chooses one first. */
export default function DepositByPage({ args: { gateway } }: { args: { gateway?: string } }) {
  return gateway ? <DepositBy gateway={gateway} /> : <DepositPage />
}

function DepositBy({ gateway }: { gateway: string }) {
  const query = useQuery(gatewayForm(gateway))
  const { data } = useQuery(fundsState)
  return (
    <Page colours="deposit">
      <QueryContent query={query}>
        {(siteForm) => <PaymentForm siteForm={siteForm} isRenewing={query.isFetching} />}
      </QueryContent>
      <Notice html={readHtml(data?.json.deposit_notice)} />
    </Page>
  )
}
