import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { type PageKey, pages } from '@/core/pages.ts'
import { pendingDeposit } from '@/features/deposit/pendingDeposit.ts'
import { fundsState, refreshBalance } from '@/features/wallet/api.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queryClient } from '@/services/queryClient.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import styles from './FundsPage.module.css'

/** What lies under each tab. */
const screens = {
  commissionRebate: () => import('@/features/commission/RebatePage.tsx'),
  deposit: () => import('@/features/deposit/DepositPage.tsx'),
  withdraw: () => import('@/features/withdraw/WithdrawPage.tsx'),
  transfer: () => import('@/features/history/TransferPage.tsx'),
  history: () => import('@/features/history/StatementPage.tsx'),
  registerBank: () => import('@/features/bankAccounts/RegisterBankPage.tsx')
} satisfies Partial<Record<PageKey, LazyComponent<{ page: PageKey }>>>

const tabs = ['deposit', 'withdraw', 'transfer', 'history', 'commissionRebate'] as const

/** The player's money: paying in, being paid out, and what became of it. */
export default function FundsPage({ page: shownPage }: { page: PageKey }) {
  const page = shownPage as (typeof tabs)[number]
  const t = useTranslate()
  const { showCommissionRebate } = useSite()
  const state = useQuery(fundsState)
  useEffect(() => void refreshBalance(), [])
  useEffect(() => {
    // Its answer is wanted together with the one above.
    if (page === 'deposit') void queryClient.prefetchQuery(pendingDeposit)
  }, [page])
  const shown = tabs.filter((tab) => tab !== 'commissionRebate' || showCommissionRebate)
  // Money can only move once the player has an account that it can go to. No page waits to hear that: each asks for what
  // it needs itself, and nobody is kept from a withdrawal because deposits are out of order.
  const mustRegister = (page === 'deposit' || page === 'withdraw') && state.data?.needsBankAccount
  return (
    <>
      <div className={styles.tabs} {...coloursFor('deposit')}>
        <Tabs
          label={t('MenuFunds')}
          value={page}
          onChange={(tab) => openPage(tab)}
          items={shown.map((value) => ({ value, label: t(pages[value].title ?? 'MenuFunds') }))}
        />
      </div>
      {mustRegister ? (
        // The wanted page follows by itself.
        <Lazy component={screens.registerBank} props={{ page: 'registerBank' }} />
      ) : (
        <Lazy key={page} component={screens[page]} props={{ page }} />
      )}
    </>
  )
}
