import { usePrefetchQuery, useQuery } from '@tanstack/react-query'
import { readHtml } from '@/core/htmlToText.ts'
import { NoAccount } from '@/features/bankAccounts/NoAccount.tsx'
import { fundsState } from '@/features/wallet/api.ts'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { type DepositForm, depositForm } from './api.ts'
import DepositPage from './DepositPage.tsx'
import { Notice } from './Notice.tsx'
import { PendingDepositGate } from './PendingDepositGate.tsx'
import { TransferForm } from './TransferForm.tsx'

/** A deposit by transfer to one account of the site. Without an account, the player chooses one first. */
export default function DepositToPage({ args: { account } }: { args: { account?: string } }) {
  return account ? <DepositTo account={account} /> : <DepositPage />
}

function DepositTo({ account }: { account: string }) {
  // The form loads at the same time as the pending deposit.
  usePrefetchQuery(depositForm(account))
  const { data } = useQuery(fundsState)
  return (
    <Page colours="deposit">
      <PendingDepositGate>
        <FormFor account={account} />
        <Notice html={readHtml(data?.json.deposit_notice)} />
      </PendingDepositGate>
    </Page>
  )
}

/** The site accepts a bank transfer only from an account that it knows. */
const hasSender = ({ account, ownAccounts, mayAddAccount }: DepositForm) =>
  account.kind !== 'bank' || ownAccounts.length > 0 || mayAddAccount

function FormFor({ account }: { account: string }) {
  const query = useQuery({
    ...depositForm(account),
    // Customer service can add an account while the player waits.
    refetchInterval: ({ state }) => state.data !== undefined && !hasSender(state.data) && 30_000
  })
  return (
    <QueryContent query={query}>
      {(siteForm) =>
        hasSender(siteForm) ? <TransferForm siteForm={siteForm} isRenewing={query.isFetching} /> : <NoAccount />
      }
    </QueryContent>
  )
}
