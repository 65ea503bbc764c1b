import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { type PageKey, pages } from '@/core/pages.ts'
import { pendingDeposit } from '@/features/deposit/api.ts'
import { fundsState, refreshBalance } from '@/features/wallet/api.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { queries } from '@/services/queries.ts'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import styles from './FundsPage.module.css'

const comingSoon = () => import('./ComingSoonPage.tsx')

/** What lies under each tab. */
const screens: Partial<Record<PageKey, LazyComponent<{ page: PageKey }>>> = {
  commissionRebate: () => import('@/features/commission/RebatePage.tsx'),
  deposit: () => import('@/features/deposit/DepositPage.tsx'),
  withdraw: () => import('@/features/withdraw/WithdrawPage.tsx'),
  transfer: () => import('@/features/history/TransferPage.tsx'),
  history: () => import('@/features/history/StatementPage.tsx'),
  registerBank: () => import('@/features/bankAccounts/RegisterBankPage.tsx')
}

const tabs = ['deposit', 'withdraw', 'transfer', 'history', 'commissionRebate'] as const

/** The player's money: paying in, being paid out, and what became of it. */
export default function FundsPage({ page }: { page: PageKey }) {
  const t = useTranslate()
  const { showCommissionRebate } = useSite()
  const state = useQuery(fundsState)
  useEffect(() => void refreshBalance(), [])
  useEffect(() => {
    // Its answer is wanted together with the one above.
    if (page === 'deposit') void queries.prefetchQuery(pendingDeposit)
  }, [page])
  const shown = tabs.filter((tab) => tab !== 'commissionRebate' || showCommissionRebate)
  const content = <Lazy key={page} of={screens[page] ?? comingSoon} props={{ page }} />
  return (
    <>
      <div className={styles.tabs} data-colours="deposit">
        <Tabs
          label={t('MenuFunds')}
          value={page as (typeof tabs)[number]}
          onChange={(tab) => openPage(tab)}
          items={shown.map((value) => ({ value, label: t(pages[value].title ?? 'MenuFunds') }))}
        />
      </div>
      {page === 'deposit' || page === 'withdraw' ? (
        // Money can only move once the player has an account that it can go to. The wanted page follows by itself.
        <Loadable query={state}>
          {({ needsBankAccount }) =>
            needsBankAccount ? (
              <Lazy of={screens.registerBank ?? comingSoon} props={{ page: 'registerBank' }} />
            ) : (
              content
            )
          }
        </Loadable>
      ) : (
        content
      )}
    </>
  )
}
