import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { type PageKey, pages } from '@/core/pages.ts'
import { pendingDeposit } from '@/features/deposit/pendingDeposit.ts'
import { balance, bankAccountCheck } from '@/features/wallet/api.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queryClient } from '@/services/queryClient.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import styles from './FundsPage.module.css'

const screens = {
  commissionRebate: () => import('@/features/commission/RebatePage.tsx'),
  deposit: () => import('@/features/deposit/DepositPage.tsx'),
  withdraw: () => import('@/features/withdraw/WithdrawPage.tsx'),
  transfer: () => import('@/features/history/TransferPage.tsx'),
  history: () => import('@/features/history/StatementPage.tsx'),
  registerBank: () => import('@/features/bankAccounts/RegisterBankPage.tsx')
} satisfies Partial<Record<PageKey, LazyComponent<{ page: PageKey }>>>

const tabs = ['deposit', 'withdraw', 'transfer', 'history', 'commissionRebate'] as const

export default function FundsPage({ page }: { page: (typeof tabs)[number] }) {
  const t = useTranslate()
  const { showCommissionRebate } = useSiteRecord()
  const needsAccount = page === 'deposit' || page === 'withdraw'
  const state = useQuery({ ...bankAccountCheck, subscribed: needsAccount })
  // After a deposit, the balance has just been loaded.
  useEffect(() => void queryClient.prefetchQuery({ ...balance, staleTime: 5000 }), [])
  useEffect(() => {
    // The deposit page needs this as well as `bankAccountCheck`, so both are fetched at the same time.
    if (page === 'deposit') void queryClient.prefetchQuery(pendingDeposit)
  }, [page])
  const shownTabs = tabs.filter((tab) => tab !== 'commissionRebate' || showCommissionRebate)
  // Deposits and withdrawals need a bank account. The pages do not wait for `bankAccountCheck`: if that request fails, they
  // can still work.
  const mustRegister = needsAccount && state.data?.needsBankAccount
  return (
    <>
      <div className={styles.tabs} {...coloursFor('deposit')}>
        <Tabs
          label={t('MenuFunds')}
          value={page}
          onChange={(tab) => openPage(tab)}
          items={shownTabs.map((value) => ({ value, label: t(pages[value].title ?? 'MenuFunds') }))}
        />
      </div>
      {mustRegister ? (
        // Once the account is registered, `bankAccountCheck` changes and the requested page shows.
        <Lazy component={screens.registerBank} props={{ page: 'registerBank' }} />
      ) : (
        <Lazy key={page} component={screens[page]} props={{ page }} />
      )}
    </>
  )
}
