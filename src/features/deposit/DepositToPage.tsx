import { useQuery } from '@tanstack/react-query'
import { text } from '@/core/read.ts'
import { fundsState } from '@/features/wallet/api.ts'
import { Loadable } from '@/ui/Loadable.tsx'
import { Page } from '@/ui/Page.tsx'
import { depositForm } from './api.ts'
import DepositPage from './DepositPage.tsx'
import { Notice } from './Notice.tsx'
import { TransferForm } from './TransferForm.tsx'
import { UnlessPending } from './UnlessPending.tsx'

/**
 * A deposit into one account of the site: where to transfer, and what to tell the site about it. Whose session was lost
 * here chooses anew.
 */
export default function DepositToPage({ args: { account } }: { args: { account?: string } }) {
  return account ? <DepositTo account={account} /> : <DepositPage />
}

function DepositTo({ account }: { account: string }) {
  const query = useQuery(depositForm(account))
  const { data } = useQuery(fundsState)
  return (
    <Page colours="deposit">
      <UnlessPending>
        <Loadable query={query}>{(given) => <TransferForm given={given} isRenewing={query.isFetching} />}</Loadable>
        <Notice html={text(data?.json.deposit_notice)} />
      </UnlessPending>
    </Page>
  )
}
